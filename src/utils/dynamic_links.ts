import { ConfigApps } from '@/config/config_apps'
import type { OpenedPage } from './navigation'

/** A link that opens in the app, or leads to its store where it is not installed. */
export function writeDynamicLink(link: string) {
  const { dynamicLinkPrefix, androidApplicationId: apn, iosBundleId: ibi, appStoreId: isi } = ConfigApps
  return `${dynamicLinkPrefix}/?${new URLSearchParams({ link, apn, ibi, isi, imv: '1.4.1' })}`
}

const hostOf = (address: string) => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1]
const ownHosts = [ConfigApps.shareLinkPrefix, ConfigApps.webUrl].map(hostOf)
/** They have the same kind of address as a shared post. */
const webPages = ['privacypolicy', 'terms', 'termscondition']

/** The page that a link leads to: a post, or a category of the games. */
export function readDynamicLink(address: string): OpenedPage | undefined {
  const isWrapped = address.startsWith(ConfigApps.dynamicLinkPrefix)
  const link = (isWrapped ? new URL(address).searchParams.get('link') : address) ?? ''
  if (!ownHosts.includes(hostOf(link))) return
  const [, first, second] = new URL(link).pathname.split('/')
  if (first === 'games') return second ? { name: '/open-deep-link-games-page', arg: second } : undefined
  if (first && !second && !webPages.includes(first)) return { name: '/open-deep-link-feed-page', arg: first }
}
