// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { isPengelola, isPenyelenggara } from '@/modules/giat_vantrel/controllers/hak_kelola'
import { isPengelolaOf } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanModel, rencanaPeserta } from '@/modules/giat_vantrel/models/kegiatan_model'
import type { PickedFile } from '@/platform/files'
import { readBase64, withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { LoadingUtils } from '@/utils/loader'
import { pause } from '@/utils/utility'
import { kegiatan, pengajuanKegiatan, postAbout } from '../sandbox/data/kegiatan'
import type { Post } from '../sandbox/world'
import { called, choose, chooseFirst, fill, openApp, pickDay, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox, openSandboxAs, quiet } from './sandbox'

// Exercises events from reading their records to publishing, changing, joining, reporting on and
// deleting them, mostly through the app against a sandbox back end. File picking and position are
// replaced, so that photos, documents and places are known beforehand. The tests take rows
// straight from the sandbox world, and change them while a page is open to play a colleague.
// Losing, holding or rewriting answers shows that repeated saves do not double anything and that
// stale data does not win. The recorded requests tell what was asked, and in which order.
vi.mock('@/platform/picking')
vi.mock('@/platform/sound')
/**
 * vi.mock is moved above the imports and ordinary constants, so what its factory uses must come
 * from vi.hoisted. The lookup goes through places at each call, which lets a test put in another
 * nameOf.
 */
const places = vi.hoisted(() => ({ nameOf: async () => 'Jalan Asia Afrika Bandung' }))
vi.mock('@/platform/position', () => ({
  currentPosition: async () => ({ latitude: -6.9, longitude: 107.6 }),
  placeName: () => places.nameOf(),
}))

/**
 * Picks count photos through the button named by from, then waits until total can be removed.
 * Total differs from count when some were there before: pickPhotos(1, 'Tambah Foto', 3) adds one
 * to two.
 */
async function pickPhotos(count: number, from = 'Pilih gambar dari galeri Anda', total = count) {
  vi.mocked(picking.chooseImages).mockResolvedValue(Array(count).fill({ uri: 'x', width: 9, height: 9 }))
  fireEvent.click(await screen.findByText(from))
  await tap('Galeri')
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Hapus gambar/ })).toHaveLength(total))
}
async function pickFile() {
  fireEvent.click(await screen.findByText('Pilih dokumen Anda'))
  await screen.findByText('juknis.pdf')
}

beforeEach(() => {
  // One counter serves both addresses and contents, so no two photos of a test are alike and none
  // can be taken for another.
  let count = 0
  URL.createObjectURL = () => `blob:${++count}`
  vi.mocked(picking.shrinkImage).mockImplementation(async () => withAddress(new File([`foto ${++count}`], 'foto.jpg')))
  vi.mocked(picking.chooseFile).mockImplementation(async () => withAddress(new File(['isi'], 'juknis.pdf')))
})

it('reads an event in each of the forms in which the back end writes it', () => {
  const read = (json: object) => KegiatanModel.fromJson({ id: 1, ...json })
  const addresses = {
    'mervosa.id': 'https://mervosa.id',
    'http://a.id': 'http://a.id',
    null: '',
    'HTTPS://a.id': 'HTTPS://a.id',
  }
  for (const [given, held] of Object.entries(addresses)) expect(read({ url_kegiatan: given }).url_kegiatan).toBe(held)
  // A single photo becomes a list of one, and is_publish with the number 1 is read as is_published
  // true.
  expect(read({ foto_kegiatan: 'a.jpg', is_publish: 1 })).toMatchObject({
    foto_kegiatan: ['a.jpg'],
    is_published: true,
  })
  // A total of 0 does not count as a plan, so the text '25' is used, as a number.
  expect(rencanaPeserta(read({ jumlah_peserta: '25', total_peserta: 0 }))).toBe(25)
  // id_golongan wins over id where both are there (5, not 3), id fills in where it is alone, and 0
  // is held where neither is.
  expect(read({ golongan_peserta: [{ id: 3 }, { id_golongan: 5, id: 3 }, {}] }).golongan_peserta).toMatchObject([
    { id_golongan: 3 },
    { id_golongan: 5 },
    { id_golongan: 0 },
  ])
  // Counts are held as text, so 4 becomes '4', and the word 'null' counts as no value.
  expect(read({ aktual_peserta: [{ jumlah_putra: 4, jumlah_putri: 'null' }] }).aktual_peserta[0]).toMatchObject({
    jumlah_putra: '4',
    jumlah_putri: undefined,
  })
})

