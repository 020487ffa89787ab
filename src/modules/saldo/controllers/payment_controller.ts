import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Remote } from '@/state/remote'
import { refreshShown } from '@/state/shown'

/** Where a deposit is paid. */
export class PaymentController {
  readonly transaksi = new Remote(() => new RiwayatRepository().getDetailById(this.id))

  constructor(private readonly id: string) {}

  /** However the page is left, it may have been paid: that shows in the balance and in the history. */
  onClose() {
    refreshShown()
  }
}
