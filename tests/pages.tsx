import { act, screen, waitFor } from '@testing-library/react'
import { configure, spy } from 'mobx'
import { expect, it, vi } from 'vitest'
import { cloud } from '@/platform/cloud/cloud'
import { routes } from '@/routes'
import { homes, Nav } from '@/utils/navigation'
import { holds } from '@/utils/permissions_utils'
import type { Route } from '@/utils/route'
import { args, pages } from '../e2e/pages'
import { openApp } from './app'
import { openSandbox, quiet } from './sandbox'

/** Cameras are for phones. */
vi.mock('@/components/scanner/scanner_view', () => import('./camera'))

/** Tours are a part of the pages. */
vi.unmock('@/controllers/tutorial/tutorial_controller')

/** No page asks before the next one opens, or all that follow would never be seen. */
vi.mock('@/components/frame/leave_guard', async (load) => ({ ...(await load<object>()), LeaveGuard: () => null }))

/** So is the editor for articles, for browsers. */
vi.mock('@/platform/html_input', () => import('./writing'))

type Page = (typeof pages)[number]

const SIGN_IN = 'Masukkan email dan password untuk mengakses fitur'
const DENIED = 'Mohon maaf Anda tidak mempunyai akses untuk menu ini'

const needsArg = ({ takes }: Route) => {
  try {
    takes?.read(undefined)
    return false
  } catch {
    return true
  }
}

/** Stands below each page, so that those which only lead on to another can close. */
const BELOW = '/forgot-password'

/** What a page shows of a value that is not there. */
const GAPS = /.{0,30}\b(?:undefined|null|NaN|Invalid Date|object Object)\b.{0,30}/

/** What a component reads by itself, as a stack names it: what it calls, such as a new controller, may read once. */
const OWN_READ = /mobx\S+\s+at (\S+) \(\S*\/(src\/\S+?):\d+\)\s+at \S*react_stack_bottom_frame/

/** Parts of a controller, such as its form, stay: only what they hold changes. */
const parts = new Set<string>()
spy((event) => {
  if (event.type !== 'add' || event.observableKind !== 'object') return
  const { newValue, debugObjectName, name } = event
  const isPart = typeof newValue === 'object' && newValue && ![Object, Array, Date].includes(newValue.constructor)
  if (isPart) parts.add(`${debugObjectName}.${String(name)}`)
})

/** Hears of components that draw what may change, but are not told of the change. */
function hearOfMissingObservers(report: (fault: string) => void) {
  configure({ observableRequiresReaction: true, computedRequiresReaction: true })
  const told = new Set<string>()
  vi.spyOn(console, 'warn').mockImplementation((text) => {
    const [, read = ''] = /'(.+)' (?:is )?being read outside/.exec(text) ?? []
    if (!read || parts.has(read)) return
    const [, component, place] = OWN_READ.exec(new Error().stack ?? '') ?? []
    if (!component || told.has(component)) return
    told.add(component)
    report(`draws ${read.replace(/@\d+/, '')}, but ${component} is no observer: ${place}`)
  })
}

