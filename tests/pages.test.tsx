// @vitest-environment jsdom
import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { homes, Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { Route } from '@/utils/route'
import { routes } from '@/utils/routes'
import { args, pages } from '../e2e/pages'
import { openApp } from './app'
import { openSandbox } from './sandbox'

/** Cameras are for phones. */
vi.mock('@/components/scanner/scanner_view', () => ({ default: () => <img alt="Kamera" /> }))

/** So is the editor for articles, for browsers. */
vi.mock('@/platform/html_input', () => import('./writing'))

type Page = (typeof pages)[number]

const SIGN_IN = 'Masukkan email dan password untuk mengakses fitur'
const DENIED = 'Mohon maaf Anda tidak mempunyai akses untuk menu ini'

/**
 * Finds out by trying: `read` throws on undefined where a page cannot do without its argument. A
 * route without `takes` has nothing to throw and needs none.
 */
const needsArg = ({ takes }: Route) => {
  try {
    takes?.read(undefined)
    return false
  } catch {
    return true
  }
}

it('knows what to open every page with', () => {
  // Only pages that both need an argument and have no entry in `args` count as missing.
  const missing = pages.filter(({ name }) => needsArg(routes[name]) && !(name in args)).map(({ name }) => name)
  expect(missing, 'These pages take something: say in e2e/pages.ts what the tests open them with').toEqual([])
})

/** Stands below each page, so that those which only lead on to another can close. */
const BELOW = '/forgot-password'

/** Opens pages one after the other, and answers what is wrong with each. */
async function findFaults(email: string, visited: Page[], noticeOn: (route: Route) => string | undefined) {
  const { back } = await openSandbox({ email })
  void back.world.posts // Written when first read, they would have other keys later on.
  const faults: string[] = []
  // Kept before the stub goes in, or the wrapper would call itself without end.
  const ask = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await ask(url, init)
    if (!answer.ok) faults.push(`${answer.status} for ${url}`)
    return answer
  })
  vi.spyOn(cloud, 'reportError').mockImplementation(async (error) => void faults.push(`${error}`))
  vi.spyOn(console, 'error').mockImplementation(() => {})
  openApp('/splash-page')
  await screen.findByText(email ? 'Jelajah' : 'Mulai')
  act(() => Nav.replaceAll(BELOW))
  await screen.findByText('Lupa Kata Sandi')
  // The page below stays in the document, so its text is taken out again before a page above it is
  // judged.
  const below = document.body.textContent ?? ''

  const found: string[] = []
  for (const { name, arg } of visited.filter((page) => !homes.includes(page.name))) {
    // Emptied in place, because the stubs above keep adding to this same array.
    faults.length = 0
    act(() => Nav.start(BELOW, { name, arg }))
    const textOf = () => document.body.textContent?.replace(below, '') ?? ''
    // A page is complete once no loading sign is left and it shows some text of its own, or a
    // picture.
    const isComplete = () => {
      expect(screen.queryAllByLabelText('Memuat')).toEqual([])
      expect(textOf() || document.querySelector('img')).toBeTruthy()
    }
    // Running out of time becomes a fault like the others, so the remaining pages are still
    // opened.
    await waitFor(isComplete, { timeout: 3000, interval: 5 }).catch(() => faults.push('is blank, or never complete'))
    // A text has to appear on the page, an empty string means that the page must not refuse
    // access, and undefined asks for neither.
    const notice = noticeOn(routes[name])
    if (notice && !textOf().includes(notice)) faults.push(`does not say "${notice}"`)
    if (notice === '' && textOf().includes(DENIED)) faults.push('is shut')
    found.push(...faults.map((fault) => `${name} ${fault}`))
  }
  return found
}

/** Long enough for all pages of the app. */
const all = { timeout: 300_000 }
/**
 * Each account once, though many pages may name the same one.
 */
const people = [...new Set(pages.map(({ uid }) => uid))]

it.each(people)('opens every page to %s, who may see it', all, async (uid) => {
  const own = pages.filter((page) => page.uid === uid)
  expect(await findFaults(`${uid}@mervosa.test`, own, () => '')).toEqual([])
})

it('opens what is for everybody without an account, and asks for a sign-in elsewhere', all, async () => {
  // Pages for everybody get undefined and not an empty string: they only have to open without
  // faults.
  const noticeOn = (route: Route) => (route.for === 'everybody' ? undefined : SIGN_IN)
  expect(await findFaults('', pages, noticeOn)).toEqual([])
})

/**
 * A route without a key lacks nothing. For the others the answer depends on who is signed in, so
 * it is asked during the visit.
 */
const isKeyMissing = ({ key }: Route) => !!key && PermissionsMenuUtils.definePermissionsView(key)

it('asks the guest to sign in where a page is for members, or takes a key', all, async () => {
  // A route without `for` is one for members, so the guest is sent to sign in even where no key is
  // asked.
  const noticeOn = (route: Route) => (!route.for || isKeyMissing(route) ? SIGN_IN : undefined)
  expect(await findFaults('tamu@mervosa.test', pages, noticeOn)).toEqual([])
})

it('says so to a member who lacks the key of a page', all, async () => {
  const noticeOn = (route: Route) => (isKeyMissing(route) ? DENIED : undefined)
  const faults = await findFaults('ortu@mervosa.test', pages, noticeOn)
  // Some pages leave it to the back end to say no.
  expect(faults.filter((fault) => !/ 40[34] for /.test(fault))).toEqual([])
})
