// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { isTerbuka } from '@/modules/giat_vantrel/controllers/aktivitas_giat_controller'
import { Sesi } from '@/modules/giat_vantrel/models/sesi_giat_model'
import { hexStringToColor } from '@/modules/giat_vantrel/widget/primary_tag'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { pause } from '@/utils/utility'
import { acaraAt, type Giat } from '../sandbox/data/acara'
import { kegiatan } from '../sandbox/data/kegiatan'
import { fill, openApp, tap } from './app'
import { failAt, holdAnswers, loseAnswers, openSandboxAs } from './sandbox'

// The tour test further down needs the real controller.
vi.unmock('@/controllers/tutorial/tutorial_controller')
vi.mock('@/platform/sound')

const DAY = 24 * 3_600_000
/**
 * Gives the calendar day at UTC+7: the time is moved ahead by seven hours and the UTC date cut
 * off. At 18:00 UTC on 15 July it is already 01:00 on the 16th there, so the result ends in 16.
 */
const dayText = (days = 0) => new Date(Date.now() + 7 * 3_600_000 + days * DAY).toISOString().slice(0, 10)
const acara = { id: 1, nama: 'Perkemahan', tingkatan: 'Dolvek', isAdmin: undefined }

/** The large event, and what this person does in it tomorrow. */
async function openEvent(uid: string) {
  const sandbox = await openSandboxAs(uid)
  const { world } = sandbox.back
  const { giat, pesertaOf } = acaraAt(world, 1)
  const peserta = pesertaOf(world.accountOf(uid)?.member)
  // Groups are compared as the same object, not by number. The cast below promises three
  // activities for tomorrow without checking it, so the sandbox data has to provide them for the
  // participants tested here.
  const tomorrow = giat.filter(({ sesi, kelompok }) => sesi.tanggal === dayText(1) && kelompok === peserta?.kelompok)
  return { ...sandbox, giat, peserta, tomorrow: tomorrow as [Giat, Giat, Giat] }
}
async function openTomorrow() {
  // The calendar shows a week, which begins on Monday.
  if (new Date(dayText(1)).getUTCDay() === 1) await tap('Berikutnya')
  fireEvent.click(await screen.findByRole('button', { name: new RegExp(`, ${Number(dayText(1).slice(8))} `) }))
}
const openSheet = async (giat: string) => {
  fireEvent.click((await screen.findAllByRole('button', { name: new RegExp(`^${giat}.*Aktivitas`) })).at(-1) as Element)
  return screen.findByRole('dialog')
}

beforeEach(() => Preferences.addShown('GiatAdmin'))

it.each([
  ['2024-07-15T10:00:00.000Z', true],
  ['2024-07-15T10:00:00.500Z', false],
])('closes a session by the clock of the event: at %s it is open: %s', (now, isOpen) => {
  // The session ends at 17:00 at UTC+7, which is 10:00 UTC. At that very moment it is still open,
  // and half a second later it is closed.
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] })
  const sesi = { id: 1, tanggal: '2024-07-15', waktu_berakhir: '17:00:00' }
  expect(isTerbuka(Sesi.fromJson(sesi))).toBe(isOpen)
  expect(isTerbuka(Sesi.fromJson({ ...sesi, tanggal: '2024-07-15T00:00:00' }))).toBe(isOpen)
  // Without a date, or without a time at which it ends, a session counts as open.
  expect(isTerbuka(Sesi.fromJson({ id: 1 }))).toBe(true)
  expect(isTerbuka(Sesi.fromJson({ ...sesi, waktu_berakhir: null }))).toBe(true)
  // An end before the beginning belongs to the next day: 01:00 on the 16th is 18:00 UTC on the
  // 15th, so the session is open at both times tested.
  expect(isTerbuka(Sesi.fromJson({ ...sesi, waktu_mulai: '22:00:00', waktu_berakhir: '01:00:00' }))).toBe(true)
  vi.useRealTimers()
})

