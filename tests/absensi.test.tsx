// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { UserModel } from '@/models/user_model'
import { isSeTingkatan } from '@/modules/absensi/controllers/scan_absensi_controller'
import { NewAbsensiModel } from '@/modules/absensi/models/new_absensi_model'
import { PesertaAktivitas } from '@/modules/giat_vantrel/controllers/peserta_aktivitas'
import type { GiatPresensiRepository } from '@/modules/giat_vantrel/services/giat_presensi_repository'
import type { PageQuery } from '@/state/list_pages'
import { pause } from '@/utils/utility'
import { absensi } from '../sandbox/absensi'
import { type Aktivitas, acaraAt, type Peserta } from '../sandbox/data/acara'
import { kegiatan, postAbout } from '../sandbox/data/kegiatan'
import type { World } from '../sandbox/world'
import { fill, openApp, tap } from './app'
import { camera } from './camera'
import { failAt, holdAnswers, loseAnswers, openSandboxAs, quiet } from './sandbox'

// Vitest lifts these mocks above the imports, so the pages under test already load with them. No
// sound is played.
vi.mock('@/platform/sound')
// The scanner is replaced by the same module that `camera` comes from, so a test holds up a card
// by calling `camera.read` with its text.
vi.mock('@/components/scanner/scanner_view', () => import('./camera'))

/**
 * The number on a card is the member's id filled up to nine digits: 42 becomes "000000042".
 */
const card = ({ member }: Partial<Peserta> = {}) => `${member?.id}`.padStart(9, '0')
/**
 * Compares the whole text of the first alert. While there is none, `getAllByRole` throws, and
 * `waitFor` tries again.
 */
const hear = (text: string) => waitFor(() => expect(screen.getAllByRole('alert')[0]?.textContent).toBe(text))

/**
 * A function, because the body of a `Response` can be read once: each request needs its own.
 */
const failed = () => new Response('{}', { status: 500 })

/** The assembly of the large event, to which all ten thousand come. */
async function openAssembly(uid = 'nasional') {
  // Takes the first activity of the last entry in `giat`. The result gives both sides: `arg` is
  // what the pages are opened with, while `apel` is the record in the sandbox's back end, which
  // tests read and change behind the page's back.
  const sandbox = await openSandboxAs(uid)
  const { giat, pesertaOf, peserta } = acaraAt(sandbox.back.world, 1)
  const [{ id, sesi, kelompok, aktivitas }] = giat.slice(-1) as [(typeof giat)[0]]
  const [apel] = aktivitas as [Aktivitas]
  const arg = {
    giat: id,
    aktivitas: apel.id,
    sesi: sesi.id,
    noUrut: kelompok.id,
    acara: { id: 1, nama: 'Perkemahan', tingkatan: 'Dolvek', isAdmin: undefined },
  }
  // The signed-in account's own entry among the participants. It may be undefined, which is why
  // callers use `own?.id`.
  const own = pesertaOf(sandbox.back.world.accountOf(uid)?.member)
  return { ...sandbox, apel, arg, peserta, own }
}

beforeEach(() => {
  // Drops the reader that an earlier test has left, so that no card goes to a page that is gone.
  camera.read = () => undefined
})

