import type { TopUpModel } from '@/models/top_up_model'
import { RiwayatRepository } from '@/services/repository/riwayat_transaksi_repository'
import { Lifetime } from '@/state/lifetime'
import { Remote } from '@/state/remote'
import { refreshShown } from '@/state/shown'

const placeOf = (id: string) => `deposit/${id}`
const newPlaceOf = (nominal: number) => `deposit.new/${nominal}`

/** Whoever may make a deposit may pay it, also without the right to look one up. */
export function keepDeposit(deposit: TopUpModel) {
  const { held } = Lifetime.current
  held.set(placeOf(deposit.id), deposit)
  held.set(newPlaceOf(deposit.nominal), deposit.id)
  return deposit
}

/** The deposit of this amount that nobody has opened: its answer came when its person had left. */
export const getNewDeposit = (nominal: number) => Lifetime.current.held.get(newPlaceOf(nominal)) as string | undefined

/** Where a deposit is paid. */
export class PaymentController {
  readonly transaksi = new Remote(() => this.getTransaksi())

  constructor(private readonly id: string) {}

  /** However the page is left, it may have been paid: that shows in the balance and in the history. */
  onClose() {
    refreshShown()
  }

  private async getTransaksi() {
    const { held } = Lifetime.current
    const kept = held.get(placeOf(this.id)) as TopUpModel | undefined
    if (kept) held.delete(newPlaceOf(kept.nominal))
    return kept ?? new RiwayatRepository().getDetailById(this.id)
  }
}
