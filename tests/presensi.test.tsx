// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { AddClassController } from '@/modules/presence/controllers/add_class_controller'
import { MemberClassModel } from '@/modules/presence/models/class_model'
import { statusOf } from '@/modules/presence/models/meet_model'
import { Controllers } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import type { RouteArg, RouteName } from '@/utils/route'
import { kelas, type Row, rapat } from '../sandbox/data/kelas'
import { dayText } from '../sandbox/shapes'
import type { Member } from '../sandbox/world'
import { called, fill, openApp, pickDay, tap } from './app'
import { camera } from './camera'
import { pullDown } from './pull_down'
import { failAt, loseAnswers, openSandboxAs, quiet, signInAs } from './sandbox'

/** Where the units of the sandbox are. */
process.env.TZ = 'Asia/Jakarta'
vi.mock('@/platform/sound')
vi.mock('../sandbox/pictures/photos', () => import('./writing'))
// The view with the camera is replaced by one that a test can feed: camera.read takes the text
// that a scanned card would give.
vi.mock('@/components/scanner/scanner_view', () => import('./camera'))
/**
 * Waits for the first alert to carry exactly this text. While there is no alert at all, the query
 * throws and waitFor tries again.
 */
const hear = (text: string) => waitFor(() => expect(screen.getAllByRole('alert')[0]?.textContent).toBe(text))

async function openUnit(uid = 'gudep') {
  const sandbox = await openSandboxAs(uid)
  const { world } = sandbox.back
  // Classes and meetings are functions, so that each call reads the rows as they are then,
  // including those that a test has made meanwhile.
  const classes = () => kelas(world).rows
  const meetings = () => rapat(world).rows
  // The unit is always that of gudep, whoever signs in, and is found by comparing the body objects
  // themselves. This gives tests that sign in as budi the same list.
  const unit = world.members.filter(({ body }) => body === world.accountOf('gudep')?.member?.body)
  return { ...sandbox, world, classes, meetings, unit }
}

async function pickTime(label: string, time: string) {
  await tap(label, 'combobox')
  await fill('Jam', time)
  await tap('OK')
}

beforeEach(() => {
  // Puts back a reader that does nothing, so that no test feeds a card to the view of the one
  // before it.
  camera.read = () => undefined
})

// The columns are the stored status, the day and time of looking, and the wanted status, where 1
// is running, 2 ended and 3 not begun. At 09:44 a meeting from ten is still 3 and at 09:46 it is
// 1; at 12:10 it is still 1 and at 12:11 it is 2. A status set by hand holds on the day itself,
// but not for a meeting moved to a later day.
it.each([
  ['a quarter of an hour before', 3, '2025-04-05', '09:44', 3],
  ['soon before', 3, '2025-04-05', '09:46', 1],
  ['ten minutes after', 1, '2025-04-05', '12:10', 1],
  ['long after', 1, '2025-04-05', '12:11', 2],
  ['ended by hand', 2, '2025-04-05', '11:00', 2],
  ['begun by hand', 1, '2025-04-05', '08:00', 1],
  ['moved to a later day', 2, '2025-04-04', '11:00', 3],
  ['without a status', undefined, '2025-04-05', '11:00', 1],
])('knows the status of a meeting from ten to twelve: %s', (_, status, day, time, wanted) => {
  const at = (hours: string, day = '2025-03-01') => new Date(`${day}T${hours}:00`)
  // The hours deliberately carry another date, 1 March, than the day of the meeting, 5 April.
  // statusOf passes only if it takes the day from tanggal and just the time of day from the other
  // two.
  const meet = { tanggal: at('00:00', '2025-04-05'), waktu_mulai: at('10:00'), waktu_selesai: at('12:00'), status }
  expect(statusOf(meet, at(time, day))).toBe(wanted)
})

/** Lets a change reach the back end, but not its answer. */
function loseAnswerTo(path: string) {
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    // Throws only after the real call has finished, so the change is already stored. Since the
    // path must end the address, requests that merely contain it keep their answers.
    if (init?.method === 'POST' && url.endsWith(path)) throw new Error('cut')
    return answer
  })
  return () => void vi.stubGlobal('fetch', fetch)
}
async function search(name = '') {
  await fill('Cari', name)
  // Pages can lie on top of each other with a search field each, so the last one is used. Enter
  // starts the search, and an empty name brings back the whole list.
  fireEvent.keyDown(screen.getAllByLabelText('Cari').at(-1) as HTMLElement, { key: 'Enter' })
}
/**
 * A class without a list of its own stands for the whole unit. It gives undefined here, not an
 * empty list.
 */