it('records whom the organisers tick, also those whom only a search shows, and leaves all others', async () => {
  const { apel, arg, peserta, requests } = await openAssembly()
  // Counts the requests for up to 2000 names at a time, those that read the long list, to show
  // further down that saving does not repeat them.
  const readings = () => requests.filter((request) => request.includes('limit=2000')).length
  // Index 9990 lies far beyond the rows drawn at first, so the search has to bring this one to the
  // screen.
  const [first, late] = [peserta[0], peserta[9_990]] as [Peserta, Peserta]
  apel.hadir.add(peserta[5] as Peserta)
  // The page asks again for those on the screen, which has to end somewhere.
  const height = vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(60)
  onTestFinished(() => height.mockRestore())
  openApp('/giat-presensi', arg)
  await screen.findByLabelText('1 dari 10000')
  await tap(first.nama, 'checkbox')
  await fill('Cari', late.nta)
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(1))
  await tap(late.nama, 'checkbox')
  // The ticks reach the back end but its answer does not come back: the page speaks of a lost
  // connection, while `apel.hadir` already holds both names.
  const answerAgain = loseAnswers('presensi-bulk')
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  // A Set keeps the order in which its entries came, so this also shows that nothing was added
  // besides the two ticks.
  expect([...apel.hadir]).toEqual([peserta[5], first, late])
  // The page asks what holds, and finds that nothing is left to save.
  await screen.findByLabelText('3 dari 10000')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Simpan' }).ariaDisabled).toBe('true'))

  // Somebody else ticks and unticks at the same time.
  apel.hadir.add(peserta[1] as Peserta)
  // `first` was ticked on this page and is now unticked elsewhere. If saving sent the whole state
  // of the page and not just the new tick, `first` would come back.
  apel.hadir.delete(first)
  await fill('Cari', '')
  await tap((peserta[2] as Peserta).nama, 'checkbox')
  await quiet()
  const before = readings()
  await tap('Simpan')
  await screen.findByText('Presensi Disimpan')
  await tap('Tutup')
  // The colleague's changes stand: `first` stays away and `peserta[1]` stays in. What this page
  // adds is `peserta[2]`.
  expect([...apel.hadir]).toEqual([peserta[5], late, peserta[1], peserta[2]])
  const ticked = () => screen.getAllByRole('checkbox', { checked: true }).map((box) => box.getAttribute('aria-label'))
  // The boxes follow the back end after saving, including the tick made elsewhere. `late` is
  // present too, but its row is not among those drawn.
  await waitFor(() => expect(ticked()).toEqual([1, 2, 5].map((index) => peserta[index]?.nama)))

  await quiet()
  // The first value guards the second: were the filter to match no request at all, equal counts
  // would prove nothing.
  expect([before > 0, readings()]).toEqual([true, before])
  await tap('Hadir Semua')
  // Changed between the question and the answer to it. The confirmation was given for other
  // numbers, so it has to be refused, and `late` must not be marked.
  apel.hadir.delete(late)
  await tap('Yakin')
  await screen.findByText(/^Data sudah berubah/)
  expect(apel.hadir.has(late)).toBe(false)
  await tap('Hadir Semua')
  await screen.findByText(/berlaku untuk 10000 peserta/)
  // What was saved here counts before the back end has counted it, and so do those who have come since.
  apel.hadir.add(peserta[7] as Peserta)
  // Holds back the answer with the totals, so that 10000 on the screen can come from nothing but
  // what the phone knows by itself. Once it is let go, no box may lose its tick.
  const letGo = holdAnswers('total-absensi-peserta')
  await tap('Yakin')
  await screen.findByLabelText('10000 dari 10000')
  await letGo()
  expect(screen.queryAllByRole('checkbox', { checked: false })).toEqual([])
  expect(apel.hadir.size).toBe(10_000)
})

it('shows who has joined and checked in while the code was shown', async () => {
  const { apel, arg, peserta } = await openAssembly()
  // Nobody has joined at first, so the list is empty when the page opens.
  apel.pengikut.clear()
  openApp('/giat-presensi', arg)
  await screen.findByText('Tidak ada data')
  await tap('Buat QR')
  await screen.findByRole('button', { name: 'Buat QR Baru' })
  const [first] = peserta as [Peserta]
  apel.pengikut.add(first)
  // Joined and checked in at the back end while the page with the code lies on top. Going back has
  // to ask again, or the list would stay empty.
  apel.hadir.add(first)
  await tap('Kembali')
  await screen.findByLabelText('1 dari 1')
  await screen.findByRole('checkbox', { name: first.nama, checked: true })
})

