import { doubtShown } from '@/state/shown'
import { Nav } from '@/utils/navigation'
import type { RouteName } from '@/utils/route'

type Detail = Extract<RouteName, `/detail-${'surat' | 'nota'}-${string}`>

/** From now on it counts as read: lists and counts are brought up to date for whoever comes back to them. */
export function openLetter(page: Detail, id: number) {
  doubtShown(true)
  return Nav.to(page, `${id}`)
}
