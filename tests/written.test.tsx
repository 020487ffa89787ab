// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { AtasType } from '@/constants/enum'
import { withAddress } from '@/platform/files.web'
import { Controllers } from '@/state/registry'
import { homes, Nav } from '@/utils/navigation'
import { overlay } from '@/utils/overlay'
import type { RouteName } from '@/utils/route'
import { letterAt, pages } from '../e2e/pages'
import { nota } from '../sandbox/data/surat_keluar'
import type { World } from '../sandbox/world'
import { fill, openApp } from './app'
import { openSandboxAs, quiet, signInAs } from './sandbox'

type Example = {
  /** Who opens it, and with what, where that is not as in the other tests. */
  uid?: string
  arg?: (world: World) => unknown
  /** What is entered or chosen in the fields of these names. All that is empty beside them gets something that will do, unless it says ''. */
  given?: Record<string, string>
  /** Of a list, only these rows are used. */
  rows?: string[]
  /** What nobody could guess. */
  first?: () => Promise<unknown>
}

const memberOf = (uid: string) => (world: World) => world.accountOf(uid)?.member?.id

/** Every page that asks before a form on it is left. Most say by themselves how they want to be filled in. */
const forms: [RouteName, Example?][] = [
  ['/agreement-atas', { uid: 'dewasa' }],
  [
    '/agreement-atas',
    {
      uid: 'regional',
      arg: () => AtasType.ADMIN,
      given: {
        Kwarcab: 'Kota Bandung',
        Kwarran: 'Coblong',
        Gudep: 'SMP Mentari Pagi Coblong',
        'Nama Lengkap': 'Dewi Anggraini',
      },
    },
  ],
  ['/form-atas-page', { uid: 'dewasa' }],
  ['/detail-berita-page'],
  ['/add-berita-page'],
  ['/detail-buku-saku-page'],
  ['/detail-e-buletin-page'],
  ['/assesment-user-page'],
  ['/eval-user-page'],
  ['/detail-e-learning-page'],
  ['/tweet-compose'],
  ['/command-compose'],
  ['/retweet-compose'],
  ['/edit-compose', { given: { 'Isi postingan': 'Siapa punya pola rompi?' } }],
  ['/feed-detail-page'],
  ['/feed-detail-comment-page'],
  ['/detail-forum'],
  ['/compose-forum'],
  ['/giat-add-evaluasi'],
  ['/giat-detail-kegiatan'],
  ['/detail-kegiatan'],
  ['/detail-kegiatan-revamp'],
  ['/ikuti-kegiatan-form'],
  ['/post-level-page'],
  ['/edit-biodata-page', { given: { Kewarganegaraan: 'WNI' } }],
  ['/edit-kegiatan-kursus-page'],
  ['/tambah-riwayat-tugas-page', { uid: 'dewasa' }],
  ['/tambah-penghargaan-kevantrelan-page'],
  ['/multi-pangkalan-form-page'],
  ['/mutasi-formulir', { uid: 'nasional', arg: memberOf('siap') }],
  ['/detail-panduan-page'],
  ['/add-polling'],
  ['/change-profile-page', { given: { Nama: 'Budi S.' } }],
  ['/change-account-page', { given: { 'Nomor Telepon': '081200799811' } }],
  ['/form-soal-rekomendasi-page'],
  ['/hasil-akhir-evaluasi'],
  ['/form-pengajuan-penghargaan-page'],
  ['/formulir-tpod-page'],
  ['/formulir-tpod-page', { given: { Kwarda: 'Riau', Kwarcab: '', Kwarran: '', Pangkalan: '' } }],
  ['/form-berita-page'],
  ['/giat-form-kelola'],
  ['/giat-form-kelola', { arg: () => 1, first: () => fill('Camp Fee/Peserta', '50000') }],
  ['/giat-evaluasi-detail'],
  ['/form-giat-bantuan-page'],
  ['/giat-presensi', { rows: ['Siti Anwar', 'Eko Aritonang'] }],
  ['/giat-peta-tambah'],
  ['/giat-laporan-kegiatan'],
  ['/galeri-kegiatan-page'],
  ['/add-kegiatan-formulir', { given: { Pertanyaan: 'ukuran topi' } }],
  ['/realisasi-kegiatan'],
  ['/add-saka-sako-page'],
  ['/add-saka-sako-page', { arg: () => 1, first: () => suggest('Ketua SAKA / SAKO', 'a') }],
  ['/add-class-page', { rows: ['Sari Lestari'] }],
  ['/add-meet-page'],
  ['/list-presence-page', { first: () => takeFrom(/^Kehadiran Budi Santoso/, 'Sakit') }],
  ['/edit-gudep-profile', { given: { 'Jumlah Guru': '25' } }],
  ['/edit-structure'],
  ['/edit-gudep-facility'],
  ['/form-gallery'],
  ['/edit-maps-content'],
  ['/submit-member-form'],
  ['/submit-member-form', { uid: 'dewasa', arg: () => undefined }],
  ['/form-pengajuan-garuda-page'],
  ['/form-management-page'],
  ['/form-management-page', { first: () => suggest('Nama', 'a') }],
  ['/edit-musyawarah'],
  ['/form-tanggapan-page'],
  ['/form-lampiran-page'],
  ['/detail-nota-page', { uid: 'kepala.kwarcab', arg: () => letterAt('Kepala Sekretariat Kwarcab', nota) }],
  ['/edit-nomor-nota-page', { given: { 'Nomor Nota': 'ND-1' } }],
  ['/add-nota-page'],
  ['/add-surat-keluar-page'],
  ['/add-surat-masuk-page'],
  ['/teruskan-surat-masuk-page'],
  ['/detail-surat-masuk-page', { uid: 'ka.kwarda', arg: () => letterAt('Ka Kwarda') }],
]

