import { session } from '@/controllers/user_controller'
import { PagedList } from '@/state/paged_list'
import type { MyVoucherModel } from '../models/trans_model'
import { TransRepository } from '../services/trans_repository'

/** Vouchers are found by the number of a member. Who has none would get those of everybody without one. */
export const ownNta = async () => (await session().profile.certain()).ntaPrimer.trim()

export async function loadVouchers(): Promise<(MyVoucherModel & { id: string })[]> {
  const nta = await ownNta()
  const vouchers = nta ? await new TransRepository().onGetMyVoucher(nta) : []
  return vouchers.map((voucher) => ({ ...voucher, id: voucher.salesticket_id }))
}

export class VoucherTransController {
  readonly vouchers = new PagedList(loadVouchers, Number.POSITIVE_INFINITY)
}
