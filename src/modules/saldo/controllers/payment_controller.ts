import { session } from '@/controllers/user_controller'
import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Remote } from '@/state/remote'
import { reloadRiwayat } from './riwayat_transaksi_controller'

/** Where a deposit is paid. */
export class PaymentController {
  readonly transaksi = new Remote(() => new RiwayatRepository().getDetailById(this.id))

  constructor(private readonly id: string) {}

  /** However the page is left, it may have been paid. */
  onClose() {
    reloadSaldo()
  }
}

export function reloadSaldo() {
  session().getProfileMe()
  reloadRiwayat()
}
