import { when } from 'mobx'
import { session } from '@/controllers/user_controller'
import { PagedList } from '@/state/paged_list'
import type { MyVoucherModel } from '../models/trans_model'
import { TransRepository } from '../services/trans_repository'

/** Without an answer it is not known who the member is: that is not the same as having no vouchers. */
export async function ownProfile() {
  const { profile } = session()
  if (profile.error) profile.reload()
  await when(() => !!profile.value || !!profile.error)
  if (!profile.value) throw new Error(profile.error)
  return profile.value
}

/** Vouchers are found by the number of a member. Who has none would get those of everybody without one. */
export const ownNta = async () => (await ownProfile()).ntaPrimer.trim()

export async function loadVouchers(): Promise<(MyVoucherModel & { id: string })[]> {
  const nta = await ownNta()
  const vouchers = nta ? await new TransRepository().onGetMyVoucher(nta) : []
  return vouchers.map((voucher) => ({ ...voucher, id: voucher.salesticket_id }))
}

export class VoucherTransController {
  readonly vouchers = new PagedList(loadVouchers, Number.POSITIVE_INFINITY)
}