/** They ask as well, but hold no form that comes back. */
const others: RouteName[] = ['/game-play-page', '/sfh-modul-page', '/set-account-page', '/parent-set-account-page']

const phone = vi.hoisted(() => ({
  text: '',
  files: [] as { uri: string; name: string }[],
  guarded: new Set<unknown>(),
  /** What the app knows only while it runs. */
  running: {} as Record<string, (...args: unknown[]) => unknown>,
}))
const newFile = (name: string) => {
  const file = withAddress(new File([name], `${phone.files.length}-${name}`))
  phone.files.push(file)
  return file
}
vi.mock('@/platform/last_store', () => ({
  lastStore: {
    getItem: () => phone.text,
    setItem: (_: string, text: string) => Object.assign(phone, { text }),
    removeItem: () => Object.assign(phone, { text: '' }),
  },
  fileAgain: ({ uri }: { uri: string }) => phone.files.find((file) => file.uri === uri),
}))
vi.mock('@/state/broken_off', () => {
  const call = (name: string) => [name, (...args: unknown[]) => phone.running[name]?.(...args)]
  return Object.fromEntries(['breakOff', 'resume', 'writeDown', 'crossOut'].map(call))
})
vi.mock('@/platform/reload_guard', async (load) => ({
  ...(await load<object>()),
  useReloadGuard: () => phone.guarded.add(Nav.opened().at(-1)?.name),
}))
vi.mock('@/platform/picking', () => ({
  chooseImages: async () => [{}],
  shrinkImage: async () => newFile('foto.jpg'),
  chooseFile: async ([kind = 'pdf'] = []) => newFile(`surat.${kind}`),
}))
vi.mock('@/platform/capture', () => ({ capture: async () => phone.files[0] ?? newFile('kartu.png') }))
vi.mock('@/platform/files', async (load) => {
  const read = async ({ name }: File) => btoa(name)
  return {
    ...(await load<object>()),
    readBase64: read,
    readPiece: read,
    joinTexts: (pieces: string[]) => pieces.join(),
  }
})
vi.mock('../sandbox/pictures/photos', () => import('./writing'))
vi.mock('@/platform/html_input', () => import('./writing'))
vi.mock('@/platform/sound')
vi.mock('@/components/scanner/scanner_view', () => ({ default: () => null }))
vi.mock('@/modules/index/views/index_page', () => ({ default: () => null }))
vi.mock('@/utils/choose_place', () => ({ choosePlace: async () => ({ latitude: -6.9, longitude: 107.6 }) }))

let starts = 0
/** The app begins anew, and knows what it has written down. */
const start = async () => {
  phone.running = await import(/* @vite-ignore */ `/src/state/broken_off.ts?${starts++}`)
}

