/*
 * Loads the deposits and marks where a new day starts, so that a view can print day headings
 * without comparing rows itself.
 */
import type { TopUpModel } from '@/models/top_up_model'
import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { PagedList } from '@/state/paged_list'
import { getDateTimeFormatedId } from '@/utils/date_helper'

/** The first of a day has that above it. */
export type Transaksi = TopUpModel & { day?: string }

export class RiwayatTransaksiController {
  private readonly repository = new RiwayatRepository()
  readonly transaksi = new PagedList(() => this.getListTransaksi(), Number.POSITIVE_INFINITY)

  private async getListTransaksi(): Promise<Transaksi[]> {
    const all = await this.repository.getListData()
    const days = all.map(({ created_at }) => getDateTimeFormatedId(created_at))
    // Each row is compared with its neighbour above only: days A, A, B become A, undefined, B.
    // Index 0 is falsy, so the first row keeps its day.
    return all.map((deposit, index) => ({
      ...deposit,
      day: index && days[index] === days[index - 1] ? undefined : days[index],
    }))
  }
}