// The event belongs to unit 12, and so does each user whose row names no other. The pair in may is
// isPengelola, then isPenyelenggara: keeping the data or administering elsewhere is enough for the
// first, but not for the second.
it.each([
  { who: 'an officer of the unit', user: { is_pengurus: 1 }, roles: ['admin gudep'], may: [true, true] },
  { who: 'a member of the unit', user: { is_pengurus: 0 }, roles: [], may: [false, false] },
  { who: 'who keeps its data', user: { is_pengurus: 0 }, roles: ['admin korwil pendataan'], may: [true, false] },
  {
    who: 'an officer of another unit',
    user: { is_pengurus: 1, hak_edit_id_sekolah: '13', sekolah_id: '13' },
    roles: ['admin gudep'],
    may: [false, false],
  },
  {
    who: 'an administrator elsewhere',
    user: { is_admin: true, hak_edit_id_sekolah: '1', sekolah_id: '1' },
    roles: [],
    may: [true, false],
  },
])('lets $who manage an event, and add photos to it: $may', async ({ user, roles, may }) => {
  await openSandbox()
  const c = session()
  // The profile is loaded before it is overwritten, so that a later load does not put the sandbox
  // user back.
  await c.profile.reload()
  // The order matters: user comes last, so its '13' or '1' replaces the '12' given here.
  c.profile.value = { ...(c.user as UserModel), hak_edit_id_sekolah: '12', sekolah_id: '12', ...user }
  c.roleNames = roles
  // The unit is a number here and text in the user, so the two must be matched across types.
  const event = KegiatanModel.fromJson({ id: 1, id_kwartir: 12, sekolah_id: 12 })
  expect([isPengelola(event), isPenyelenggara(event)]).toEqual(may)
})

it('asks for the events of one level, of everybody or the own ones, and looks among them', async () => {
  const { requests } = await openSandbox()
  openApp('/giat-kegiatan')
  await screen.findByText('Lomba Tingkat Regu')
  await tap('Kegiatan Saya', 'tab')
  await tap('Nasional', 'tab')
  // The event of the other level has to go first; otherwise the check could pass on the list as it
  // was before the tab.
  await waitFor(() => expect(screen.queryByText('Pekan Keterampilan Saka')).toBeNull())
  await screen.findByText('Perkemahan Akbar Penggalang')
  await tap('Cari')
  const search = await screen.findByRole('searchbox', { name: 'Cari' })
  // The space at the end is cut off before the search, and the ampersand is encoded as %26, so
  // that it does not begin a new parameter.
  fireEvent.change(search, { target: { value: 'akbar & besar ' } })
  fireEvent.keyDown(search, { key: 'Enter' })
  await screen.findByText('Tidak ada data')
  screen.getByText('Pencarian hanya di Kegiatan Saya, Nasional')
  // The tabs stay in force during the search: Nasional is sent as dolvek, and the own events as
  // is_kegiatan_saya=1.
  expect(requests.filter((request) => request.includes('giat/list-kegiatan')).at(-1)).toBe(
    'GET giat/list-kegiatan?tingkatan=dolvek&page=1&limit=10&search=akbar%20%26%20besar&sort_by_tanggal=desc&is_kegiatan_saya=1',
  )
})

it('lets who manages events delete one that was found', async () => {
  const { back } = await openSandboxAs('nasional')
  const { rows } = kegiatan(back.world)
  const { length } = rows
  openApp('/search-kegiatan')
  await chooseFirst('Hapus')
  await tap('Ya')
  await screen.findByText('Kegiatan berhasil dihapus')
  expect(rows).toHaveLength(length - 1)
})

it('lets others report who has published it', async () => {
  await openSandboxAs('budi')
  openApp('/search-kegiatan')
  await chooseFirst('Laporkan')
  await waitFor(() => expect(location.pathname).toBe('/report'))
})

it('keeps the address of the place that was chosen last, and what was written since', async () => {
  // Each lookup of a place leaves its resolver here, so the test decides when and in which order
  // the names arrive.
  const answers: ((name: string) => void)[] = []
  const { nameOf } = places
  places.nameOf = () => new Promise((answer) => answers.push(answer))
  await openSandboxAs('kwarcab')
  openApp('/giat-form-kelola')
  await tap('Lokasi Kegiatan', 'combobox')
  // Two places are chosen, and both lookups stay open: answers[0] belongs to the first choice,
  // answers[1] to the last.
  for (const count of [1, 2]) {
    await waitFor(() => expect(screen.getAllByText('-6.9, 107.6')).not.toHaveLength(0))
    await tap('Pilih')
    await waitFor(() => expect(answers).toHaveLength(count))
    await tap('Pilih di peta')
  }
  await tap('Kembali')
  answers[1]?.('Jalan Braga')
  await screen.findByDisplayValue('Jalan Braga')
  await fill('Lokasi Kegiatan', 'Jalan Braga 10')
  // The older lookup answers last. Its name must replace neither the later place nor what was
  // typed after it.
  answers[0]?.('Jalan Dago')
  // Gives the late answer a turn to reach the form; without it the check would pass before
  // anything could go wrong.
  await pause(0)
  await screen.findByDisplayValue('Jalan Braga 10')
  // places is shared by the tests of this file, so the usual lookup is put back.
  places.nameOf = nameOf
})

