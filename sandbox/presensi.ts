import type { BackEnd } from './core'

/** Classes of a unit, their meetings and who came. */
export function presensi(_back: BackEnd) {}
