import type { RouteName } from '@/utils/route'
import type { Route } from './route'

type Table = Record<RouteName, Route>

let table = {} as Table
let entrances: string[] = []

/** The pages by their names. The table stands on every feature, so the start hands it down to the rooms below. */
export const Pages = {
  handDown(routes: Table, waysIn: string[]) {
    table = routes
    entrances = waysIn
  },
  of: (name: RouteName) => table[name],
  has: (name: string): name is RouteName => name in table,
  /** What leads to a session is over once there is one. */
  isWayIn: (name: RouteName) => entrances.includes(name),
}