it('finds on the phone whom the back end does not, also when all are asked for anew meanwhile', async () => {
  const rows = [{ id: 1, nama: 'Budi Santoso', nta: '0901', status: false }]
  const waiting: (() => void)[] = []
  const getListPeserta = async ({ limit, keyword }: PageQuery) => {
    // Requests for more than 100 rows, those that read everybody, hang until the test calls their
    // entry in `waiting`. Smaller ones are answered at once.
    if (limit > 100) await new Promise<void>((answer) => waiting.push(answer))
    // `includes` minds capitals: "BUDI" is not found in "Budi Santoso", so the hit has to come
    // from the names on the phone.
    return { rows: rows.filter(({ nama }) => nama.includes(keyword)), counts: { total: rows.length } }
  }
  const peserta = new PesertaAktivitas({ getListPeserta } as GiatPresensiRepository)
  await peserta.list.reload()
  const search = peserta.list.search('BUDI ')
  await pause(0)
  // Marks everybody while the long reading still hangs, so the search has to outlast a list that
  // is asked for anew.
  peserta.tandai(() => true)
  // `for...of` also visits what is pushed while it runs. The pause gives the next request time to
  // join `waiting`, and so it is answered as well.
  for (const answer of waiting) {
    answer()
    await pause(0)
  }
  await search
  expect(peserta.list.rows).toMatchObject([{ id: 1 }])
  // A card may write the name otherwise.
  const scan = () => {
    // No name in `rows` contains "H. Budi Santoso", so it is the id that has to lead to the
    // person.
    const found = peserta.cari(1, 'H. Budi Santoso')
    // Lets the newest long reading go. Where that one was answered before, calling it again does
    // nothing.
    waiting.at(-1)?.()
    return found
  }
  expect(await scan()).toMatchObject({ id: 1 })
  // They have left the activity, which the list does not know yet.
  rows.pop()
  expect(await scan()).toBeUndefined()
})

it('shows everybody where the back end gives fewer at a time than the list asks for', async () => {
  const held = Array.from({ length: 45 }, (_, id) => ({ id, nama: `Peserta ${id}`, nta: '', status: false }))
  // Ignores the limit that it is asked for and gives 12 at a time: 45 names come as pages of 12,
  // 12, 12 and 9.
  const getListPeserta = async ({ page }: PageQuery) => ({
    rows: held.slice((page - 1) * 12, page * 12),
    counts: { total: held.length },
  })
  const { list } = new PesertaAktivitas({ getListPeserta } as GiatPresensiRepository)
  await list.reload()
  // As soon as all of them are on the phone.
  await waitFor(() => expect(list.rows).toHaveLength(30))
  // After the 30 rows shown so far come the other 15. Comparing with `held` would reveal a name
  // that is missing, doubled or out of place.
  await list.loadMore()
  expect(list.rows).toEqual(held)
})

it('leaves ten thousand names where they are when they come ten at a time', async () => {
  const peserta = (id: number) => ({ id, nama: `Peserta ${id}`, nta: '', status: false })
  // With a keyword there is one hit. Without one, each page has ten rows: page 1 gives the ids 10
  // to 19 and page 2 gives 20 to 29, out of a stated total of 10,000.
  const getListPeserta = vi.fn(async ({ page, keyword }: PageQuery) =>
    keyword
      ? { rows: [peserta(9000)], counts: { total: 1 } }
      : { rows: Array.from({ length: 10 }, (_, row) => peserta(page * 10 + row)), counts: { total: 10_000 } },
  )
  const all = new PesertaAktivitas({ getListPeserta } as unknown as GiatPresensiRepository)
  await all.list.reload()
  await all.list.loadMore()
  expect([all.list.rows.length, all.total]).toEqual([20, 10_000])
  await all.list.search('9000')
  // Marking everybody while a search is open must not swap its single hit for the full list.
  all.tandai(() => true)
  await pause(0)
  expect(all.list.rows).toMatchObject([{ id: 9000 }])
  // Reading everybody ten at a time would take 1,000 requests. The bound shows that no such run
  // was started.
  expect(getListPeserta.mock.calls.length).toBeLessThan(6)
})

