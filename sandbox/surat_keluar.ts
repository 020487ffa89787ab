import type { BackEnd } from './core'

/** Outgoing letters and memos. */
export function suratKeluar(_back: BackEnd) {}
