import type { LinkingOptions } from '@react-navigation/native'
import { ConfigApps } from '@/config/config_apps'
import { cloud } from '@/platform/cloud/cloud'
import { readDynamicLink } from './dynamic_links'
import { navigation, type OpenedPage, stackWith } from './navigation'
import { Pages } from './page_table'

const hasStarted = () => navigation.isReady() && navigation.getCurrentRoute()?.params?.name !== '/splash-page'

/** Reads what `addressOf` writes, and the links that people share. */
function pageAt(address: string): OpenedPage | undefined {
  // Anybody can write an address: one that does not say what its page takes is as good as none.
  try {
    const { href, pathname, searchParams } = new URL(address, ConfigApps.shareLinkPrefix)
    if (pathname === '/splash-page') return
    if (!Pages.has(pathname)) return readDynamicLink(searchParams.get('link') ?? href)
    const { takes } = Pages.of(pathname)
    return { name: pathname, arg: takes?.read(JSON.parse(searchParams.get('arg') ?? 'null') ?? undefined) }
  } catch {}
}

function addressOf({ name, arg }: OpenedPage): string {
  if (name === '/splash-page') return arg ? addressOf(arg as OpenedPage) : '/'
  if (arg === undefined) return name
  const { takes } = Pages.of(name)
  // Opened anew it would not be the same page: an address with an empty argument opens none.
  return `${name}?arg=${takes?.isPersonal?.(arg) ? '' : encodeURIComponent(JSON.stringify(arg))}`
}

/** In the browser each page has an address that holds its argument. The splash opens it once the session is known. */
export const linking: LinkingOptions<{ page: OpenedPage }> = {
  prefixes: [],
  getStateFromPath(address) {
    const asked = pageAt(address)
    if (hasStarted()) return stackWith(cloud.user ? '/index-page' : '/welcome-page', asked)
    return { routes: [{ name: 'page', params: { name: '/splash-page', arg: asked } }] }
  },
  getPathFromState: ({ routes, index = routes.length - 1 }) => addressOf(routes[index]?.params as OpenedPage),
}