it('reads the colours of groups', () => {
  // Eight digits carry the opacity in front, while CSS wants it at the end: 801A2B3C becomes
  // #1A2B3C80. The # may be missing, capitals stay as they are, and text that is no colour gives
  // 'surface'.
  const read = { '#1a2b3c': '#1a2b3c', '1A2B3C': '#1A2B3C', '#801A2B3C': '#1A2B3C80', merah: 'surface' }
  for (const [text, colour] of Object.entries(read)) expect(hexStringToColor(text)).toBe(colour)
})

it('leads from an event to what the own group does in it, today and on any day', async () => {
  // The second of the groups: nobody is shown the first one by mistake.
  const { requests, peserta, tomorrow } = await openEvent('baru')
  openApp('/giat-kegiatan')
  await tap('Kegiatan Saya', 'tab')
  // Other events have a button of the same name, so the search climbs from the title to the card
  // around it. The number of steps follows the nesting of that card and has to change with it.
  const event = (await screen.findByText('Perkemahan Akbar Penggalang')).closest('div')?.parentElement?.parentElement
  fireEvent.click(within(event?.parentElement as HTMLElement).getByRole('button', { name: 'Ruang Giat' }))
  await screen.findByText('Sesi Malam')
  await tap('Lihat Jadwal')
  await openTomorrow()
  for (const { nama } of tomorrow) await screen.findByRole('button', { name: new RegExp(`^${nama}No. 2`) })
  const asked = requests.filter((request) => request.includes('list-giat-level'))
  // The exact number matters: a request sent before the own group is known would be a fourth one,
  // or one without its number.
  expect(asked).toHaveLength(3)
  for (const request of asked) expect(request).toContain(`no_urut=${peserta?.kelompok.id}`)
})

it('follows one activity of a giat once, also when the answer is lost', async () => {
  const { peserta, tomorrow, requests } = await openEvent('budi')
  const [{ nama, aktivitas }] = tomorrow
  // Reads from the sandbox what this person really follows, independent of what the page shows.
  const follows = () => aktivitas.filter(({ pengikut }) => peserta && pengikut.has(peserta)).map((one) => one.nama)
  openApp('/giat-jadwal', acara)
  await openTomorrow()
  await openSheet(nama)
  // The last of them is full.
  const free = () =>
    screen.queryAllByRole('button', { name: 'Ikuti' }).filter(({ ariaDisabled }) => ariaDisabled !== 'true')
  // Full activities keep their button and are marked by aria-disabled, so they have to be filtered
  // out. Three are free, and the last of them is the activity at index 2.
  await waitFor(() => expect(free()).toHaveLength(3))
  const answerAgain = loseAnswers('ikuti-giat-peserta')
  fireEvent.click(free().at(-1) as HTMLElement)
  await tap('Konfirmasi')
  await screen.findByText('Aktvitas Berhasil Diikuti')
  answerAgain()
  await tap('Tutup')
  expect(follows()).toEqual([aktivitas[2]?.nama])
  // The request was carried out though its answer was lost. The page has to find that out without
  // sending it a second time.
  expect(requests.filter((request) => request.startsWith('POST giat/ikuti'))).toHaveLength(1)
  expect(free()).toEqual([])

  fireEvent.click(await screen.findByText(`${aktivitas[2]?.nama}`))
  await screen.findByText('Detail Aktivitas')
  await screen.findByRole('button', { name: 'Presensi' })
  await tap('Batal ikuti')
  await tap('Konfirmasi')
  await screen.findByText('Aktvitas Batal Diikuti')
  await tap('Tutup')
  expect(follows()).toEqual([])

  // The same person, on another phone.
  if (peserta) aktivitas[2]?.pengikut.add(peserta)
  // The sandbox already has this person in the same activity, while the page still offers to join.
  // That is what was wanted, so it has to end as a success.
  await tap('Ikuti')
  await tap('Konfirmasi')
  await screen.findByText('Aktvitas Berhasil Diikuti')
  await tap('Tutup')
  expect(follows()).toEqual([aktivitas[2]?.nama])

  await tap('Batal ikuti')
  await tap('Konfirmasi')
  await tap('Tutup')
  // This time the other phone has chosen another activity. The page has to notice before it sends
  // anything, which is why the number of requests must stay the same.
  if (peserta) aktivitas[0]?.pengikut.add(peserta)
  const isSent = (request: string) => request.startsWith('POST giat/ikuti')
  const sent = requests.filter(isSent).length
  await tap('Ikuti')
  await tap('Konfirmasi')
  await screen.findByText('Anda sudah mengikuti aktivitas lain')
  expect(requests.filter(isSent)).toHaveLength(sent)
})