it('publishes an event once, however often its organiser tries, and changes it with all it has', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const { rows } = kegiatan(back.world)
  const before = rows.length
  openApp('/giat-kelola-list')
  await tap('Tambah Kegiatan')
  // Saving the empty form must name what is missing.
  await tap('Buat Kegiatan')
  for (const text of ['Wajib Unggah Foto Kegiatan', 'Uraian Kegiatan tidak boleh kosong', 'Wajib Unggah Dokumen'])
    await screen.findByText(text)

  await pickPhotos(2)
  await fill('Nama Kegiatan', 'Jelajah Kota ')
  await choose('Tingkatan Kegiatan', 'Kwarcab')
  await fill('Deskripsi Kegiatan', 'Dua belas pos')
  await pickDay('Tanggal Mulai', '2030-03-05')
  await pickDay('Tanggal Selesai', '2030-03-06')
  // Moves the start behind the end, from 5 to 9 March while the end is the 6th. The form accepts
  // this while it is being filled in and objects only on saving.
  await pickDay('Tanggal Mulai', '2030-03-09')
  await tap('Peserta Kegiatan', 'combobox')
  await tap('Penggalang', 'option')
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' })
  await choose('Penyelenggara Kegiatan', 'Perkemahan')
  await fill('Rencana Jumlah Peserta', '60')
  await fill('Tipe Budget', 'apbd')
  await tap('Lokasi Kegiatan', 'combobox')
  await waitFor(() => expect(screen.getAllByText('-6.9, 107.6')).not.toHaveLength(0))
  await tap('Pilih')
  await screen.findByDisplayValue('Jalan Asia Afrika Bandung')
  await tap('Individu', 'checkbox')
  await tap('Kolektif', 'checkbox')
  await pickDay('Pendaftaran Dibuka', '2030-01-01')
  // A second mistake in the dates. It is reported once the first is corrected, without another tap
  // on the button.
  await pickDay('Pendaftaran Ditutup', '2029-02-01')
  await tap('Camp Fee/Peserta', 'checkbox')
  await fill('Camp Fee/Peserta', '1500000')
  await pickFile()
  await tap('Buat Kegiatan')
  await screen.findByText('Tanggal Selesai mendahului Tanggal Mulai')
  await pickDay('Tanggal Mulai', '2030-03-05')
  await screen.findByText('Pendaftaran Ditutup mendahului Pendaftaran Dibuka')
  await pickDay('Pendaftaran Ditutup', '2030-02-01')
  // With a start in 2030 the event cannot have taken place, so the form refuses this mark until it
  // is taken back.
  await tap('Kegiatan Sudah Terlaksana', 'checkbox')
  await tap('Buat Kegiatan')
  await screen.findByText('Kegiatan yang sudah terlaksana tidak mulai nanti')
  await tap('Kegiatan Sudah Terlaksana', 'checkbox')

  const answerAgain = loseAnswers('giat/create-kegiatan')
  await tap('Buat Kegiatan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  // The first try was stored without an answer. Changing the name before the second shows that it
  // updates that event instead of adding another.
  await fill('Nama Kegiatan', 'Jelajah Kota Tua')
  await tap('Buat Kegiatan')
  await screen.findByText('Berhasil Membuat Kegiatan')
  expect(rows).toHaveLength(before + 1)
  // Both ways of registering become the one value 'kolektif_individu', the budget is put in
  // capitals, and the bank that nobody filled in is stored as '-'.
  expect(rows[0]).toMatchObject({
    nama: 'Jelajah Kota Tua',
    tanggal_mulai: '2030-03-05',
    type_kegiatan: 'kolektif_individu',
    type_budget: 'APBD',
    camp_fee: 1_500_000,
    nama_bank: '-',
    latitude: '-6.9',
    is_published: true,
  })
  await tap('Tutup')

  await screen.findByText('Jelajah Kota Tua')
  await chooseFirst('Ubah')
  await fill('Rencana Jumlah Peserta', '80')
  // A colleague is changing it, too.
  Object.assign(rows[0] ?? {}, { tanggal_selesai: '2030-03-07' })
  await tap('Edit Kegiatan')
  await screen.findByText('Berhasil Perbarui Kegiatan')
  // Only the number of participants was changed in the form. The colleague's end date must
  // survive, as must the groups and the place.
  expect(rows[0]).toMatchObject({
    total_peserta: 80,
    golongan_ids: [2],
    lokasi: 'Jalan Asia Afrika Bandung',
    tanggal_selesai: '2030-03-07',
  })
  // The edit neither drops nor doubles the photos and the document that were there.
  expect(rows[0]?.foto_kegiatan).toHaveLength(2)
  expect(rows[0]?.lampiran).toHaveLength(1)

  // An old document that is gone holds up no change.
  Object.assign(rows[0] ?? {}, { lampiran: ['/api/files/unggahan/hilang.pdf'] })
  // The form has to be closed before the next one is opened from the list.
  await waitFor(() => expect(location.pathname).toBe('/giat-kelola-list'))
  await chooseFirst('Ubah')
  await fill('Rencana Jumlah Peserta', '90')
  await pickDay('Tanggal Selesai', '2030-03-08')
  // With the new end alone, an event that was moved to an earlier month would last for weeks.
  Object.assign(rows[0] ?? {}, { tanggal_mulai: '2030-02-05', tanggal_selesai: '2030-02-06' })
  await tap('Edit Kegiatan')
  await tap('Ya')
  await screen.findByText('Tanggal kegiatan sudah diubah. Silakan periksa kembali')
  // Nothing of this try was written: the total is still 80, not 90.
  expect(rows[0]).toMatchObject({ total_peserta: 80, tanggal_selesai: '2030-02-06' })
  // The second try is made in knowledge of the new dates. It asks about the lost document again,
  // and saves without it after a yes.
  await tap('Edit Kegiatan')
  await screen.findByText('Simpan tanpa hilang.pdf?')
  await tap('Ya')
  await waitFor(() => expect(rows[0]).toMatchObject({ total_peserta: 90, lampiran: [] }))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Edit Kegiatan' })).toBeNull())
})