/** Opens pages one after the other, and answers what is wrong with each. */
async function findFaults(
  email: string,
  visited: Page[],
  noticeOn: (route: Route) => string | undefined,
  isSparse = false,
) {
  const { back } = await openSandbox({ email })
  back.switches.isSparse = isSparse
  void back.world.posts // Written when first read, they would have other keys later on.
  const faults = new Set<string>()
  const ask = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await ask(url, init)
    if (!answer.ok) faults.add(`${answer.status} for ${url}`)
    return answer
  })
  vi.spyOn(cloud, 'reportError').mockImplementation(async (error) => void faults.add(`${error}`))
  vi.spyOn(console, 'error').mockImplementation(() => {})
  hearOfMissingObservers((fault) => faults.add(fault))
  openApp('/splash-page')
  await screen.findByText(email ? 'Jelajah' : 'Mulai')
  act(() => Nav.replaceAll(BELOW))
  await screen.findByText('Lupa Kata Sandi')
  const below = document.body.textContent ?? ''

  const found: string[] = []
  for (const { name, arg } of visited.filter((page) => !homes.includes(page.name))) {
    faults.clear()
    act(() => Nav.start(BELOW, { name, arg }))
    const textOf = () => document.body.textContent?.replace(below, '') ?? ''
    const isComplete = () => {
      expect(document.querySelector('[aria-label="Memuat"]')).toBeNull()
      expect(textOf() || document.querySelector('img')).toBeTruthy()
    }
    await waitFor(isComplete, { interval: 5 }).catch(() => faults.add('is blank, or never complete'))
    const notice = noticeOn(routes[name])
    if (notice && !textOf().includes(notice)) faults.add(`does not say "${notice}"`)
    if (notice === '' && textOf().includes(DENIED)) faults.add('is shut')
    const [gap] = GAPS.exec(document.body.innerHTML.replace(/ style="[^"]*"/g, '')) ?? []
    if (gap) faults.add(`shows a value that is not there: ${gap}`)
    found.push(...[...faults].map((fault) => `${name} ${fault}`))
  }
  // What the last page still asks for is not to reach the next person.
  await quiet()
  return found
}

const isKeyMissing = ({ key }: Route) => !!key && !holds(key)

/** Long enough for all pages of the app. */
const all = { timeout: 300_000 }

/** As many files beside this one open a part each, side by side. */
const PARTS = 4
/** `PAGES=forum npx vitest run tests/pages` opens those with that in their names. */
const { PAGES = '' } = process.env

/** Opens every page of a part to those who may see it, and to those who may not. */
export function openPart(part: number) {
  const chosen = pages.filter(({ name }) => name.includes(PAGES))
  if (!chosen.length) throw new Error(`No page has "${PAGES}" in its name`)
  const own = chosen.filter((_, index) => index % PARTS === part - 1)

  it('knows what to open every page with', () => {
    const missing = own.filter(({ name }) => needsArg(routes[name]) && !(name in args)).map(({ name }) => name)
    expect(missing, 'These pages take something: say in e2e/pages.ts what the tests open them with').toEqual([])
    const shut = own.filter(({ uid }) => !uid).map(({ name }) => name)
    expect(shut, 'Nobody has the right that these pages take: see sandbox/data/permissions.ts').toEqual([])
  })

  const people = [...new Set(own.map(({ uid }) => uid))]
  it.each(people)('opens every page to %s, who may see it', all, async (uid) => {
    const theirs = own.filter((page) => page.uid === uid)
    expect(await findFaults(`${uid}@mervosa.test`, theirs, () => '')).toEqual([])
  })

  it.each(people)('opens every page to %s with a back end that keeps no more than it must', all, async (uid) => {
    const theirs = own.filter((page) => page.uid === uid)
    expect(await findFaults(`${uid}@mervosa.test`, theirs, () => '', true)).toEqual([])
  })

  it('opens what is for everybody without an account, and asks for a sign-in elsewhere', all, async () => {
    const noticeOn = (route: Route) => (route.for === 'everybody' ? undefined : SIGN_IN)
    expect(await findFaults('', own, noticeOn)).toEqual([])
  })

  it('asks the guest to sign in where a page is for members, or takes a key', all, async () => {
    const noticeOn = (route: Route) => (!route.for || isKeyMissing(route) ? SIGN_IN : undefined)
    expect(await findFaults('tamu@mervosa.test', own, noticeOn)).toEqual([])
  })

  it('says so to a member who lacks the key of a page', all, async () => {
    const noticeOn = (route: Route) => (isKeyMissing(route) ? DENIED : undefined)
    const faults = await findFaults('ortu@mervosa.test', own, noticeOn)
    // Some pages leave it to the back end to say no.
    expect(faults.filter((fault) => !/ 40[34] for /.test(fault))).toEqual([])
  })
}
