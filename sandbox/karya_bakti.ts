import type { BackEnd } from './core'

/** Community service: events, registrations and reports. */
export function karyaBakti(_back: BackEnd) {}
