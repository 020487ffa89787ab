import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import type { RouteArg, RouteName } from './routes'

type Arg<N extends RouteName> = undefined extends RouteArg<N> ? [arg?: RouteArg<N>] : [arg: RouteArg<N>]
/** A page of the route table with what it was given. `isFromAddress` marks an argument that was read from a link. */
export type OpenedPage = { name: RouteName; arg?: unknown; isFromAddress?: boolean }

/** The navigator has one screen, which shows any page: 340 screens of their own would slow the start. */
export const navigation = createNavigationContainerRef<{ page: OpenedPage }>()

const pages = () => navigation.getRootState()?.routes ?? []

async function open(page: OpenedPage) {
  navigation.dispatch(StackActions.push('page', page))
  const opened = pages().at(-1)?.key
  await new Promise<void>((resolve) => {
    const stop = navigation.addListener('state', () => {
      if (pages().some(({ key }) => key === opened)) return
      stop()
      resolve()
    })
  })
}

/** Opens pages by name, from a page or a controller. */
export const Nav = {
  /** Answers when the opened page has closed. */
  to: <N extends RouteName>(name: N, ...[arg]: Arg<N>) => open({ name, arg }),
  /** Opens the page that a link named. */
  toLinked: open,
  replace<N extends RouteName>(name: N, ...[arg]: Arg<N>) {
    navigation.dispatch(StackActions.replace('page', { name, arg }))
  },
  replaceAll<N extends RouteName>(name: N, ...[arg]: Arg<N>) {
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'page', params: { name, arg } }] }))
  },
  canGoBack: () => navigation.isReady() && navigation.canGoBack(),
  back() {
    if (Nav.canGoBack()) navigation.goBack()
  },
  /** Goes back to the page of this name that was opened last, however many stand above it. */
  backTo(name: RouteName) {
    const opened = pages()
    const index = opened.findLastIndex(({ params }) => (params as OpenedPage).name === name)
    if (index >= 0 && index < opened.length - 1) navigation.dispatch(StackActions.pop(opened.length - 1 - index))
  },
}
