// @vitest-environment jsdom
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { GugusType } from '@/constants/type/gugus_type'
import { Controllers } from '@/state/registry'
import { galeri } from '../sandbox/data/galeri'
import { musyawarah } from '../sandbox/data/musyawarah'
import { pengurus } from '../sandbox/data/pengurus'
import { called, fill, openApp, tap } from './app'
import { failAt, loseAnswers, openSandbox, quiet, signInAs } from './sandbox'
import { pickPhoto } from './writing'

// Plays through the screens for boards, meetings, galleries, addresses and structure pictures as a
// user would, finding fields and buttons by their visible labels. Each test first signs in through
// `as`, which opens a sandbox back end, then opens a page with openApp, and checks both what the
// page shows and what the back end's rows or request log hold. Where others must see a result,
// `change` signs in somebody else on the same sandbox. Photo picking is swapped for the module
// that also exports pickPhoto, so a test can hand over a photo itself.
vi.mock('@/platform/picking', () => import('./writing'))

const KWARCAB = { id: '53219', type: GugusType.Kwarcab }
const DOLVEK = { id: '91057', type: GugusType.Dolvek }
const UNIT = { id: '321901002', type: GugusType.Gudep }

const as = (uid: string) => openSandbox({ email: `${uid}@mervosa.test` })
const page = () => window.location.pathname
/**
 * Passes at once for text that was never there, so it proves a removal only if the text was on the
 * page before.
 */
const isGone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull())
/** Somebody else takes the same phone. */
async function change(uid: string) {
  // Unmounts first, so that no page of the former person is still up while the session ends. The
  // sandbox is not opened anew: what was saved before is there for the next person.
  cleanup()
  Controllers.endSession()
  await signInAs(`${uid}@mervosa.test`)
}
/**
 * Several entries on a page can have a menu of this name. `place` counts them from 0 in page
 * order, and -1 takes the last.
 */
async function choose(entry: string, place = 0) {
  const menus = await screen.findAllByRole('button', { name: called('Pilihan lain') })
  fireEvent.click(menus.at(place) as HTMLElement)
  await tap(entry, 'menuitem')
}
/** The back end takes it, but nobody hears so until the second try. */
async function saveTwice(path: string) {
  const hear = loseAnswers(path, undefined, 'POST')
  await tap('Simpan')
  await screen.findByText('Koneksi terputus. Silakan coba lagi')
  // Only after the error is the first try over. Answers restored any sooner could let it succeed,
  // and there would be no second try.
  hear()
  await tap('Simpan')
}
/**
 * Looks once and does not wait, so callers first await something that the page shows when loaded.
 * Otherwise an empty page would pass.
 */
const expectNoEditing = () => {
  for (const name of ['Tambah', 'Ubah', 'Tambah Galeri', 'Pilihan lain'])
    expect(screen.queryByRole('button', { name: called(name) })).toBeNull()
}

it('changes the board of a headquarters as everybody reads it, and links a name to nobody else', async () => {
  const { back } = await as('kwarcab')
  // Reads the rows anew at each call. It gives undefined for a missing row as well as for a row
  // linked to nobody.
  const linked = (jabatan: string) => pengurus(back.world).rows.find((row) => row.jabatan === jabatan)?.anggota?.nama
  openApp('/view-other-management', KWARCAB)
  await tap('Tambah')
  await tap('Simpan')
  expect(await screen.findAllByText('Form tidak boleh kosong')).toHaveLength(3)
  await screen.findByText('Silakan lengkapi form terlebih dahulu')
  await fill('Nomor', '1')
  await fill('Jabatan', 'Ketua Harian')
  // Typing offers members to pick from. The pick links the entry to Tatang Rukmana, and changing
  // the name afterwards makes the form ask whether it is still the same person.
  await fill('Nama', 'tatang')
  await tap(/^Tatang Rukmana/)
  await fill('Nama', 'Drs. Tatang R.')
  await tap('Simpan')
  await screen.findByText('Apakah Drs. Tatang R. orang yang sama dengan Tatang Rukmana?')
  const hear = loseAnswers('susunan-pengurus/id')
  await tap('Ya')
  await screen.findByText('Koneksi terputus. Silakan coba lagi')
  hear()
  // No Ya follows this time: the answer given before the connection broke still counts.
  await tap('Simpan')
  await screen.findByText('Ketua Harian')
  await screen.findByText('Perubahan tersimpan')
  expect(linked('Ketua Harian')).toBe('Tatang Rukmana')

  await choose('Ubah')
  await fill('Nama', 'Tatang Rukmini')
  const recover = failAt('susunan-pengurus/id')
  await tap('Simpan')
  await tap('Tidak')
  await screen.findByText('Terjadi kesalahan. Silakan coba lagi')
  recover()
  // The Tidak above belonged to a save that failed, so it must not have cut the link. With the
  // former name back, the save asks nothing and the link stays.
  await fill('Nama', 'Drs. Tatang R.')
  await tap('Simpan')
  await isGone('Simpan')
  expect(linked('Ketua Harian')).toBe('Tatang Rukmana')

  await choose('Ubah')
  await fill('Nama', 'Tatang Rukmini')
  await tap('Status Aktif', 'switch')
  await tap('Simpan')
  await tap('Tidak')
  // Seeing the new name first shows that the entry is there, so undefined below means that the
  // link is gone and not the row.
  await screen.findByText('Tatang Rukmini')
  expect(linked('Ketua Harian')).toBeUndefined()

  // The entry with number 1 comes first in the list, so place 1 is the menu of Cahyo Nugroho.
  // Answering Tidak has to leave him there for the second round.
  await choose('Hapus', 1)
  await tap('Tidak')
  await choose('Hapus', 1)
  await screen.findByText('Hapus Cahyo Nugroho sebagai Ketua?')
  await tap('Ya')
  await isGone('Cahyo Nugroho')

  await change('budi')
  openApp('/profile-kwarcab', KWARCAB.id)
  await tap('Susunan Andalan')
  await screen.findByText('Tatang Rukmini')
  expect(screen.queryByText('Cahyo Nugroho')).toBeNull()
  expectNoEditing()
})