it('takes nobody in once a session has ended, also on a page that stays open', async () => {
  const { tomorrow } = await openEvent('budi')
  openApp('/giat-jadwal', acara)
  await openTomorrow()
  await openSheet(tomorrow[0].nama)
  const isFree = ({ ariaDisabled }: Element) => ariaDisabled !== 'true'
  await waitFor(() => expect(screen.queryAllByRole('button', { name: 'Ikuti' }).some(isFree)).toBe(true))
  // Just the date is faked, so the timers that findBy waits with go on running. The event tells
  // the open page that it is visible again, upon which it has to compare the time anew.
  vi.useFakeTimers({ now: Date.now() + 2 * DAY, toFake: ['Date'] })
  fireEvent(document, new Event('visibilitychange'))
  await screen.findByText(/sudah berakhir/)
  expect(screen.getAllByRole('button', { name: 'Ikuti' }).some(isFree)).toBe(false)
  vi.useRealTimers()
})

it('shows the sessions of today, more on demand, and the next morning those of the new day', async () => {
  await openEvent('nasional')
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  openApp('/giat-vantrel-page', 1)
  const cards = () => screen.findAllByRole('button', { name: /Sesi Pagi|Sesi Siang/ })
  expect(await cards()).toHaveLength(5)
  await tap('Lihat Lebih')
  await waitFor(async () => expect(await cards()).toHaveLength(10))
  // Moving the clock fires no timers. Advancing by a minute does, so that the page notices the new
  // day by its own interval. It then falls back from ten cards to the first five.
  vi.setSystemTime(Date.now() + DAY)
  vi.advanceTimersByTime(60_000)
  await waitFor(async () => expect(await cards()).toHaveLength(5))
  screen.getByText(new RegExp(`, ${Number(dayText().slice(8))} `))
  vi.useRealTimers()
})

it('changes to another of many events, also to an old one', async () => {
  const { back, requests } = await openEvent('nasional')
  const events = kegiatan(back.world)
  const [first] = events.rows
  if (!first) throw new Error('missing')
  // The copies are dated from 11 to 20 January 2020, so 'Temu Saka 1' is the oldest and is not in
  // the first part of the list, while 'Temu Saka 10' is. An option name given as text has to match
  // entirely, so the two are not confused.
  for (let count = 1; count <= 10; count++)
    events.add({ ...first, nama: `Temu Saka ${count}`, tanggal_mulai: `2020-01-${10 + count}` })
  openApp('/giat-vantrel-page')
  await tap('Kegiatan', 'combobox')
  await screen.findByRole('option', { name: 'Temu Saka 10' })
  expect(screen.queryByRole('option', { name: 'Temu Saka 1' })).toBeNull()
  await tap('Lihat Selanjutnya')
  await tap('Temu Saka 1', 'option')
  const { id } = events.rows.find(({ nama }) => nama === 'Temu Saka 1') ?? {}
  // A string given to toMatch is looked for literally, so the question mark here is no pattern.
  await waitFor(() => expect(requests.at(-1)).toMatch(`list-giat-level/${id}?`))
})

