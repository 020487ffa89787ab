import type { BackEnd } from './core'

/** Applications for awards, and who decides on them. */
export function tpod(_back: BackEnd) {}
