import type { BackEnd } from './core'

/** What members pay in, and their balance. */
export function saldo(_back: BackEnd) {}
