import type { BackEnd } from './core'

/** Entertainment: places, tickets and vouchers. */
export function voucher(_back: BackEnd) {}