it('counts the card of whom it belongs to, not of somebody with the same name', async () => {
  const { apel, arg, peserta, back } = await openAssembly()
  // The gaps skip the indexes 3 and 4, so `nameless` is `peserta[5]`.
  const [one, other, present, , , nameless] = peserta as [Peserta, Peserta, Peserta, Peserta, Peserta, Peserta]
  one.nama = other.nama
  nameless.nama = ''
  // Kept before the stub takes its place: a stub that called the global `fetch` would call itself.
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    const isList = url.includes('list-anggota-giat')
    // Turns the first empty name in the list into null. The old answer goes along as the second
    // argument, which carries over its status and headers.
    return isList ? new Response((await answer.text()).replace('"nama":""', '"nama":null'), answer) : answer
  })
  apel.hadir.add(present)
  apel.pengikut.clear()
  // Index 3 is left out: that person has a valid card but does not take part in this activity.
  for (const place of [0, 1, 2, 4, 5]) apel.pengikut.add(peserta[place] as Peserta)
  openApp('/giat-presensi', arg)
  await quiet()
  await tap('Pindai Kartu')
  await screen.findByAltText('Kamera')
  camera.read(card(present))
  await hear('Peserta sudah melakukan absensi')
  camera.read(card(peserta[3]))
  await hear('Peserta tidak ditemukan')
  camera.read('999999999')
  await hear('Peserta tidak ditemukan')
  // Another gate has let them in since.
  apel.hadir.add(peserta[4] as Peserta)
  // The page has read its list before this person was let in, and still has to say that they are
  // already present.
  camera.read(card(peserta[4]))
  await hear('Peserta sudah melakukan absensi')
  // Without a name, it is the `nta` that is read out.
  camera.read(card(nameless))
  await hear(nameless.nta)

  // While the back end fails nobody can be looked up, so the card is noted by its number and has
  // to be kept for later.
  back.switches.failure = 'error'
  camera.read(card(other))
  await hear(`Kartu ${card(other)} dicatat`)
  // The page is opened anew, with another token.
  back.switches.failure = 'none'
  back.expireTokens()
  // The card noted on the page of before is shown here, now matched to its owner. `other` shares a
  // name with `one`, so the `nta` tells which of the two was meant.
  openApp('/giat-scan-presensi', arg)
  await screen.findByText(other.nta)
  // An old card of the same person has another code.
  camera.read(other.nta)
  await hear('Peserta sudah di scan')
  await tap('Selesai')
  await screen.findByText('Presensi Disimpan')
  // `one` is missing from this list, although the name is the same as that of `other`.
  expect([...apel.hadir]).toEqual([present, peserta[4], other, nameless])
})

it('shows everybody the same code, and makes another only when asked', async () => {
  const { apel, arg } = await openAssembly()
  // Looks for a picture whose address contains the code that the back end holds at this moment,
  // not the one from when the test began.
  const isShown = () => expect(document.querySelector(`img[src*="${apel.kode || '-'}"]`)).toBeTruthy()
  openApp('/giat-qr-view', arg)
  await waitFor(() => expect(apel.kode).not.toBe(''))
  await waitFor(isShown)
  const { kode } = apel
  // Opens the page a second time, as another organiser would. It has to show the code that exists,
  // since a new one would void the one being scanned.
  openApp('/giat-qr-view', arg)
  await waitFor(isShown)
  expect(apel.kode).toBe(kode)
  await tap('Buat QR Baru')
  await tap('Ya')
  await waitFor(() => expect(apel.kode).not.toBe(kode))
  await waitFor(isShown)
})

it('keeps the code that a participant has read until the back end has it', async () => {
  const { apel, arg, own } = await openAssembly('budi')
  apel.kode = `GIAT-${apel.id}-abc`
  const presensi = { ...arg, peserta: own?.id ?? 0 }
  openApp('/giat-scan-mandiri', presensi)
  await screen.findByAltText('Kamera')
  // A code that does not belong to this activity is refused, and after closing the message the
  // camera is back for another try.
  camera.read('GIAT-1-abc')
  await screen.findByText('Presensi Gagal')
  await tap('Tutup')
  await screen.findByAltText('Kamera')

  // The back end gets the code, but its answer is lost. The page has to keep the code, because the
  // participant may no longer stand before it.
  const answerAgain = loseAnswers('presensi-peserta')
  camera.read(apel.kode)
  await screen.findByText('Presensi Anda belum terkirim')
  answerAgain()
  openApp('/giat-detail-aktivitas', { acara: arg.acara, giat: arg.giat, aktivitas: arg.aktivitas })
  // Sent again from another page, which shows that what was kept does not hang on the scanner. The
  // repeat ends in success and leaves a single entry.
  await tap('Kirim Presensi')
  await tap('Kirim Lagi')
  await screen.findByText('Presensi Berhasil')
  await waitFor(() => expect(location.pathname).toBe('/giat-detail-aktivitas'))
  expect([...apel.hadir]).toEqual([own])
})

