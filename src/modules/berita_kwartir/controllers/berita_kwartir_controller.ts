/*
 * Holds the paged articles of one place, fixed by the id given at construction, and deletes from
 * them after a confirmation that quotes the title.
 */
import type { BeritaModel } from '@/modules/berita/models/berita_model'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { holds } from '@/utils/permissions_utils'
import { BeritaKwartirRepository } from '../services/berita_kwartir_repository'

/** The news of one headquarters or unit. Its editors see the drafts, too. */
export class BeritaKwartirController {
  private readonly repository = new BeritaKwartirRepository()
  /**
   * The right is asked inside the query function, so each query goes by what the person holds at
   * that moment.
   */
  readonly berita = new PagedList((query) =>
    this.repository.getListBeritaKwartir(this.id, query, holds('update-berita')),
  )

  constructor(private readonly id: string) {}

  deleteBerita(berita: BeritaModel) {
    return runAction({
      about: rowIn(this.berita, berita, 'title'),
      confirm: { title: 'Apakah ingin menghapus berita ini?', subTitle: berita.title, isRed: true },
      run: () => this.repository.deleteBerita(berita.id),
    })
  }
}
