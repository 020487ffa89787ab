import type { ComponentType } from 'react'
import type { UserModel } from '@/models/user_model'
import { loadPage } from '@/platform/page_code'
import { Remote } from '@/state/remote'

/** Who may open a page: also people without an account, also the guest, or members alone. */
type Audience = 'everybody' | 'guest' | 'members'

/** Reads what a page is opened with from the browser's address, which anybody can write, and throws if it is none. */
type Takes<A> = {
  read(json: unknown): A
  /** The browser remembers addresses for whoever comes next, so they leave this out. */
  isPersonal?(arg: A): boolean
}

type Options<A, F> = {
  for?: Audience
  /** The permission key that it takes. */
  key?: PermissionKey
  /**
   * For a page that is opened with a member's number: that member may open it, a parent of theirs, and whoever holds one
   * of these keys. Without a number it is the own page. Where only the answer tells whose it is, the page says the same
   * with `OwnerOr`.
   */
  ownerOr?: PermissionKey | readonly PermissionKey[]
  /** Beside them, others by their profile and roles. */
  orFor?: (me: UserModel) => boolean
  /** Says by a person's profile and roles whether they may open it. */
  onlyFor?: (me: UserModel) => boolean
  takes?: Takes<A>
  /** What the name of the route fixes; the page gets it beside the argument. */
  fixed?: F
}

/** The keys of those who look after members: any of them opens what the register knows about one. */
export const readsMembers = ['get-data-potensi', 'get-pencapaian'] as const

type Module = { default: ComponentType<{ arg: unknown }> }

export type Route<A = unknown, M = unknown, F = object> = Options<A, F> & {
  module: () => Remote<Module>
  /** What the type check compares with the route. */
  checked?: M
}

/** The table of pages enters itself here, so that the rooms below know its names and nothing of the features behind them. */
// biome-ignore lint/suspicious/noEmptyInterface: the table adds to it
export interface Register {}
type Routes = Register extends { routes: infer R } ? R : never

export type RouteName = keyof Routes
export type RouteArg<N extends RouteName> = Routes[N] extends Route<infer A> ? A : never
export type PageProps<N extends RouteName> = { arg: RouteArg<N> }

/** A page is loaded when it is first opened; `React.lazy` would hide it for 300 ms more. */
export function page<M, A = undefined, const F extends object = object>(
  load: () => Promise<M>,
  options: Options<A, F> = {},
): Route<A, M, F> {
  let loaded: Remote<Module> | undefined
  const module = () => {
    loaded ??= new Remote(() => loadPage(load as () => Promise<Module & M>))
    return loaded
  }
  return { ...options, module }
}

/**
 * What says more of people than their numbers. Of a record it may be one field alone, such as the entry that a form
 * begins with.
 */
export const personal = <A>(takes: Takes<A>, field?: keyof A): Takes<A> => ({
  read: (json) => takes.read(json),
  isPersonal: (arg) => !field || arg[field] !== undefined,
})

/** What only the app itself passes on: no address can stand for it. */
export const given = <A>(): Takes<A> => ({
  isPersonal: () => true,
  read() {
    throw new Error('is passed on by other pages only')
  },
})