it.each([undefined, 1])(
  'stays in an event, whatever else is new, until it is deleted (opened with %s)',
  async (arg) => {
    const { back } = await openEvent('nasional')
    const events = kegiatan(back.world)
    const chosen = events.find(1)
    // Makes this the newest event, so that it is also the one shown when the page opens without an
    // id.
    chosen.tanggal_mulai = '2100-01-01'
    openApp('/giat-vantrel-page', arg)
    // The change happens while the page for managing is on top, so the page below has to load
    // again on the way back to show it.
    const manage = async (change: () => void) => {
      await tap('Kelola Giat')
      await screen.findAllByText('Published')
      change()
      await tap('Kembali')
    }
    await manage(() => {
      // The new name proves that the page has loaded again. The added event is newer still, but
      // must not take over until the chosen one is removed.
      chosen.nama = 'Kemah Bersama'
      events.add({ ...chosen, nama: 'Jambore', tanggal_mulai: '2101-01-01' })
    })
    await screen.findByText('Kemah Bersama')
    await manage(() => events.remove(1))
    await screen.findByText('Jambore')
  },
)

it('begins with the newest event each time', async () => {
  const { back } = await openEvent('nasional')
  openApp('/giat-vantrel-page')
  await screen.findByRole('combobox', { name: 'Kegiatan' })
  await tap('Kembali')
  const events = kegiatan(back.world)
  events.add({ ...events.find(1), nama: 'Jambore', tanggal_mulai: '2101-01-01' })
  // Opened anew, the page must take the newest event, unlike on a return from another page, where
  // it keeps its choice.
  Nav.to('/giat-vantrel-page')
  await screen.findByText('Jambore')
})

it('begins the tour of an event when there is something to show', async () => {
  localStorage.setItem('MervosaBox.OpenPopUupGiat', '')
  await openEvent('budi')
  const answer = holdAnswers('get-peserta-by-anggota-id')
  openApp('/giat-vantrel-page', 1)
  await screen.findByText('Perkemahan Akbar Penggalang')
  await import('@/controllers/tutorial/run_tour')
  // The answer about the participant is still held back. The tour module is loaded beforehand, so
  // a tour that starts too early would have its chance within this pause, before there is a
  // schedule to point at.
  await pause(100)
  await answer()
  await tap('Selanjutnya')
  await screen.findByText('Menampilkan jadwal kegiatan yang akan diikuti')
})

it('leads participants to the emergency numbers also when nobody says who they are', async () => {
  await openEvent('budi')
  loseAnswers('get-peserta-by-anggota-id')
  openApp('/giat-vantrel-page', 1)
  // The answers stay lost after this second try as well, so the way to the emergency numbers has
  // to work without knowing the participant.
  await tap('Coba lagi')
  await tap('Bantuan')
  await screen.findAllByRole('button', { name: /^Telepon/ })
})

it('shows organisers what all groups do while nobody tells which there are', async () => {
  await openEvent('nasional')
  // Just the list of the groups fails here. The schedule must not wait for it, and still shows
  // activities of group 2.
  failAt('kelola-nomor-urut')
  openApp('/giat-jadwal', acara)
  await screen.findAllByText('No. 2')
})

it('looks for the same in one group after another', async () => {
  const { requests } = await openEvent('nasional')
  openApp('/giat-ruang-giat', acara)
  await screen.findByText('Nomor Urut 1')
  await fill('Cari', 'Pionering')
  await waitFor(() => expect(requests.at(-1)).toMatch(/nomor_urut_id=101&.*search=Pionering$/))
  await tap(/Nomor Urut 1/)
  await tap(/Nomor Urut 2/, 'menuitem')
  // The group changes from 101 to 102 while the search text has to stay. The $ makes sure that the
  // text ends the request.
  await waitFor(() => expect(requests.at(-1)).toMatch(/nomor_urut_id=102&.*search=Pionering$/))
})

it('says to whom an event has no place, until they have joined', async () => {
  const { world } = (await openEvent('kwarcab')).back
  openApp('/giat-ruang-giat', acara)
  await screen.findByText('Anda belum terdaftar kegiatan')
  const member = world.accountOf('kwarcab')?.member
  // Joins the member directly in the sandbox. Trying again on the same page has to be enough,
  // without opening it anew.
  if (member) kegiatan(world).find(1).anggota.add(member)
  await tap('Coba lagi')
  await screen.findByText(/^Nomor Urut \d/)
})
