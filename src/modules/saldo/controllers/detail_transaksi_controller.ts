import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Remote } from '@/state/remote'
import { refreshShown } from '@/state/shown'

export class DetailTransaksiController {
  readonly transaksi = new Remote(() => this.getDataTransaksi())

  constructor(private readonly id: string) {}

  /** Only the back end knows whether it was paid. */
  askAgain() {
    if (this.transaksi.value?.status === 'pending') this.transaksi.reload()
  }

  private async getDataTransaksi() {
    const before = this.transaksi.value?.status
    const deposit = await new RiwayatRepository().getDetailById(this.id)
    if (before === 'pending' && deposit.status !== before) refreshShown()
    return deposit
  }
}