const names = (members: Row['kelas']['anggota']) => members?.map(({ nama }) => nama)

it('makes a class of everybody but one, once, and adds somebody whom a search has found', async () => {
  const { classes, unit } = await openUnit()
  const before = classes().length
  // The cast promises at least four members. The third is to be left out, and the fourth becomes
  // the only one in the class later on.
  const [, , out, last] = unit as [Member, Member, Member, Member]
  openApp('/manage-class-page')
  await tap('Tambah Kelas')
  await tap('Semua', 'checkbox')
  await screen.findByText(`${unit.length}/${unit.length} Anggota`)
  await tap(out.nama, 'checkbox')
  await tap('Simpan')
  await screen.findByText('Nama kelas tidak boleh kosong')
  await fill('Nama Kelas', 'Regu Garuda')
  // The class is stored, but the app does not hear of it. The second press must recognise it, or
  // there would be two more classes than before instead of one.
  const answerAgain = loseAnswerTo('presensi/materi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Kelas disimpan')
  await tap('Tutup')
  expect(classes()).toHaveLength(before + 1)
  const [made] = classes() as [Row['kelas']]
  expect(names(made.anggota)).toEqual(names(unit.filter((member) => member !== out)))

  // Changes the stored class directly, so that the edit page opens with one member ticked.
  made.anggota = [last]
  openApp('/add-class-page', made.id)
  await screen.findByText(`1/${unit.length} Anggota`)
  await search(out.nama)
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(1))
  await tap(out.nama, 'checkbox')
  // A colleague adds somebody, too.
  const [third] = unit as [Member]
  // Happens after the page has loaded its members. Saving has to add just the person ticked here;
  // sending the whole list as the page knows it would throw the colleague's choice out again.
  made.anggota = [last, third]
  const hearAgain = loseAnswers('update-materi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hearAgain()
  await tap('Simpan')
  await screen.findByText('Berhasil Edit Kelas')
  // Sets are compared because the order in which the three were added does not matter.
  expect(new Set(made.anggota)).toEqual(new Set([out, last, third]))
})

it('changes no class of another unit, whoever knows its number', async () => {
  await openUnit('nasional')
  openApp('/add-class-page', 1)
  await screen.findByText('Kelas tidak ditemukan')
})

it('plans a meeting on its own day, past midnight, and keeps its documents when it is changed', async () => {
  const { meetings } = await openUnit()
  openApp('/detail-class-page', 1)
  await tap('Tambah Pertemuan')
  await tap('Tambah')
  await screen.findByText('Pilih Jenis Pertemuan dahulu')
  // Both messages have to appear at one press, so this one is looked up without waiting.
  screen.getByText('Jam selesai tidak boleh kosong')
  await fill('Nama Pertemuan', 'Jaga malam')
  await tap('Offline', 'radio')
  await fill('Ruang Pertemuan', 'Pos ronda')
  await tap('Online', 'radio')
  await tap('Tambah')
  await screen.findByText('Format link tidak benar')
  // The room is not typed again after the switch to Online and back. The stored meeting must still
  // name Pos ronda.
  await tap('Offline', 'radio')
  await fill('Catatan Pertemuan', 'Bawa senter')
  await pickDay('Tanggal', '2031-05-17')
  await pickTime('Jam Mulai', '21:00')
  // The end lies before the beginning on the clock, so it belongs to the next day. The meeting
  // begins on the 17th at 21:00 and ends on the 18th at 01:30, while its own day stays the 17th.
  await pickTime('Jam Selesai', '01:30')
  const answerAgain = loseAnswerTo('presensi/sesi')
  await tap('Tambah')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Tambah')
  await screen.findByText('Pertemuan disimpan')
  await tap('Tutup')
  await screen.findByText(/^Sabtu, 17 Mei 2031 \| 21.00 - 01.30/)
  const made = meetings().filter(({ judul }) => judul === 'Jaga malam')
  // Matching against an array of one also checks the number, so the second press after the lost
  // answer must not have planned the meeting twice.
  expect(made).toMatchObject([{ ruangan: 'Pos ronda', tanggal: '2031-05-17', kelas: { id: 1 } }])
  const [{ id, mulai, selesai }] = made as [Row['rapat']]
  // Months count from zero, so 4 is May.
  expect([mulai, selesai]).toEqual([new Date(2031, 4, 17, 21).getTime(), new Date(2031, 4, 18, 1, 30).getTime()])

  // A different meeting, one with two documents. Only its name is changed, and both documents must
  // survive that.
  const [meet] = meetings().filter(({ lampiran }) => lampiran.length === 2) as [Row['rapat']]
  expect(meet.id).not.toBe(id)
  openApp('/add-meet-page', { kelas: undefined, pertemuan: meet.id })
  await fill('Nama Pertemuan', 'Judul baru')
  await tap('Simpan')
  await screen.findByText('Edit Pertemuan disimpan')
  expect(meet.judul).toBe('Judul baru')
  expect(meet.lampiran).toHaveLength(2)
})