it('begins the edit of an older activity with the one day that it names', async () => {
  await openSandboxAs('kwarcab')
  // The record names tanggal_kegiatan alone, with neither start nor end, and the form must still
  // show that day.
  loseAnswers('giat/kegiatan', () => Response.json({ data: { id: 5, tanggal_kegiatan: '2026-11-23' } }))
  openApp('/giat-form-kelola', 5)
  await screen.findByText('23 November 2026')
})

it('saves nothing for who has left while its files were looked at', async () => {
  const { requests } = await openSandboxAs('kwarcab')
  openApp('/giat-kelola-list')
  await chooseFirst('Ubah')
  await fill('Rencana Jumlah Peserta', '81')
  // Holds the save at its look at the files, so that the page can be left in the middle of it.
  const letGo = holdAnswers('files/')
  await tap('Edit Kegiatan')
  LoadingUtils.leave()
  await tap('Kembali')
  await tap('Ya')
  await quiet()
  // Empties the recorded list in place, so that only what follows the release counts.
  requests.length = 0
  await letGo()
  await quiet()
  // The first step of saving is to look at what others have changed.
  expect(requests.join()).not.toContain('giat/kegiatan')
})

it('adds photos and a report to the event that is shown, and keeps what others have added', async () => {
  const { back, requests } = await openSandboxAs('kwarcab')
  const { rows } = kegiatan(back.world)
  const own = rows.filter(({ penyelenggara }) => penyelenggara.level === 'kwarcab')
  // Two events of the same organiser, one with photos and one without. The first is opened and
  // left again, to show that photos then go to the event on the screen and not to the one seen
  // before.
  const [past, coming] = [own.find(({ galeri }) => galeri.length), own.find(({ galeri }) => !galeri.length)]
  if (!past || !coming) throw new Error('missing')
  const photos = past.galeri.length
  openApp('/giat-kelola-list')
  fireEvent.click(await screen.findByText(past.nama))
  await screen.findByText('Detail Kegiatan')
  await tap('Kembali')
  fireEvent.click(await screen.findByText(coming.nama))
  await tap('Unggah Foto')
  await pickPhotos(2, 'Pilih Foto dari galeri Anda')
  const { penyelenggara } = coming
  // Puts an equal copy in place of the organiser for one save, which the sandbox no longer takes
  // for the same one and refuses. Afterwards the original object is put back, so later saves are
  // allowed again.
  const beRefused = async () => {
    coming.penyelenggara = { ...penyelenggara }
    await tap('Simpan')
    await screen.findByText('Anda tidak memiliki akses')
    coming.penyelenggara = penyelenggara
  }
  await beRefused()
  // A colleague's photo arrives before the upload, which must add to it and not replace it.
  coming.galeri = ['/api/files/foto/lain.webp']
  const answerAgain = loseAnswers('giat/upload-galeri-kegiatan')
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  // One more beside the two that are still in the form, hence a total of 3.
  await pickPhotos(1, 'Tambah Foto', 3)
  await beRefused()
  await tap(/^Hapus gambar/)
  await tap('Simpan')
  await screen.findByText('Gambar Disimpan')
  // The colleague's photo and the two that arrived without an answer. The last save uploads
  // nothing more.
  expect(coming.galeri).toHaveLength(3)
  // Two were refused, and one has arrived without an answer.
  expect(requests.filter((request) => request.includes('upload-galeri'))).toHaveLength(3)
  expect(past.galeri).toHaveLength(photos)

  await tap('Unggah Laporan Kegiatan')
  await pickFile()
  // A colleague has handed in a report meanwhile. The first save must stop and leave it alone;
  // only the second, made after the notice, replaces it.
  coming.laporan = '/api/files/laporan rekan.pdf'
  await tap('Simpan')
  await screen.findByText(/^Data sudah berubah/)
  expect(coming.laporan).toContain('rekan')
  await tap('Simpan')
  await screen.findByText('Laporan Disimpan')
  await waitFor(() => expect(screen.queryByText('Unggah Laporan Kegiatan')).toBeNull())
  expect(coming.laporan).not.toContain('rekan')

  // From now on each answer has other addresses for the same photos.
  back.switches.isSparse = true
  await tap('Galeri Kegiatan')
  await tap('Lihat galeri')
  await tap('Hapus Foto')
  // The third is the colleague's photo, since the two uploaded later stand before it. It must be
  // recognised although its address has changed since it was shown.
  await tap('Foto 3', 'checkbox')
  await tap('Hapus 1 Foto')
  await tap('Hapus')
  await screen.findByText('1 Foto Dihapus')
  await waitFor(() => expect(screen.queryByText('Hapus 1 Foto')).toBeNull())
  expect(coming.galeri).toHaveLength(2)
  expect(coming.galeri.join()).not.toContain('lain')
  await tap('Tutup')
  await tap('Lihat galeri')
  // The gallery is opened anew and must still have its second photo.
  await screen.findByRole('button', { name: 'Foto 2' })
})