it('lists the board without its periods, and loads them before it changes one', async () => {
  const { back } = await as('nasional')
  // Without the periods the form cannot tell which one a new entry belongs to, so the first save
  // has to fail instead of storing it without one.
  const answerAgain = loseAnswers('periode-dolvek')
  openApp('/view-other-management', DOLVEK)
  await tap('Tambah')
  await fill('Nomor', '1')
  await fill('Jabatan', 'Ketua Kehormatan')
  await fill('Nama', 'Siti Aminah')
  await tap('Simpan')
  await screen.findByText(/Terjadi kesalahan/)
  // The list below may have said so first.
  await quiet()
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Ketua Kehormatan')
  expect(pengurus(back.world).rows[0]).toMatchObject({ nama: 'Siti Aminah', periode: 3 })
})

it('changes the board of the period that is listed', async () => {
  const { back } = await as('nasional')
  openApp('/view-other-management', DOLVEK)
  await tap('Periode 2023 - 2028')
  await tap('2018 - 2023', 'menuitem')
  // Waits until the button carries the chosen period. A form opened sooner could still belong to
  // the period listed before.
  await screen.findByRole('button', { name: 'Periode 2018 - 2023' })
  await tap('Tambah')
  await fill('Nomor', '1')
  await fill('Jabatan', 'Ketua Kehormatan')
  await fill('Nama', 'Siti Aminah')
  await tap('Simpan')
  await screen.findByText('Ketua Kehormatan')
  expect(pengurus(back.world).rows[0]).toMatchObject({ nama: 'Siti Aminah', periode: 2 })
  await tap('Periode 2018 - 2023')
  await tap('2023 - 2028', 'menuitem')
  // The entry was stored with periode 2, so the list of the other period must not show it.
  await isGone('Ketua Kehormatan')

  await choose('Ubah')
  await fill('Nomor', '9')
  // Colleagues take the whole board out.
  pengurus(back.world).rows.length = 0
  // The form was opened while its entry still existed, so the save is the first to find out.
  await tap('Simpan')
  await screen.findByText('Data ini sudah dihapus')
})

it('plans one meeting at a time, and shows it to everybody', async () => {
  const { back, requests } = await as('kwarcab')
  openApp('/profile-kwarcab', KWARCAB.id)
  await screen.findByText('Muscab')
  const place = 'Gedung Serbaguna Kota Bandung'
  await waitFor(() => expect(screen.getAllByText(place)).toHaveLength(3))
  // No new meeting is offered while one is planned. The check follows the wait for the list, as
  // the button would be missing from an unloaded page too.
  expect(screen.queryByRole('button', { name: called('Tambah') })).toBeNull()
  await choose('Hapus', -1)
  await screen.findByText(`Hapus Muscab di ${place}?`)
  await tap('Ya')

  await tap('Tambah')
  await screen.findByText('Tambah Muscab')
  await fill('Lokasi', 'Balai Desa')
  await tap('Pilih Tanggal', 'combobox')
  await tap('OK')
  const { rows, add, remove } = musyawarah(back.world)
  const last = rows.find((row) => row.place === place) as (typeof rows)[0]
  // Puts a meeting far ahead into the back end while the form is open, as a colleague might. The
  // form has to refuse its own, and keep what was filled in for the tries below.
  const { id } = add({ ...last, date: '2099-01-01' })
  await tap('Simpan')
  await screen.findByText('Muscab berikutnya sudah direncanakan')
  remove(id)
  // Of the new one the list may tell no more than that it is there.
  back.switches.isSparse = true
  await saveTwice('muscab')
  await waitFor(() => expect(page()).toBe('/profile-kwarcab'))
  // The next person looks for the place by name, which a sparse list may leave out.
  back.switches.isSparse = false
  // Simpan was tapped three times, yet the log holds this POST once: neither the refused try nor
  // the repeat after the lost answer may add another. The id 53219 appears in the path without its
  // first digit.
  expect(requests.filter((request) => request === 'POST kabupaten/3219/muscab')).toHaveLength(1)

  await change('budi')
  openApp('/profile-kwarcab', KWARCAB.id)
  await screen.findByText('Balai Desa')
  expectNoEditing()
})