it('lets those in charge end a meeting for good, and leaves its status alone when members look', async () => {
  const { meetings, requests, unit } = await openUnit()
  const [meet] = meetings().filter(({ status }) => status === 1) as [Row['rapat']]
  // By the clock this meeting is running, but the stored status says not begun. Opening the page
  // as an officer has to correct that by itself.
  meet.status = 3
  openApp('/detail-meet-page', meet.id)
  await tap('Akhiri Pertemuan')
  // A colleague still takes the attendance.
  for (const { id } of unit) meet.hadir.set(id, '1')
  await tap('Ya')
  await screen.findByText('Berhasil akhiri pertemuan')
  await screen.findByText('Berakhir')
  openApp('/detail-meet-page', meet.id)
  await screen.findByText('Berakhir')
  expect(screen.queryByRole('button', { name: 'Mulai Pertemuan' })).toBeNull()
  expect(meet.status).toBe(2)
  // One request began the meeting when the page opened, and the other ended it by hand. Looking at
  // it again must not send a third, which would begin it anew.
  expect(requests.filter((asked) => asked.includes('update-status'))).toHaveLength(2)

  Controllers.endSession()
  const member = await openUnit('budi')
  const [same] = member.meetings().filter(({ status }) => status === 1) as [Row['rapat']]
  same.status = 3
  openApp('/detail-meet-page', same.id)
  await screen.findByText('Berlangsung')
  // A member sees the meeting as running because the clock says so, but looking must not write
  // anything: the stored status is still 3.
  expect(same.status).toBe(3)
  expect(screen.queryByRole('button', { name: /^(Presensi|Mulai|Akhiri)/ })).toBeNull()
})

it('begins a meeting that the clock could not begin', async () => {
  const { meetings } = await openUnit()
  const [meet] = meetings().filter(({ status }) => status === 1) as [Row['rapat']]
  meet.status = 3
  // Makes the automatic beginning fail, so the button for doing it by hand is offered. Waiting
  // until all is quiet lets that attempt end before the back end recovers.
  const answerAgain = failAt('update-status')
  openApp('/detail-meet-page', meet.id)
  await screen.findByRole('button', { name: 'Mulai Pertemuan' })
  await quiet()
  answerAgain()
  await tap('Mulai Pertemuan')
  await tap('Ya')
  await screen.findByText('Berhasil mulai pertemuan')
  expect(meet.status).toBe(1)
})

it('deletes a meeting, also where the answer to that was lost', async () => {
  const { meetings } = await openUnit()
  const [{ id }] = meetings() as [Row['rapat']]
  openApp('/detail-meet-page', id)
  const remove = async () => {
    await tap('Pilihan lain')
    await tap('Hapus', 'menuitem')
    await tap('Hapus')
  }
  await screen.findByRole('button', { name: 'Pilihan lain' })
  // The meeting is gone after the first attempt, though the app only sees a broken connection. The
  // second attempt finds nothing left to delete and has to count that as success.
  const answerAgain = loseAnswers(`presensi/sesi/${id}`, undefined, 'DELETE')
  await remove()
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await remove()
  await screen.findByText('Berhasil Hapus Pertemuan')
})