it('sends a photo that never arrived, also where somebody else has added one since', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const { rows } = kegiatan(back.world)
  const event = rows.find(({ penyelenggara, galeri }) => penyelenggara.level === 'kwarcab' && !galeri.length)
  if (!event) throw new Error('missing')
  openApp('/giat-detail-kegiatan', event.id)
  await tap('Unggah Foto')
  await pickPhotos(1, 'Pilih Foto dari galeri Anda')
  // Kept in order to wrap it here and to put it back below.
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Thrown before the sandbox is reached, so the photo is not stored. With loseAnswers it would
    // be, and only its answer would be missing.
    if (url.includes('upload-galeri')) throw new Error('cut')
    return answer(url, init)
  })
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  vi.stubGlobal('fetch', answer)
  // The gallery has grown by one, which looks as if the upload had arrived. The second try must
  // see that this photo is another one and send its own.
  event.galeri = ['/api/files/foto/lain.webp']
  await tap('Simpan')
  await screen.findByText('Gambar Disimpan')
  expect(event.galeri).toEqual([expect.stringContaining('unggahan'), '/api/files/foto/lain.webp'])
})

it('lets a member take part in what has not begun, answer its questions, and leave it', async () => {
  const { back, requests } = await openSandbox()
  const { rows } = kegiatan(back.world)
  const { member } = back.world.accountOf('budi') ?? {}
  // Any published event in which the member does not take part yet.
  const event = rows.find((one) => one.is_published && member && !one.anggota.has(member))
  const begun = rows.find((one) => one.jumlahPeserta === 10_000)
  if (!event || !begun || !member) throw new Error('missing')
  openApp('/giat-detail-kegiatan', begun.id)
  await screen.findByText('Komentar')
  // A national one tells how it is planned.
  await screen.findByText('Outcomes')
  expect(screen.queryByRole('button', { name: /Ikuti Kegiatan|Berhenti/ })).toBeNull()

  const { tanggal_selesai_daftar } = event
  // Registration now closes at the moment it opens, so it is over while the event itself is still
  // to come.
  event.tanggal_selesai_daftar = event.tanggal_mulai_daftar
  openApp('/giat-detail-kegiatan', event.id)
  await tap('Ikuti Kegiatan')
  await screen.findByText('Pendaftaran sudah ditutup')
  await tap('Tutup')
  Object.assign(event, { tanggal_selesai_daftar })

  openApp('/giat-detail-kegiatan', event.id)
  // Until then it is closed, as it was seen last.
  await quiet()
  await tap('Ikuti Kegiatan')
  await fill('Ukuran Kaus', 'M')
  await fill('Alergi Makanan', 'kacang')
  // The question is added after the form was shown. Saving must look at the questions again and
  // send nothing while one is unanswered.
  event.formulir.push('golongan darah')
  await tap('Ikuti Kegiatan')
  await tap('Ya')
  await screen.findByText('Ada pertanyaan baru. Silakan jawab dulu')
  expect(event.anggota.has(member)).toBe(false)
  await fill('Golongan Darah', 'O')
  await tap('Ikuti Kegiatan')
  // Emptied just before the confirmation, so that the position of the request below is counted
  // from there.
  requests.length = 0
  await tap('Ya')
  await tap('Berhenti Mengikuti')
  // One look at what has changed, and off it goes.
  expect(requests.findIndex((request) => request.includes('kegiatan/ikuti'))).toBe(1)
  // Berhenti Mengikuti has been tapped, but its question is not answered yet, so the member still
  // takes part.
  expect(event.anggota.has(member)).toBe(true)
  // Answers are stored under the question in small letters, though the form shows it capitalised.
  expect(event.jawaban.get('budi')).toMatchObject({ 'alergi makanan': 'kacang', 'golongan darah': 'O' })
  await tap('Ya')
  await screen.findByRole('button', { name: 'Ikuti Kegiatan' })
  expect(event.anggota.has(member)).toBe(false)
  expect(screen.queryByText('Absensi Kegiatan')).toBeNull()

  event.formulir = []
  openApp('/giat-detail-kegiatan', event.id)
  await screen.findByRole('button', { name: 'Ikuti Kegiatan' })
  await quiet()
  // Its organisers move it.
  Object.assign(back.world.posts.find(({ detail }) => detail?.kegiatanId === event.id)?.detail ?? {}, {
    waktu_selesai: '2099-01-01T16:00:00',
  })
  await tap('Ikuti Kegiatan')
  await tap('Ya')
  await screen.findByText(/^Data sudah berubah/)
  expect(event.anggota.has(member)).toBe(false)
  // Whether it was heard, the back end tells where its answer is lost.
  const giveAnswers = loseAnswers('kegiatan/ikuti')
  // The member has now been told of the new time, so this try goes through without a further
  // objection.
  await tap('Ikuti Kegiatan')
  await tap('Ya')
  await screen.findByText('Anda mengikuti kegiatan ini')
  await screen.findByRole('button', { name: 'Berhenti Mengikuti' })
  expect(event.anggota.has(member)).toBe(true)

  giveAnswers()
  // With the post gone there is nothing left to stop following, and the page must say so instead
  // of reporting a failure.
  back.world.remove(postAbout(back.world, event) as Post)
  await tap('Berhenti Mengikuti')
  await tap('Ya')
  await screen.findByText('Kegiatan telah dihapus')
})

