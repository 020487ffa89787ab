/*
 * Lists the proposals of one headquarters in one period, narrowed by award and status. Applying
 * the filter renews the list, and its loader then reads the applied ids afresh beside the fixed
 * period and headquarters.
 */
import { CountedList } from '@/state/counted_list'
import { Remote } from '@/state/remote'
import type { PersetujuanModel, SummaryPersetujuanModel } from '../models/pengajuan_model'
import { ZemkaRepository } from '../services/zemka_repository'
import { AwardFilter } from './award_filter'

/** The proposals of a lower headquarters in one period. */
export class DetailZemkaKwartirController {
  private readonly repository = new ZemkaRepository()
  readonly listPenghargaan = new Remote(() => this.repository.getListPenghargaan())
  /**
   * The list is created after this field, so the callback may run only once construction is over.
   */
  readonly filter = new AwardFilter(() => this.listPersetujuan.list.renew())
  readonly listPersetujuan: CountedList<PersetujuanModel, SummaryPersetujuanModel> = new CountedList((page) =>
    this.repository.getListPersetujuan(page, {
      ...this.filter.asked,
      zemka_id: this.periode,
      sekolah_id: `${this.kwartirId}`,
    }),
  )

  constructor(
    private readonly kwartirId: number,
    private readonly periode: string,
  ) {}
}