it('records only whom the person has changed, and leaves what others record at the same time', async () => {
  const { meetings, unit } = await openUnit()
  const [meet] = meetings().filter(({ kelas }) => !kelas.anggota) as [Row['rapat']]
  const [first, second, third] = unit as [Member, Member, Member]
  const last = unit.at(-1) as Member
  // The codes follow the menu: 1 is Hadir, 2 Izin, 3 Sakit and 4 Alfa.
  meet.hadir = new Map([[first.id, '1']])
  const set = async ({ nama }: Member, status: string) => {
    // The name of the button also tells the present status, so only its beginning is matched.
    await tap(new RegExp(`^Kehadiran ${nama}`))
    await tap(status, 'menuitem')
  }
  openApp('/list-presence-page', meet.id)
  await set(first, 'Izin')
  await search(last.nama)
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Kehadiran/ })).toHaveLength(1))
  // While a search narrows the list, a button for everybody would be ambiguous, so it must not be
  // offered.
  expect(screen.queryByRole('button', { name: 'Hadir Semua' })).toBeNull()
  await set(last, 'Sakit')
  // A colleague records somebody whom this page has not touched. Saving may send only the first
  // and the last member, and this 4 must remain.
  meet.hadir.set(second.id, '4')
  const answerAgain = loseAnswers('presensi/absensi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // A Map keeps the place of a key whose value changes. The first member stays in front with the
  // new 2, and the last one follows the colleague's entry because it was stored after it.
  expect([...meet.hadir]).toEqual([
    [first.id, '2'],
    [second.id, '4'],
    [last.id, '3'],
  ])
  await search()
  await screen.findByRole('button', { name: called(`Kehadiran ${second.nama}: Alfa`) })

  // The page has already sent its 2 for this person. Once that is stored it must no longer count
  // as a change, or the next saving would overwrite the colleague's 1.
  meet.hadir.set(first.id, '1')
  await search()
  await screen.findByRole('button', { name: called(`Kehadiran ${first.nama}: Hadir`) })
  await set(third, 'Hadir')
  await tap('Simpan')
  await screen.findByText('Berhasil Simpan Presensi')
  expect(meet.hadir.get(first.id)).toBe('1')
  // Who says what the row shows does not know that a colleague has changed it.
  meet.hadir.set(third.id, '3')
  // The row already shows Hadir, so the choice looks like no change. It must be sent all the same,
  // because the back end holds 3 by now.
  await set(third, 'Hadir')
  await tap('Simpan')
  await waitFor(() => expect(meet.hadir.get(third.id)).toBe('1'))
  await quiet()
  await tap('Hadir Semua')
  // Somebody far down the list, whom only the counts show.
  meet.hadir.set((unit.at(-2) as Member).id, '3')
  await tap('Yakin')
  // Marking everybody would silently overwrite the entry that has just changed. The first attempt
  // is therefore refused and leaves the 3 alone; after the new counts have been seen, the second
  // goes through.
  await screen.findByText(/^Data sudah berubah/)
  expect(meet.hadir.get((unit.at(-2) as Member).id)).toBe('3')
  await tap('Hadir Semua')
  await tap('Yakin')
  await waitFor(() => expect([...meet.hadir.values()]).toEqual(unit.map(() => '1')))
})

it('reads the cards of those who come, and keeps them until the back end has them', async () => {
  const { meetings, back, world } = await openUnit()
  const [meet] = meetings().filter(({ kelas }) => kelas.anggota) as [Row['rapat']]
  const [one, ill, here] = meet.kelas.anggota as [Member, Member, Member]
  const stranger = world.accountOf('kwarda')?.member as Member
  // A card holds a link that ends in the number filled up to nine digits, so 42 would become
  // 000000042.
  const card = ({ id }: Member) => `https://mervosa.test/kta/${`${id}`.padStart(9, '0')}`
  meet.hadir = new Map([
    [ill.id, '3'],
    [here.id, '1'],
  ])
  openApp('/scan-member-meet-page', meet.id)
  await screen.findByAltText('Kamera')
  camera.read(card(stranger))
  await hear('Anggota tidak terdaftar di pertemuan ini')
  camera.read(card(here))
  await hear('Anggota sudah melakukan presensi')
  camera.read(card(one))
  await hear(`Presensi Berhasil: ${one.nama} | ${one.nta}`)
  back.switches.failure = 'error'
  // The bare number is accepted as well as the link. With the back end failing, the card can only
  // be noted, and the message names it by its nine digits instead of the person's name.
  camera.read(`${ill.id}`)
  await hear(`Kartu ${`${ill.id}`.padStart(9, '0')} dicatat`)
  back.switches.failure = 'none'

  // Opening the page anew shows that the noted card has outlived the old one. It stays until
  // saving is confirmed, even across an answer that gets lost.
  openApp('/scan-member-meet-page', meet.id)
  await screen.findByText(ill.nta)
  const answerAgain = loseAnswers('presensi/absensi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Berhasil Simpan Presensi')
  // The scan also replaces an earlier entry: who was marked 3 is present now. The others keep
  // their 1.
  expect([ill, here, one].map(({ id }) => meet.hadir.get(id))).toEqual(['1', '1', '1'])
})