it('asks once for all who take part, and changes one of their answers beside those that a colleague has changed', async () => {
  const { back, requests } = await openSandboxAs('kwarcab')
  const event = kegiatan(back.world).rows.find(
    ({ penyelenggara, anggota }) => penyelenggara.level === 'kwarcab' && anggota.size,
  )
  if (!event) throw new Error('missing')
  // The last question has no answer from this participant, and three of the answers belong to no
  // question of the form.
  event.formulir = ['ukuran kaus', 'alergi', 'hari']
  event.jawaban.set('budi', {
    'ukuran kaus': '=1+1',
    telepon: '0812345',
    ibu: '+62 812-345',
    kelas: '7-2',
    alergi: '-',
  })
  openApp('/list-rekap-peserta', postAbout(back.world, event)?.key)
  await screen.findByText(/\d Peserta/)
  // Records the file that is made for the download, so that its text can be read afterwards.
  const made = vi.spyOn(URL, 'createObjectURL')
  await tap('Unduh')
  await screen.findByText('Dokumen berhasil diunduh')
  // What somebody has answered is no formula of the organiser's, and keeps all its digits.
  expect(await readBase64(made.mock.calls[0]?.[0] as unknown as PickedFile).then(atob)).toContain(
    `"Budi Santoso";"budi";"Penggalang";"'=1+1";"=""0812345""";"=""+62 812-345""";"=""7-2""";"-"`,
  )
  // The name is found in capitals, too, and the list must shrink to one person.
  await fill('Cari', 'SANTOSO')
  await tap('Cari')
  await waitFor(() => expect(screen.getAllByRole('button', { name: called('Lihat Detail') })).toHaveLength(1))
  await tap('Lihat Detail')
  await tap('Ubah')
  await fill('Ukuran Kaus', 'besar')
  const asked = () => requests.filter((request) => request.includes('getFormulir')).length
  // List, download, search and detail have all used the same single answer.
  expect(asked()).toBe(1)
  // A list where the type expects text: the save has to carry such a value through unchanged.
  const others = { telepon: '0899999', hari: ['Sabtu', 'Minggu'] as unknown as string }
  event.jawaban.set('budi', { 'ukuran kaus': '=1+1', ...others })
  await tap('SIMPAN')
  await screen.findByText('Besar')
  await screen.findByText('Formulir disimpan')
  // Only the edited answer differs from the colleague's version, and those that the colleague
  // dropped do not come back.
  expect(event.jawaban.get('budi')).toEqual({ 'ukuran kaus': 'besar', ...others })
})

