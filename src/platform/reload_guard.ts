import type { Lifetime } from '@/utils/lifetime'

/** A phone loads nothing anew. */
export const useReloadGuard = (_isNeeded: boolean, _session: Lifetime) => {}