/** One that the headquarters of this account holds. */
function ownEvent(world: World) {
  // More than five participants, because one of the tests below records six of them.
  const event = kegiatan(world).rows.find(
    ({ anggota, penyelenggara }) => penyelenggara === world.accountOf('kwarcab')?.member?.body && anggota.size > 5,
  )
  return { event, feedKey: event && postAbout(world, event)?.key }
}

// `other` is what comes in place of the real answer. Left undefined, the connection breaks;
// `failed` gives a status of 500. In both cases the page cannot know whether the card was
// recorded.
it.each([
  { fault: 'the answer is lost', other: undefined, says: /Koneksi terputus/ },
  { fault: 'the back end fails behind it', other: failed, says: /Terjadi kesalahan/ },
])('checks the participants of an activity in, and nobody else, also when $fault', async ({ other, says }) => {
  const { back, requests } = await openSandboxAs('kwarcab')
  const { world } = back
  const { event, feedKey } = ownEvent(world)
  const [member] = event?.anggota ?? []
  // Somebody from the same world who has not joined this event, so the card is real and still has
  // to be turned away.
  const stranger = world.members.find((one) => !event?.anggota.has(one))
  openApp('/detail-kegiatan', feedKey)
  await tap('Absensi Kegiatan')
  await screen.findByAltText('Kamera')
  await quiet()
  camera.read(card({ member: stranger }))
  await hear('Pengguna belum mengikuti kegiatan')
  camera.read(card({ member }))
  await hear(`Berhasil Scan: ${member?.nama}`)
  // Once for the page, and once more for who may have joined since.
  expect(requests.filter((request) => request.includes('getFormulir'))).toHaveLength(2)
  const answerAgain = loseAnswers('checkinKegiatan', other)
  await tap('Selesai')
  await screen.findByText(says)
  answerAgain()
  await tap('Kembali')
  // The card has outlived both the failure and leaving the scanner. Sending it once more has to
  // end in success.
  await tap('1 kartu belum terkirim')
  await tap('Selesai')
  await screen.findByText('Absen berhasil')
})

it('records all who come to an activity, though a colleague has recorded most of them', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const { event, feedKey } = ownEvent(back.world)
  const members = [...(event?.anggota ?? [])].slice(0, 6)
  // Goes through the whole page once: opens it anew, scans each card, sends them and waits for the
  // closing text. A text given as a string has to match in full.
  const record = async (some: typeof members, text: string) => {
    openApp('/absen-kegiatan', feedKey)
    await screen.findByAltText('Kamera')
    for (const member of some) {
      camera.read(card({ member }))
      await hear(`Berhasil Scan: ${member.nama}`)
    }
    await tap('Selesai')
    await screen.findByText(text)
  }
  await record(members.slice(0, 3), 'Absen berhasil')
  // Three of these four were recorded by the call before. They are counted in the message and do
  // not make it fail.
  await record(members.slice(0, 4), 'Absen berhasil. 3 sudah tercatat sebelumnya')
  const answerAgain = failAt('checkinKegiatan')
  await record(members, 'Terjadi kesalahan, silahkan coba lagi')
  answerAgain()
  // The six cards are still on the page after the failure, so a second tap sends them without
  // another scan.
  await tap('Selesai')
  await screen.findByText('Absen berhasil')
  // Both count as recorded before, which proves that the repeated sending has brought in the last
  // two.
  await record(members.slice(4), 'Absen berhasil. 2 sudah tercatat sebelumnya')
})

