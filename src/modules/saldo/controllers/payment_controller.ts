import type { TopUpModel } from '@/models/top_up_model'
import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Lifetime } from '@/state/lifetime'
import { Remote } from '@/state/remote'
import { refreshShown } from '@/state/shown'

const placeOf = (id: string) => `deposit/${id}`

/** Whoever may make a deposit may pay it, also without the right to look one up. */
export function keepDeposit(deposit: TopUpModel) {
  Lifetime.current.held.set(placeOf(deposit.id), deposit)
  return deposit
}

/** Where a deposit is paid. */
export class PaymentController {
  readonly transaksi = new Remote(() => this.getTransaksi())

  constructor(private readonly id: string) {}

  /** However the page is left, it may have been paid: that shows in the balance and in the history. */
  onClose() {
    refreshShown()
  }

  private async getTransaksi() {
    const kept = Lifetime.current.held.get(placeOf(this.id)) as TopUpModel | undefined
    return kept ?? new RiwayatRepository().getDetailById(this.id)
  }
}