it('adds a photo and a video to the gallery that is shown, and deletes them once that is confirmed', async () => {
  const { back } = await as('kwarcab')
  // New rows come first, so this is the latest addition, or the one before it once that is
  // deleted.
  const newest = () => galeri(back.world).rows[0]
  openApp('/gallery-page', UNIT)
  await screen.findAllByRole('button', { name: /^Kakak pembina/ })
  await tap('Tambah Galeri')
  await tap('Galeri', 'combobox')
  await tap('Foto', 'option')
  await tap('Simpan')
  await screen.findByText('Silahkan pilih kegiatan terlebih dahulu')
  await screen.findByText('Silahkan pilih Foto terlebih dahulu')
  const describe = async (title: string) => {
    await fill('Judul', title)
    await fill('Deskripsi', 'Di tepi sungai')
    await tap('Kegiatan', 'combobox')
    await tap('Pekan Keterampilan Saka', 'option')
  }
  await describe('Makan bersama')
  await pickPhoto()
  await saveTwice('galeri-sekolah')
  await screen.findByRole('button', { name: /^Makan bersama/ })
  expect(newest()).toMatchObject({ jenis: 'Foto', bodyId: Number(UNIT.id), url: expect.stringContaining('unggahan') })

  await tap('Tambah Galeri')
  await tap('Galeri', 'combobox')
  await tap('Video', 'option')
  await describe('Menyeberang')
  await fill('Url Video', 'https://youtu.be/vantrel2000?t=5')
  await tap('Simpan')
  await screen.findByRole('button', { name: /^Menyeberang/ })
  // The gallery turns to the videos by itself, so the first menu below belongs to the new video.
  await screen.findByRole('tab', { name: 'Galeri Video', selected: true })
  await choose('Hapus')
  await screen.findByText('Hapus video "Menyeberang"?')
  await tap('Ya')
  await waitFor(() => expect(newest()?.judul).toBe('Makan bersama'))

  await change('budi')
  openApp('/gallery-page', UNIT)
  await tap(/^Makan bersama/)
  await waitFor(() => expect(page()).toBe('/image-view-tweet'))
  // The tap led away to the picture. The gallery is opened again because its editing buttons are
  // what must be missing.
  openApp('/gallery-page', UNIT)
  await screen.findByRole('button', { name: /^Makan bersama/ })
  expectNoEditing()
})

it('stores no place that nobody has chosen', async () => {
  const { requests } = await as('gudep')
  openApp('/edit-maps-content', UNIT.id)
  await fill('Alamat', 'Jl. Dago No. 12')
  await tap('Simpan')
  await screen.findByText('Form tidak boleh kosong')
  // Joined into one text, the whole log is searched at once. The error awaited above shows that
  // the save had been dealt with by then.
  expect(requests.join()).not.toContain('POST tingkatan')
})

it('keeps an address in its form that the back end has refused', async () => {
  const { back } = await as('kwarcab')
  openApp('/edit-maps-content', KWARCAB.id)
  await fill('Alamat', 'Jl. Dago No. 12')
  // Takes the office away in the back end alone, after the form has opened, so the refusal comes
  // only with the save.
  Object.assign(back.world.accountOf('kwarcab')?.member ?? {}, { isPengurus: false })
  await tap('Simpan')
  await screen.findByText('Anda Tidak Memiliki Akses')
  expect(screen.getByLabelText<HTMLInputElement>('Alamat').value).toBe('Jl. Dago No. 12')
})

// An empty `entries` stands for a plain button without a menu. The key
// "nothing-gudep-struktur-organisasi-byid" matches no permission, so the last row removes none.
it.each([
  { lacks: 'delete', button: 'Ubah', entries: [] },
  { lacks: 'post', button: 'Pilihan lain', entries: ['Hapus'] },
  { lacks: 'nothing', button: 'Pilihan lain', entries: ['Ubah', 'Hapus'] },
])('offers an officer without the key to $lacks a structure only what the back end takes', async (one) => {
  const { back } = await as('gudep')
  for (const role of back.world.accountOf('gudep')?.roles ?? [])
    role.permissions = role.permissions.filter((key) => key !== `${one.lacks}-gudep-struktur-organisasi-byid`)
  // Signs in again, so that the session starts from the permissions as they are now.
  await change('gudep')
  openApp('/profile-gudep', UNIT.id)
  await screen.findByRole('button', { name: 'Lihat gambar struktur' })
  const [button] = await screen.findAllByRole('button', { name: called(one.button) })
  if (!one.entries.length) return
  fireEvent.click(button as HTMLElement)
  await screen.findByRole('menuitem', { name: 'Hapus' })
  expect(screen.getAllByRole('menuitem').map(({ textContent }) => textContent)).toEqual(one.entries)
})