it('records the members of a unit with the time of the event, however often it is sent', async () => {
  const { back } = await openSandboxAs('gudep')
  const { world } = back
  const [budi, elsewhere] = ['budi', 'kakak'].map((uid) => world.accountOf(uid)?.member)
  // The number of rows before anything is scanned, to compare with at the end.
  const { length } = absensi(world).rows
  openApp('/member-gudep-page', `${world.accountOf('gudep')?.member?.body.id}`)
  await tap('Presensi')
  await screen.findByAltText('Kamera')
  camera.read(card({ member: elsewhere }))
  await hear('KTA Berbeda Pangkalan')
  camera.read('999999999')
  await hear('Scan gagal, Pengguna tidak terdaftar')
  // A card may also carry a web address that ends in the number. It has to lead to the same
  // member.
  camera.read(`https://mervosa.test/kta/${card({ member: budi })}`)
  await hear('Scan berhasil: Budi Santoso')
  // Moves the moment on by seven hours and reads it as UTC, which gives the clock of western
  // Indonesia: 02:30 UTC becomes "09:30" after the day.
  const now = new Date(Date.now() + 7 * 3_600_000).toISOString().slice(0, 16).replace('T', ' ')
  const answerAgain = loseAnswers('absensi/checkin')
  await tap('Selesai')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  await tap('Kembali')
  await tap('1 kartu belum disimpan')
  await tap('Selesai')
  await screen.findByText('Absen berhasil')
  const [row, ...others] = absensi(world).rows
  // The newest row comes first and the others are as many as before: two sendings have made one
  // row.
  expect(others).toHaveLength(length)
  expect([row?.member, row?.keluar]).toEqual([budi, undefined])
  // Fifteen characters reach as far as the tens of the minutes, "09:3" for 09:34, so a minute that
  // passes during the test seldom matters.
  expect(row?.masuk.slice(0, 15)).toBe(now.slice(0, 15))
})

const jabar = { id: 9, name: 'Jabar' }
// Each row has the leader's level, the leader's other fields, the scanned member and the expected
// answer. Ids count before names: 8 against 7 is refused even where both say "SMP 1". The text "7"
// equals the number 7, and the ids in `hak_edit_ids_sekolah` count as well. Without ids the names
// decide, but a matching `kwarda` and `kwarran` do not suffice where no `kwarcab` is given.
it.each([
  ['pangkalan', { sekolah_id: '7' }, { sekolah: { id: 7, name: 'SMP 1' } }, true],
  ['pangkalan', { sekolah_id: '8', pangkalan: 'SMP 1' }, { sekolah: { id: 7, name: 'SMP 1' } }, false],
  ['pangkalan', { sekolah_id: '8', hak_edit_ids_sekolah: [8, 7] }, { sekolah: { id: 7, name: 'SMP 1' } }, true],
  ['kwarran', { kecamatan_id: '3' }, { kwarran: { id: 3 } }, true],
  ['kwarcab', { kabupaten_sekolah_id: 5 }, { kwarcab: { id: 5 } }, true],
  ['kwarda', { propinsi_id: 2 }, { kwarda: { id: 5 } }, false],
  ['kwarcab', { kwarda: 'Jabar', kwarcab: 'Depok' }, { kwarda: jabar, kwarcab: { id: 5, name: 'Depok' } }, true],
  ['kwarran', { kwarda: 'Jabar', kecamatan_name: 'Beji' }, { kwarda: jabar, kwarran: { id: 5, name: 'Beji' } }, false],
  ['dolvek', {}, {}, true],
  ['saka', {}, {}, false],
])('lets who leads a %s (%j) record %j: %s', (level, user, member, may) => {
  const leader = UserModel.fromJson({ hak_edit_tingkatan: level, ...user })
  expect(isSeTingkatan(leader, NewAbsensiModel.fromJson(member))).toBe(may)
})

it('keeps what was saved where an answer of before comes late', async () => {
  const one = { id: 1, nama: 'Budi', nta: '1', status: false }
  const late: (() => void)[] = []
  let isSlow = false
  const getListPeserta = async () => {
    // Put together before the wait, so a late answer still carries the status of when it was
    // asked. The copy keeps marks made on the list out of `one`.
    const answer = { rows: [{ ...one }], counts: { total: 1 } }
    if (isSlow) await new Promise<void>((done) => late.push(done))
    return answer
  }
  const peserta = new PesertaAktivitas({ getListPeserta } as never)
  await peserta.list.refresh()
  await waitFor(() => expect(peserta.statusOf(1)).toBe(false))
  isSlow = true
  // The order matters: this reading starts first and hangs, then everybody is marked, and then the
  // old answer arrives with `status: false`. It must not undo the mark.
  peserta.segarkan()
  peserta.tandai(() => true)
  late[0]?.()
  await quiet()
  expect(peserta.statusOf(1)).toBe(true)
})
