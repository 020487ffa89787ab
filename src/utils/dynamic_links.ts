import { ConfigApps } from '@/config/config_apps'
import type { OpenedPage } from './navigation'

/** A link that opens in the app, or leads to its store where it is not installed. */
export function writeDynamicLink(link: string) {
  const { dynamicLinkPrefix, androidApplicationId: apn, iosBundleId: ibi, appStoreId: isi } = ConfigApps
  return `${dynamicLinkPrefix}/?${new URLSearchParams({ link, apn, ibi, isi, imv: '1.4.1' })}`
}

/** The page that a link leads to: a post, or a category of the games. */
export function readDynamicLink(address: string): OpenedPage | undefined {
  const isWrapped = address.startsWith(ConfigApps.dynamicLinkPrefix)
  const link = isWrapped ? new URL(address).searchParams.get('link') : address
  const [, first, game] = /^https?:\/\/[^/]+\/([^/?#]+)\/?([^/?#]*)/.exec(link ?? '') ?? []
  if (first === 'games') return game ? { name: '/open-deep-link-games-page', arg: game } : undefined
  if (first) return { name: '/open-deep-link-feed-page', arg: first }
}