it('shows whom the camera has read as present, however far down the list they stand', async () => {
  const { meetings, unit } = await openUnit()
  const [meet] = meetings().filter(({ kelas }) => !kelas.anggota) as [Row['rapat']]
  // The sixteenth member, far enough down that the row does not depend on the top of the list.
  const { id, nama } = unit[15] as Member
  meet.hadir = new Map()
  openApp('/list-presence-page', meet.id)
  // Who comes late has been marked as missing.
  await tap(`Kehadiran ${nama}: belum dipilih`)
  // This choice is not saved before the camera is opened. The later scan has to win over it, or
  // the same press of Simpan would record the person as missing.
  await tap('Alfa', 'menuitem')
  await tap('Pindai KTA')
  await screen.findByAltText('Kamera')
  camera.read(`${id}`)
  await tap('Simpan')
  await screen.findByRole('button', { name: called(`Kehadiran ${nama}: Hadir`) })
})

it('records all others where somebody has left the class meanwhile', async () => {
  const { meetings } = await openUnit()
  const [meet] = meetings().filter(({ kelas }) => kelas.anggota) as [Row['rapat']]
  const [gone, ...others] = meet.kelas.anggota as [Member, Member]
  meet.hadir = new Map()
  openApp('/list-presence-page', meet.id)
  for (const { nama } of [gone, others[0]]) {
    await tap(`Kehadiran ${nama}: belum dipilih`)
    await tap('Sakit', 'menuitem')
  }
  // The first person leaves after both have been marked. One entry that no longer fits must not
  // hold up the other, and nothing may be recorded for who is gone.
  meet.kelas.anggota = others
  await tap('Simpan')
  await screen.findByText('Berhasil Simpan Presensi')
  expect([...meet.hadir]).toEqual([[others[0].id, '3']])
})

