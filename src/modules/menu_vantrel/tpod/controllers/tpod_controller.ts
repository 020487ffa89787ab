import type { Deed } from '@/components/appbars/deed_bar'
import { PagedTabs } from '@/state/paged_tabs'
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
  /** At which office each stood that was approved here: that must not count for the next office of the person, too. */
  private readonly approved = new Map<string, string | undefined>()

  open(tab: TabTpod) {
    this.tab = tab
  }

  /** What was begun stands in the list, also where it was not finished. */
  async ajukan() {
    await Nav.to('/pengajuan-penghargaan-page')
    this.lists.refresh()
  }

  /** Of those that are listed, the ones that wait for the person. */
  get menunggu() {
    if (!isKetua()) return []
    const isNew = ({ id, posisi }: UserTpodModel) => !this.approved.has(id) || this.approved.get(id) === posisi
    return this.lists.of('persetujuan').rows.filter((row) => isApprover(row) && isNew(row))
  }

  accMultipleTpod(): Deed<UserTpodModel[]> {
    return {
      label: 'Setujui Semua',
      permission: 'post-pengajuan-tpod',
      isOffered: ({ length }) => length > 0,
      part: (rows) => rows,
      confirm: {
        title: `Apakah Anda yakin untuk menyetujui ${this.menunggu.length} pengajuan penghargaan?`,
        textButtonConfirm: 'Setujui',
        textButtonCancel: 'Batal',
      },
      run: (rows) => {
        for (const { id, posisi } of rows) this.approved.set(id, posisi)
        return this.repository.accMultiple(rows.map(({ id }) => id))
      },
      success: 'Berhasil menyetujui semua data',
      failure: 'Gagal menyetujui semua data',
    }
  }
}
