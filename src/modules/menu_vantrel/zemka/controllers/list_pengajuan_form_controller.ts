/*
 * Pages through the links that the person's body has sent in one period; period and body are read
 * anew whenever a page is loaded.
 */
import { PagedList } from '@/state/paged_list'
import type { LinkPengajuanModel } from '../models/pengajuan_model'
import { ownBodyId } from '../rights'
import { ZemkaRepository } from '../services/zemka_repository'

/** The forms that the person's body has sent in one period. */
export class ListPengajuanFormController {
  private readonly repository = new ZemkaRepository()
  readonly listLinkPengajuan: PagedList<LinkPengajuanModel> = new PagedList(async (page) =>
    this.repository.getListLinkPengajuan(page, { zemka_id: this.periode, sekolah_id: ownBodyId() }),
  )

  constructor(private readonly periode: string) {}
}