beforeEach(async () => {
  phone.files = []
  URL.createObjectURL = () => `blob:${phone.files.length}`
  await start()
})

const INPUTS = 'input, textarea, [role=combobox], [role=checkbox], [role=switch], [role=radiogroup]'
const BUTTONS = '[role=button], [role=menuitem], button'
const OFF = '[readonly], [disabled], [aria-disabled=true], [role=searchbox], [style*="display: none"] *'
/** Opens a place for a file, or one more row. */
const ADDS = /Ukuran file maksimum|^Tambah (?!Gambar)/i

/** What can be used on the top page, or in the dialog above it. */
function all(selector: string) {
  const dialog = overlay.dialogs.length ? [...document.querySelectorAll('[role=dialog]')].at(-1) : undefined
  return [...(dialog ?? document).querySelectorAll<HTMLElement>(selector)].filter((one) => !one.matches(OFF))
}
const nameOf = (one: Element) => one.getAttribute('aria-label') ?? one.textContent ?? ''
const button = (name: RegExp) => all(BUTTONS).findLast((one) => name.test(nameOf(one)))
const faults = () => screen.queryAllByRole('alert').map((one) => one.parentElement?.textContent)

function entered(input: HTMLElement) {
  const choices = [input, ...input.querySelectorAll('[role=radio]')]
  const chosen = choices.find((one) => one.getAttribute('aria-checked') === 'true')
  return input.getAttribute('aria-valuetext') ?? (input as HTMLInputElement).value ?? (chosen && nameOf(chosen)) ?? ''
}

const settled = () => act(quiet)
async function tapOn(one?: Element) {
  if (!one) return
  fireEvent.click(one)
  await settled()
}
async function takeFrom(menu: RegExp, entry: string) {
  await tapOn(button(menu))
  await tapOn(button(new RegExp(`^${entry}$`)))
}

/** Types into a field, and takes the first name that is offered below it. */
async function suggest(label: string, text: string) {
  await fill(label, text)
  await settled()
  const [field] = all(`[aria-label="${label}"]`)
  const isBelow = (one: Element) => field && field.compareDocumentPosition(one) & Node.DOCUMENT_POSITION_FOLLOWING
  await tapOn(all(BUTTONS).find(isBelow))
}

async function choose(field: HTMLElement, entry?: string) {
  const page = Nav.key()
  const below = overlay.dialogs.length
  await tapOn(field)
  // Some choices have a page of their own.
  if (Nav.key() !== page) return tapOn(all(BUTTONS).at(-1))
  const search = screen.queryByRole('searchbox', { name: 'Pencarian' })
  if (entry && search) fireEvent.change(search, { target: { value: entry } })
  const options = all('[role=option]')
  await tapOn(options.find((one) => nameOf(one) === entry) ?? options[0] ?? button(/^OK$/))
  for (const { dismiss } of overlay.dialogs.slice(below)) await act(async () => dismiss?.())
  await settled()
}

function textFor({ name, mode }: { name: string; mode: string | null }) {
  if (/^Tahun/.test(name)) return '2015'
  if (/email/i.test(name)) return 'a@b.id'
  if (/^(Tautan|Url)/.test(name)) return 'https://mervosa.test'
  return mode && mode !== 'text' ? '12' : `${name} baru`
}

async function fillIn({ given = {}, rows }: Example, seen = new Set<unknown>()) {
  const keyOf = (one: HTMLElement) => (/^Tambah/.test(nameOf(one)) ? nameOf(one) : one)
  const isNext = (one: HTMLElement) => {
    const name = nameOf(one)
    if (seen.has(keyOf(one)) || given[name] === '') return false
    if (!one.matches(INPUTS)) return ADDS.test(name)
    if (rows && one.matches('[role=checkbox]')) return rows.includes(name)
    return name in given || !entered(one)
  }
  for (;;) {
    const next = all(`${INPUTS}, ${BUTTONS}`).find(isNext)
    if (!next) return
    seen.add(keyOf(next))
    const name = nameOf(next)
    if (next.matches('input, textarea')) {
      const value = given[name] ?? textFor({ name, mode: next.getAttribute('inputmode') })
      fireEvent.change(next, { target: { value } })
    } else if (next.matches('[role=combobox]')) await choose(next, given[name])
    else if (next.matches('[role=radiogroup]')) await tapOn([...next.querySelectorAll('[role=radio]')].at(-1))
    else {
      const below = overlay.dialogs.length
      await tapOn(next)
      await tapOn(button(/^(Galeri|File)$/))
      if (overlay.dialogs.length === below) continue
      await fillIn({ given }, seen)
      await tapOn(button(/^Simpan$/))
      if (overlay.dialogs.length > below) throw new Error(`${name}: ${faults()}`)
    }
  }
}