it('keeps the forms of organisers, and what participants have answered, from other members', async () => {
  const { back, requests } = await openSandbox()
  const event = kegiatan(back.world).rows.find(({ penyelenggara }) => penyelenggara.level === 'kwarcab')
  const feedKey = (event && postAbout(back.world, event)?.key) ?? ''
  // Each page with the argument that it takes. The ones about a single participant are opened for
  // somebody else's answers.
  for (const [page, arg] of [
    ['/list-rekap-peserta', feedKey],
    ['/peserta-kegiatan-list', feedKey],
    ['/detail-peserta-kegiatan', { feedKey, userId: 'sari' }],
    ['/ikuti-kegiatan-form', { feedKey, userId: 'sari' }],
    ['/add-kegiatan-formulir', feedKey],
    ['/giat-form-kelola', event?.id],
    ['/realisasi-kegiatan', event?.id ?? 0],
    ['/galeri-kegiatan-page-delete', event?.id ?? 0],
  ] as const) {
    openApp(page, arg)
    await waitFor(() => expect(screen.getAllByText(/tidak mempunyai akses/)).toHaveLength(1))
  }
  // The refusal on the screen is not enough: the answers must not have been fetched either.
  expect(requests.filter((request) => request.includes('getFormulir'))).toEqual([])
  openApp('/absen-kegiatan', feedKey)
  await screen.findByText(/tidak mempunyai akses/)
})

it('does not take an organiser for a stranger while nobody tells who they are', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const event = kegiatan(back.world).rows.find(({ penyelenggara }) => penyelenggara.level === 'kwarcab')
  const feedKey = (event && postAbout(back.world, event)?.key) ?? ''
  const answerAgain = loseAnswers('auth/me')
  // Not knowing must be an error and not false, as false would shut an organiser out for want of a
  // connection.
  await expect(isPengelolaOf(feedKey)).rejects.toThrow('Tidak ada koneksi internet')
  answerAgain()
  expect(await isPengelolaOf(feedKey)).toBe(true)

  // Some records do not name who holds it.
  const { fetch } = globalThis
  // Renames the field in the text of the record, so that it is missing when read. The original
  // answer is passed on as the options, which keeps its status and headers.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    if (!url.includes('giat/kegiatan/')) return answer
    return new Response((await answer.text()).replace('"id_kwartir"', '"x"'), answer)
  })
  openApp('/detail-kegiatan', feedKey)
  await screen.findByRole('button', { name: 'Daftar Peserta' })
})

it('shows how an event went as soon as its organiser has told', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const event = kegiatan(back.world).rows.find(
    ({ penyelenggara, laporan }) => laporan && penyelenggara.level === 'kwarcab',
  )
  if (!event) throw new Error('missing')
  Object.assign(event, { golongan_ids: [2], laporan: '' })
  openApp('/giat-detail-kegiatan', event.id)
  await tap('Realisasi')
  await tap('SIMPAN')
  for (const field of ['Tanggal Pelaksanaan', 'Lokasi Kegiatan', 'Aktual Budget', 'Jumlah Putra', 'Jumlah Putri'])
    await screen.findByText(`${field} tidak boleh kosong`)
  await pickDay('Tanggal Pelaksanaan', '2026-11-22')
  await fill('Lokasi Kegiatan', 'Balai')
  await fill('Aktual Budget', 'apbd')
  await fill('Putra', '12')
  // A count of 0 is an answer, unlike a field left empty, and must not be refused.
  await fill('Putri', '0')
  await pickFile()
  const hear = loseAnswers('giat/realisasi-kegiatan')
  await tap('SIMPAN')
  await screen.findByText(/Koneksi terputus/)
  hear()
  // The first save was stored without an answer. The one entry in laporan_kegiatan below shows
  // that the repeat did not add the document again.
  await tap('SIMPAN')
  await screen.findByText('Realisasi Disimpan')
  await tap('Aktual Jumlah Peserta')
  await screen.findByText(/12/)
  expect(event).toMatchObject({ aktual_budget: 'APBD', laporan_kegiatan: { length: 1 } })
})

