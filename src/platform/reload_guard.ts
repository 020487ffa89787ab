import type { Lifetime } from '@/state/lifetime'

/** A phone loads nothing anew. */
export const useReloadGuard = (_isNeeded: boolean, _session: Lifetime) => {}

export const notePlace = () => () => {}
