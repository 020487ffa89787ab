// @vitest-environment jsdom
import { expect, it, vi } from 'vitest'
import { routes, waysIn } from '@/routes'
import { linking } from '@/utils/addresses'
import { writeDynamicLink } from '@/utils/dynamic_links'
import { Nav } from '@/utils/navigation'
import { Pages } from '@/utils/page_table'
import { ShareUtils } from '@/utils/share_utils'
import { launchURL, openWebPage } from '@/utils/utility'

// The addresses are resolved through the table of pages, so it has to be filled before any test
// runs.
Pages.handDown(routes, waysIn)

const post = { name: '/open-deep-link-feed-page', arg: 'K' }

// A single unknown word is taken as the key of a post, also when it comes wrapped in the link
// parameter. An argument must be valid JSON: a quoted "K" is passed on, the number 7 is dropped
// while its page still opens, and an object or a broken text opens nothing.
it.each([
  ['/', undefined],
  ['//', undefined],
  ['/splash-page', undefined],
  ['/games', undefined],
  ['/games/G', { name: '/open-deep-link-games-page', arg: 'G' }],
  ['/K', post],
  [`/?link=${encodeURIComponent('https://mervosa.test/K')}&apn=id.mervosa.app`, post],
  // Other pages of the web site, and other sites, hold no posts.
  ['/privacypolicy', undefined],
  ['/berita/7', undefined],
  [`/?link=${encodeURIComponent('https://lain.test/K')}`, undefined],
  ['/faq-page?arg=7', { name: '/faq-page' }],
  ['/feed-detail-page?arg="K"', { name: '/feed-detail-page', arg: 'K' }],
  ['/feed-detail-page?arg={"a":7}', undefined],
  ['/feed-detail-page?arg={', undefined],
  // What only the app itself passes on cannot come from a link.
  ['/preview-pdf-url-page?arg={"path":"user/delete-account"}', undefined],
])('%s opens its page after the splash', (address, arg) => {
  const state = linking.getStateFromPath?.(address, undefined as never)
  // The splash page comes first whatever the address is; the page to open travels along as its
  // argument.
  expect(state?.routes[0]?.params).toEqual({ name: '/splash-page', arg })
})

it.each([
  ['https://a.test/toko', 1],
  ['tel:112', 0],
  ['intent://a.test', 0],
])('opens the address %s of a record %i times', async (address, times) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await openWebPage(address)
  expect(open).toHaveBeenCalledTimes(times)
  // Restoring the spy also ends its count, so each address is counted from zero.
  open.mockRestore()
})

it('opens a shared post that somebody was sent in the app itself', () => {
  const toLinked = vi.spyOn(Nav, 'toLinked').mockReturnValue()
  // The link is written and read by the app's own functions, so this fails if the two no longer
  // agree.
  launchURL(writeDynamicLink('https://mervosa.test/K'))
  expect(toLinked).toHaveBeenCalledWith(post)
  toLinked.mockRestore()
})

// An activity is shared by its title, a tweet by its description.
it.each([
  ['kegiatan_revamp', 'Kemah'],
  ['tweet', 'Bawa bekal'],
])('shares a %s with the words "%s"', async (tweetType, words) => {
  const share = vi.fn(async () => {})
  // jsdom has no share function of its own, so one is put on navigator.
  Object.assign(navigator, { share })
  await ShareUtils.share({ key: 'K', tweetType, title: 'Kemah', description: 'Bawa bekal' })
  expect(share).toHaveBeenCalledWith({ title: 'Mervosa', text: expect.stringMatching(`^${words}\n`) })
})
