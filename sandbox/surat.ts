import type { BackEnd } from './core'

/** Incoming letters, and what all letters and memos share. */
export function surat(_back: BackEnd) {}
