import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Remote } from '@/state/remote'
import { doubtShown } from '@/state/shown'

export class DetailTransaksiController {
  readonly transaksi = new Remote(() => new RiwayatRepository().getDetailById(this.id))

  constructor(private readonly id: string) {}

  private get isPending() {
    return this.transaksi.value?.status === 'pending'
  }

  /** Only the back end knows whether it was paid. That shows in the balance and in the history, too. */
  async askAgain() {
    if (!this.isPending) return
    await this.transaksi.reload()
    if (!this.isPending) doubtShown()
  }
}