const lookOf = ({ rows }: Example) =>
  all(`${INPUTS}, img[src^="blob:"]`)
    .filter((one) => !rows || !one.matches('[role=checkbox]') || rows.includes(nameOf(one)))
    .map((one) => `${nameOf(one)}: ${entered(one)}`)

/** Does this at each step of a form. */
async function atEachStep<T>(work: () => T | Promise<T>) {
  const stepOf = () => `${Nav.key()} ${[...document.querySelectorAll('[aria-current=step]')].map(nameOf)}`
  const done = [await work()]
  for (let next = button(/^Selanjutnya$/); next; next = button(/^Selanjutnya$/)) {
    const before = stepOf()
    await tapOn(next)
    if (stepOf() === before) throw new Error(`${before}: ${faults()}`)
    done.push(await work())
  }
  return done
}

/** Answers what is asked and sent. Only the last time it arrives. */
async function send(isLast = false) {
  const sent: unknown[] = []
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    const { method = 'GET', body } = init
    if (method === 'GET') return fetch(url, init)
    const textOf = (value: FormDataEntryValue) => (typeof value === 'string' ? value : value.name)
    sent.push([method, url, body instanceof FormData ? [...body].map(([key, value]) => [key, textOf(value)]) : body])
    if (!isLast) return Response.json({ meta: { message: 'Ditolak' } }, { status: 422 })
    const answer = await fetch(url, init)
    if (!answer.ok) sent.push(await answer.clone().json())
    return answer
  })
  // What sends a form is its last button, and so is the answer to the question that may follow.
  await tapOn(all(BUTTONS).at(-1))
  for (let asked = 0; overlay.dialogs.length && asked < 3; asked++) {
    const answers = all(BUTTONS)
    if (answers.length > 1) sent.push([...document.querySelectorAll('[role=dialog]')].at(-1)?.textContent)
    await tapOn(answers.at(-1))
  }
  vi.stubGlobal('fetch', fetch)
  return sent
}

it.each(forms)('%s comes back as it was left, and sends the same', async (name, example = {}) => {
  const page = pages.find((one) => one.name === name)
  const uid = example.uid ?? page?.uid ?? ''
  const { back } = await openSandboxAs(uid)
  const arg = example.arg ? example.arg(back.world) : page?.arg
  const open = async () => {
    openApp('/index-page')
    await settled()
    act(() => void Nav.to(name, arg as never))
    await settled()
  }
  await open()
  await example.first?.()
  const look = await atEachStep(async () => {
    await fillIn(example)
    return lookOf(example)
  })
  Controllers.putAway(true)
  const { text } = phone
  Controllers.putAway(false)
  Controllers.breakOff(uid)
  const sent = await send()
  expect(sent, `${faults()}`).not.toEqual([])

  const comeBack = async () => {
    await signInAs(`${uid}@mervosa.test`)
    await open()
    expect(await atEachStep(() => lookOf(example))).toEqual(look)
  }
  await comeBack()
  expect(await send()).toEqual(sent)

  phone.text = text
  await start()
  await comeBack()
  expect(await send(true), 'On a phone').toEqual(sent)
})

it('knows every page that asks before it is left', { timeout: 300_000 }, async () => {
  const known = [...forms.map(([name]) => name), ...others]
  for (const uid of new Set(pages.map((page) => page.uid))) {
    await openSandboxAs(uid)
    openApp('/index-page')
    await settled()
    for (const { name, arg } of pages.filter((page) => page.uid === uid && !homes.includes(page.name))) {
      act(() => Nav.start('/index-page', { name, arg }))
      await waitFor(() => expect(document.querySelector('[aria-label="Memuat"]')).toBeNull(), { interval: 5 })
    }
  }
  const unknown = [...phone.guarded].filter((name) => !known.includes(name as RouteName))
  expect(unknown, 'Each wants an example in `forms` above').toEqual([])
})
