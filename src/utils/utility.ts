import { ConfigApps } from '@/config/config_apps'
import { openLink } from '@/platform/links'
import { readDynamicLink } from './dynamic_links'
import { signs } from './html_signs'
import { partsOf } from './linked_text'
import { MessageUtils } from './message_utils'
import { Nav } from './navigation'

type Place = { errorIn?: string; warningIn?: string }

/** The developer's log. Tokens, headers and request bodies never go in. */
export function cprint(message?: unknown, { errorIn, warningIn = '' }: Place = {}) {
  if (errorIn !== undefined) console.warn('[Error]', errorIn, message)
  else if (message !== undefined && __DEV__) console.log(warningIn, `${message}`)
}

/** Ends when people see what has just been drawn. */
export const painted = () => new Promise<void>((done) => requestAnimationFrame(() => setTimeout(done)))

export const pause = (time: number) => new Promise<void>((done) => setTimeout(done, time))

export async function launchURL(address: string) {
  // An iPhone takes an app's own links to the browser when that app opens them.
  const page = address.startsWith(ConfigApps.dynamicLinkPrefix) && readDynamicLink(address)
  if (page) return Nav.toLinked(page)
  try {
    await openLink(address)
  } catch (error) {
    cprint(error, { errorIn: 'launchURL' })
    MessageUtils.failed('Link tidak valid')
  }
}

/** Opens an address that came with a record: it leads to a web page, never into another app. */
export const openWebPage = (address: string) =>
  /^https?:\/\//i.test(address) ? launchURL(address) : MessageUtils.failed('Link tidak valid')

export const getMapsUrl = (latitude: number, longitude: number) =>
  `${ConfigApps.mapSearchUrl}?api=1&query=${latitude},${longitude}`
export const openMap = (latitude: number, longitude: number) => launchURL(getMapsUrl(latitude, longitude))

/** The user names that a text mentions, each with its "@". */
export const getHashTags = (text: string) =>
  partsOf(text).flatMap(({ kind, text }) => (kind === 'mention' ? [text] : []))

/** Text as HTML writes it, with its signs in place of their codes. */
export const decodeHtml = (text: string) =>
  text
    .replace(/&#(\d{1,6}|x[\da-f]{1,5});/gi, (_, code) => String.fromCodePoint(Number(code.replace(/^x/i, '0x'))))
    .replace(/&(\w+);/g, (written, name) => signs.get(name) ?? written)

/** The text of a piece of HTML on one line. */
export const parseHtmlString = (html: string) =>
  decodeHtml(
    html.replace(/<(br|\/(p|div|li|h\d|t[dh]|blockquote|pre))\b[^<>]*>/gi, ' ').replace(/<[^<>]*>/g, ''),
  ).trim()

/** An amount in rupiah, such as "Rp10.000". */
export const currencyFormatter = (amount: number) => `Rp${`${Math.round(amount)}`.replace(/\B(?=(\d{3})+$)/g, '.')}`
