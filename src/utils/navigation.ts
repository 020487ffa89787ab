import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import { compareStructural } from 'mobx'
import { Lifetime } from '@/state/lifetime'
import type { RouteArg, RouteName } from '@/utils/route'

type Arg<N extends RouteName> = undefined extends RouteArg<N> ? [arg?: RouteArg<N>] : [arg: RouteArg<N>]
/** A page of the route table with what it was given. */
export type OpenedPage = {
  name: RouteName
  arg?: unknown
  /** Only this person is led on to it after a sign-in. */
  whose?: string
}

/** The navigator has one screen, which shows any page: 340 screens of their own would slow the start. */
export const navigation = createNavigationContainerRef<{ page: OpenedPage }>()

const pages = () => (navigation.isReady() ? (navigation.getRootState()?.routes ?? []) : [])

export const homes: RouteName[] = ['/welcome-page', '/index-page']
/** They look for the page to which a push or a link leads. */
const guides: (RouteName | undefined)[] = [
  '/open-notification-page',
  '/open-deep-link-feed-page',
  '/open-deep-link-games-page',
]

/** The home page, and above it the one that an address names: every page has a way back. */
export function stackWith(home: RouteName, asked?: OpenedPage) {
  const opened: OpenedPage[] = [{ name: home }]
  if (asked && !homes.includes(asked.name)) opened.push(asked)
  return { index: opened.length - 1, routes: opened.map((params) => ({ name: 'page' as const, params })) }
}

/** Calls once the page that is on top now has closed, unless it is stopped before. */
export function whenTopCloses(call: () => void) {
  const top = pages().at(-1)?.key
  const stop = navigation.addListener('state', () => {
    if (!top || pages().some(({ key }) => key === top)) return
    stop()
    call()
  })
  return stop
}

/** The second tap of a quick double one still meets the page below. */
const TWICE = 600
let openedAt = 0

async function open(page: OpenedPage) {
  const isOpen = Date.now() - openedAt < TWICE && compareStructural(pages().at(-1)?.params, page)
  if (!isOpen) navigation.dispatch(StackActions.push('page', page))
  openedAt = Date.now()
  await Lifetime.current.keep(new Promise<void>(whenTopCloses))
}

/** The page on which the work was begun that has just ended. */
let owner: string | undefined
/** Nobody is taken away from another page. Whoever may close that one may also close those below it. */
function mayMove() {
  const may = owner === undefined || owner === pages().at(-1)?.key
  if (may) owner = undefined
  return may
}

/** Opens pages by name, from a page or a controller. */
export const Nav = {
  /** Answers when the opened page has closed. */
  to: async <N extends RouteName>(name: N, ...[arg]: Arg<N>) => {
    if (mayMove()) await open({ name, arg })
  },
  /** Opens the page that a push or a link named. Whoever taps another one meanwhile wants that. */
  toLinked(page: OpenedPage) {
    const top = Nav.opened().at(-1)
    if (!guides.includes(top?.name)) open(page)
    else if (!compareStructural(top, page)) navigation.dispatch(StackActions.replace('page', page))
  },
  replace<N extends RouteName>(name: N, ...[arg]: Arg<N>) {
    if (!mayMove()) return
    navigation.dispatch(StackActions.replace('page', { name, arg }))
  },
  /** Tells the page on top what it shows by now: there it begins when the browser loads it anew. */
  showing<N extends RouteName>(name: N, ...[arg]: Arg<N>) {
    if (Nav.opened().at(-1)?.name === name) navigation.dispatch(CommonActions.setParams({ arg }))
  },
  replaceAll<N extends RouteName>(name: N, ...[arg]: Arg<N>) {
    const routes = [{ name: 'page', params: { name, arg } }]
    // The rest of the state tells the browser to drop the pages from its history, too.
    navigation.dispatch((state) => CommonActions.reset({ ...state, index: 0, routes }))
  },
  /** Begins anew, and leaves no page of before in the browser's history either. */
  restart(home: RouteName, asked?: OpenedPage) {
    navigation.dispatch((state) => CommonActions.reset({ ...state, ...stackWith(home, asked) }))
  },
  /** Begins anew in the place that the browser's history has for the page it opened. */
  start: (home: RouteName, asked?: OpenedPage) => navigation.dispatch(CommonActions.reset(stackWith(home, asked))),
  mayMove,
  /**
   * For work that takes time: what follows its end at once opens and closes nothing from another page than the one that
   * is open now, and nothing at all for those who no longer wait for it.
   */
  stay() {
    const page = pages().at(-1)?.key
    return (isAwaited = true) => {
      owner = isAwaited ? page : ''
      setTimeout(() => {
        owner = undefined
      })
    }
  },
  /** Names the open page, and no other, also where it shows the same. */
  key: () => pages().at(-1)?.key ?? '',
  canGoBack: () => navigation.isReady() && navigation.canGoBack(),
  back() {
    if (mayMove() && Nav.canGoBack()) navigation.goBack()
  },
  /** The pages that stand open, the top one last. */
  opened: () => pages().map(({ params }) => params as OpenedPage),
  /** Goes back to the page of this name that was opened last, however many stand above it. */
  backTo(name: RouteName) {
    if (!mayMove()) return
    const opened = Nav.opened()
    const index = opened.findLastIndex((page) => page.name === name)
    if (index >= 0 && index < opened.length - 1) navigation.dispatch(StackActions.pop(opened.length - 1 - index))
  },
}