it('leaves out who is unticked after everybody was sent, and nobody answered', async () => {
  const { classes, unit } = await openUnit()
  const [out, ...others] = unit as [Member, ...Member[]]
  const [own] = classes().filter(({ anggota }) => anggota) as [Row['kelas']]
  // The class starts with a single member, and out is not among them. That matters below, where
  // out has to be removed although the page never loaded them as a member.
  own.anggota = others.slice(0, 1)
  openApp('/add-class-page', own.id)
  await tap('Semua', 'checkbox')
  const hearAgain = loseAnswers('update-materi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hearAgain()
  // Everybody is stored by now, including out, but the app has not heard so. Compared with what
  // the page first loaded, out is unchanged; only a comparison that reckons with the lost saving
  // removes them.
  await tap(out.nama, 'checkbox')
  await tap('Simpan')
  await screen.findByText('Berhasil Edit Kelas')
  expect(new Set(names(own.anggota))).toEqual(new Set(names(others)))
})

it('takes a class for everybody only where it is', async () => {
  const { world, classes, unit } = await openUnit()
  const [out, ...others] = unit as [Member, ...Member[]]
  const left = world.accountOf('kwarda')?.member as Member
  const [own] = classes().filter(({ anggota }) => anggota) as [Row['kelas']]
  // One member of the unit is missing and somebody from outside is in the class, so it has as many
  // people as the unit. A page that went by the count alone would take it for everybody and add
  // out when the name is saved.
  own.anggota = [...others, left]
  openApp('/add-class-page', own.id)
  await fill('Nama Kelas', 'Regu Baru')
  await tap('Simpan')
  await screen.findByText('Berhasil Edit Kelas')
  expect(own.nama).toBe('Regu Baru')
  expect(own.anggota).not.toContain(out)
  expect(own.anggota).toHaveLength(others.length + 1)

  own.anggota = [...unit]
  openApp('/add-class-page', own.id)
  await fill('Nama Kelas', 'Regu Lama')
  // A colleague takes somebody out meanwhile.
  own.anggota = others
  await tap('Simpan')
  await waitFor(() => expect(own.nama).toBe('Regu Lama'))
  expect(own.anggota).not.toContain(out)
})

it('holds a meeting anew that is put off, also where only half of that has arrived', async () => {
  const { meetings } = await openUnit()
  const [meet] = meetings().filter(({ status }) => status === 1) as [Row['rapat']]
  const edit = async (change: () => Promise<void>) => {
    openApp('/add-meet-page', { kelas: undefined, pertemuan: meet.id })
    await change()
    await tap('Simpan')
  }
  meet.status = 2
  // A new name alone does not put the meeting off, so it stays ended.
  await edit(() => fill('Nama Pertemuan', 'Judul baru'))
  await screen.findByText('Edit Pertemuan disimpan')
  await tap('Tutup')
  expect(meet.status).toBe(2)
  // Changing the day takes two steps, the meeting itself and then its status. The second fails
  // here, and pressing Simpan again has to complete it although the new day is already stored.
  const answerAgain = failAt('update-status')
  await edit(() => pickDay('Tanggal', '2031-05-17'))
  await screen.findByText(/^Gagal Edit Pertemuan/)
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Edit Pertemuan disimpan')
  expect(meet).toMatchObject({ tanggal: '2031-05-17', status: 3 })
})

it('keeps the day of a late meeting on a phone further east', async () => {
  const { meetings } = await openUnit()
  const [meet] = meetings() as [Row['rapat']]
  // The offset is written out, so these moments do not depend on the zone of the test. In
  // Jayapura, two hours ahead, 22:30 on the 17th is 00:30 on the 18th, and saving a new name must
  // not move the meeting there.
  const [mulai, selesai] = ['22:30', '23:30'].map((time) => Date.parse(`2031-05-17T${time}:00+07:00`))
  Object.assign(meet, { tanggal: '2031-05-17', mulai, selesai })
  process.env.TZ = 'Asia/Jayapura'
  openApp('/add-meet-page', { kelas: undefined, pertemuan: meet.id })
  await fill('Nama Pertemuan', 'Judul baru')
  await tap('Simpan')
  await screen.findByText('Edit Pertemuan disimpan')
  process.env.TZ = 'Asia/Jakarta'
  expect(meet).toMatchObject({ judul: 'Judul baru', tanggal: '2031-05-17', mulai, selesai })
})

it('leads back from a meeting to the schedule of its class, which knows what has become of it', async () => {
  const { meetings } = await openUnit()
  // The sheet begins with the latest.
  const meet = meetings().findLast(({ kelas }) => kelas.id === 1) as Row['rapat']
  openApp('/detail-class-page', 1)
  await tap('Lihat Jadwal')
  // A function and not a value, because the sheet closes for the meeting and is opened anew after
  // the deletion. The old element would no longer tell what is shown.
  const sheet = async () => within(await screen.findByRole('dialog'))
  fireEvent.click((await sheet()).getAllByText(/WIB$/)[0] as HTMLElement)
  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  await tap('Hapus')
  await screen.findByText('Berhasil Hapus Pertemuan')
  const day = DateHelper.simpleDate(new Date(meet.mulai))
  await waitFor(async () => expect((await sheet()).queryByText(day)).toBeNull())
})

it.each<[RouteName, unknown]>([
  ['/manage-class-page', undefined],
  ['/add-class-page', 1],
  ['/add-meet-page', { pertemuan: 1 }],
  ['/list-presence-page', 1],
  ['/scan-member-meet-page', 1],
])('does not open %s to members who look after nobody', async (name, arg) => {
  const { requests } = await openUnit('budi')
  openApp(name, arg as RouteArg<typeof name>)
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
  // The refusal must come before anything is asked for, not after the back end has already
  // answered.
  expect(requests.filter((asked) => asked.includes('presensi/'))).toEqual([])
})

it('shows today, the month, and to people without a unit that there is nothing', async () => {
  const { world, meetings, requests } = await openUnit('budi')
  openApp('/presence-page')
  await screen.findByText('Progres Kehadiran')
  const today = meetings().filter(({ tanggal }) => tanggal === dayText(Date.now()))
  await tap(/^Lihat\sLebih$/)
  await waitFor(() => expect(screen.getAllByText(/^Pertemuan (Offline|Online)$/)).toHaveLength(today.length))
  await tap('Lihat Jadwal')
  await tap(new RegExp(`, ${today.length} pertemuan$`))
  // The same title may also stand on the page below, so the last match is taken, the one in the
  // list opened just now.
  fireEvent.click((await screen.findAllByText(`${today[0]?.judul}`)).at(-1) as HTMLElement)
  await screen.findByText('Detail Pertemuan')

  const body = world.accountOf('budi')?.member?.body
  if (!body) throw new Error('Budi has no unit')
  // Without this number budi belongs to no unit. The session has to end and begin again for the
  // app to read the changed account.
  body.sekolahId = null as never
  Controllers.endSession()
  await signInAs('budi@mervosa.test')
  // Empties the shared list in place, so that only the requests of the new visit are checked.
  requests.length = 0
  openApp('/presence-page')
  await screen.findByText('Belum ada pertemuan hari ini')
  expect(requests.filter((asked) => asked.includes('sekolah_id'))).toEqual([])
})

it('asks for the meetings of the month again when the calendar is pulled down', async () => {
  const { requests } = await openUnit('budi')
  const asked = () => requests.filter((request) => request.includes('sesi/list') && request.includes('bulan=')).length
  openApp('/schedule-presence-page')
  // Waiting for the first request matters: the second can only be put down to the pull when the
  // page has finished asking on its own.
  await waitFor(() => expect(asked()).toBe(1))
  pullDown(await screen.findByText('Sen'))
  await waitFor(() => expect(asked()).toBe(2))
})

it('has a late meeting in the month on the day that its hours name, further east', async () => {
  process.env.TZ = 'Asia/Jayapura'
  const { meetings } = await openUnit('budi')
  const [late, last, ...others] = meetings() as [Row['rapat'], Row['rapat'], ...Row['rapat'][]]
  // Takes the other meetings out of every month, so that a day showing one meeting can only mean
  // one of the two placed below.
  for (const meeting of others) meeting.tanggal = ''
  const place = (meeting: Row['rapat'], tanggal: string) => {
    // 23:00 in the zone of the meeting is 01:00 of the next day in Jayapura. A meeting entered for
    // the 10th is therefore looked for on the 11th.
    const mulai = Date.parse(`${tanggal}T23:00:00+07:00`)
    Object.assign(meeting, { tanggal, mulai, selesai: mulai + 3_600_000 })
  }
  const month = dayText(Date.now()).slice(0, 7)
  // Day 0 is the last day of the month before. The text counts months from one and Date from zero,
  // so for 2031-05 this is new Date(2031, 5, 0), the 31st of May.
  const end = new Date(Number(month.slice(0, 4)), Number(month.slice(5)), 0).getDate()
  place(late, `${month}-10`)
  place(last, `${month}-${end}`)
  openApp('/schedule-presence-page')
  await screen.findByRole('button', { name: /, 11 .*1 pertemuan$/ })
  // By the local clock this one falls on the first of the next month, which the calendar does not
  // show. It has to stay on the last day instead of disappearing.
  screen.getByRole('button', { name: new RegExp(`, ${end} .*1 pertemuan$`) })
  process.env.TZ = 'Asia/Jakarta'
})

it('shows who is not in a class, also behind more than a hundred who are', async () => {
  const { world, unit } = await openUnit()
  const [first] = unit as [Member]
  const more = Array.from({ length: 110 }, (_, n) => ({ ...first, id: 90_000 + n, nama: `Anggota ${n}` }))
  // The 110 come first and are all in the class, so the people who are not in it appear only after
  // them.
  world.members.unshift(...more)
  const body = world.accountOf('gudep')?.member?.body.id
  const members = more.map(({ id, nama }) => MemberClassModel.fromJson({ id, nama }))
  const all = more.length + unit.length
  const c = new AddClassController(`${body}`, all, { id: 1, nama: 'Regu', anggota_kelas: members } as never)
  await c.members.reload()
  // Stops at an error, too; otherwise a failed load would be repeated without end. The number of
  // rows then has to be 110 plus the unit, with nobody missing or listed twice.
  while (c.members.hasMore && !c.members.error) await c.members.loadMore()
  expect(c.members.rows).toHaveLength(all)
})
