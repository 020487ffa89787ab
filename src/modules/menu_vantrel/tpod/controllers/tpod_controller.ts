import type { Deed } from '@/components/appbars/deed_bar'
import { PagedTabs } from '@/state/paged_tabs'
import { leftOf } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { UserTpodModel } from '../models/user_tpod_model'
import { isApprover, isKetua } from '../rights'
import { TpodRepository } from '../services/tpod_service'

export type TabTpod = 'persetujuan' | 'pengajuan'

/** The applications that reach the person's office, and those that the person has filed. */
export class TpodControlller {
  private readonly repository = new TpodRepository()
  tab: TabTpod = 'persetujuan'
  /** Both come whole. */
  readonly lists = new PagedTabs<TabTpod, UserTpodModel>((tab, { keyword }) => {
    const { getListPersetujuan, getListPengajuan } = this.repository
    return tab === 'persetujuan' ? getListPersetujuan(keyword) : getListPengajuan(keyword)
  }, Number.POSITIVE_INFINITY)
  /** Sent without an answer: approved by that, they may wait for another office of the same person now. */
  private unsure: UserTpodModel[] = []

  open(tab: TabTpod) {
    this.tab = tab
  }

  /** What was begun stands in the list, also where it was not finished. */
  ajukan() {
    return Nav.to('/pengajuan-penghargaan-page')
  }

  /** Of those that are listed, the ones that wait for the person. */
  get menunggu() {
    if (!isKetua()) return []
    const hasMoved = ({ id, posisi }: UserTpodModel) =>
      this.unsure.some((sent) => sent.id === id && sent.posisi !== posisi)
    return this.lists.of('persetujuan').rows.filter((row) => isApprover(row) && !hasMoved(row))
  }

  accMultipleTpod(): Deed<UserTpodModel[]> {
    return {
      label: 'Setujui Semua',
      permission: 'post-pengajuan-tpod',
      isOffered: ({ length }) => length > 0,
      part: () => undefined,
      confirm: {
        title: `Apakah Anda yakin untuk menyetujui ${this.menunggu.length} pengajuan penghargaan?`,
        textButtonConfirm: 'Setujui',
        textButtonCancel: 'Batal',
      },
      run: async (rows, _, now) => {
        const left = leftOf(rows, now, 'id', 'posisi', 'nama', 'lencana')
        this.unsure = [...this.unsure, ...left]
        await this.repository.accMultiple(left.map(({ id }) => id))
        this.unsure = []
      },
      success: 'Berhasil menyetujui semua data',
      failure: 'Gagal menyetujui semua data',
    }
  }
}