it('lets organisers add a map once where the back end keeps maps', async () => {
  const { back } = await openSandboxAs('nasional')
  // Who they are may be known later than the maps.
  const knowThem = holdAnswers('auth/me')
  openApp('/giat-peta', 1)
  await screen.findByText('Belum ada data')
  knowThem()
  await tap('Tambah Peta')
  await pickFile()
  const answerAgain = loseAnswers('upload-peta')
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Peta Disimpan')
  // Two saves, of which the first lost its answer, leave one map.
  expect(kegiatan(back.world).find(1).peta).toHaveLength(1)
  await tap('Tutup')

  // A 404 means that this back end has no place for maps. The page then looks empty as before, but
  // must offer no way to add one.
  loseAnswers('peta-kegiatan', () => new Response('{}', { status: 404 }))
  openApp('/giat-peta', 1)
  await screen.findByText('Belum ada data')
  await quiet()
  expect(screen.queryByRole('button', { name: /^Tambah Peta/ })).toBeNull()
})

it('shows an activity that stands in its post alone, with the hours of its place', async () => {
  const { back } = await openSandboxAs('menunggu')
  const [{ post } = { post: undefined }] = pengajuanKegiatan(back.world).rows
  // Puts the post into the feed without an event of its own, so the page has only the post to read
  // from.
  if (post) back.world.posts.unshift(post)
  openApp('/detail-kegiatan', post?.key)
  await screen.findByText('Bersih Sungai Bersama')
  screen.getByText(/08:00 sd 15:00/)
  await tap('Pilihan lain')
  // Somebody else's activity leaves a single choice in the menu.
  expect(within(await screen.findByRole('menu')).getAllByRole('menuitem')).toHaveLength(1)
})

it('knows the post of a published event whose record names none, and lets its author take it back', async () => {
  const { back } = await openSandbox()
  const { member } = back.world.accountOf('budi') ?? {}
  const event = kegiatan(back.world).rows.find((one) => one.is_published && member && !one.anggota.has(member))
  const post = event && postAbout(back.world, event)
  // Makes the member the author of the post while still not taking part in the event.
  if (post) post.author = back.world.accountOf('budi') ?? post.author
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    if (!url.includes('giat/kegiatan/')) return answer
    const text = await answer.text()
    // The record now names no post and claims to be unpublished. The page was opened from the
    // post, which proves the opposite, so it must offer to join and not say 'Draft'.
    return new Response(
      text.replace('"feed_key"', '"x"').replace('"is_published":true', '"is_published":false'),
      answer,
    )
  })
  openApp('/detail-kegiatan', post?.key)
  await screen.findByRole('button', { name: 'Ikuti Kegiatan' })
  expect(screen.queryByText('Draft')).toBeNull()
  await chooseFirst('Hapus')
  await tap('Ya')
  // toContain compares the object itself, so it is this very post that has to be gone.
  await waitFor(() => expect(back.world.posts).not.toContain(post))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Ikuti Kegiatan' })).toBeNull())
})

it('deletes an event of which only the list has told', async () => {
  const { back } = await openSandboxAs('nasional')
  const { rows } = kegiatan(back.world)
  const event = rows.find(({ penyelenggara }) => penyelenggara.level === 'kwarcab')
  openApp('/giat-kegiatan')
  await screen.findByText(event?.nama ?? '')
  // Holds back the full record, so the detail page has only what the list gave it.
  const letGo = holdAnswers(`giat/kegiatan/${event?.id}`)
  fireEvent.click(screen.getByText(event?.nama ?? ''))
  await screen.findByText('Detail Kegiatan')
  await chooseFirst('Hapus')
  await tap('Ya')
  // Let go only after the confirmation: the choice to delete must be there before the record is.
  letGo()
  await screen.findByText('Kegiatan berhasil dihapus')
  expect(rows).not.toContain(event)
})

it('deletes an event with its post, after a question', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const { rows } = kegiatan(back.world)
  const event = rows.find(({ penyelenggara }) => penyelenggara.level === 'kwarcab')
  openApp('/giat-detail-kegiatan', event?.id)
  await chooseFirst('Hapus')
  await tap('Ya')
  await screen.findByText('Kegiatan berhasil dihapus')
  expect(rows).not.toContain(event)
  // The page of the deleted event must close by itself.
  await waitFor(() => expect(screen.queryByText('Detail Kegiatan')).toBeNull())
})
