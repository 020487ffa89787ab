// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { NameIdModel } from '@/models/name_id_model'
import { RiwayatAktivitasController } from '@/modules/menu_vantrel/home_vantrel/controllers/riwayat_aktivitas_controller'
import { FormMultiPangkalanController } from '@/modules/menu_vantrel/multi_pangkalan/controllers/form_multi_pangkalan_controller'
import { FormPenghargaanController } from '@/modules/menu_vantrel/penghargaan/controllers/form_penghargaan_controller'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { DialogUtils } from '@/utils/dialog_utils'
import { kegiatanKursus, multiPangkalan, ofMember, penghargaan, riwayatTugas } from '../sandbox/data/anggota'
import { regionName } from '../sandbox/data/regions'
import { schoolsOf } from '../sandbox/shapes'
import type { Account, Region } from '../sandbox/world'
import { called, choose, fill, openApp, pickDay, tap } from './app'
import { loseAnswers, openSandbox, quiet } from './sandbox'

// Vitest moves this call above the imports, so the controllers get the replaced module as well.
// The setup before each test gives its functions their results.
vi.mock('@/platform/picking')

/**
 * The member id of Budi, by which the tables are searched and which appears in the address of the
 * transcript.
 */
const BUDI = 101
const UNIT = 321901002
/**
 * Ends only when the button for removing the picture is there, so the caller can go on with the
 * picture already in the form.
 */
async function pickPhoto() {
  fireEvent.click(await screen.findByText('Pilih gambar dari galeri Anda'))
  await tap('Galeri')
  await screen.findByRole('button', { name: /^Hapus gambar/ })
}
/** The menu of the first of several records. */
async function chooseFirst(entry: string) {
  const [menu] = await screen.findAllByRole('button', { name: called('Pilihan lain') })
  fireEvent.click(menu as HTMLElement)
  await tap(entry, 'menuitem')
}

// Gives each test a picture without a real gallery. Every shrinking makes a new file with the
// content 'isi', which a later test reads back from the uploads, and the address of a blob is a
// fixed text.
beforeEach(() => {
  URL.createObjectURL = () => 'blob:foto'
  vi.mocked(picking.chooseImages).mockResolvedValue([{ uri: 'x', width: 9, height: 9 }])
  vi.mocked(picking.shrinkImage).mockImplementation(async () => withAddress(new File(['isi'], 'foto.jpg')))
})

it('shows the own card again without a network, and nothing on that of somebody else', async () => {
  const { back, requests } = await openSandbox()
  openApp('/home-vantrel-page', 'budi')
  await screen.findByRole('img', { name: 'Kode QR' })
  await tap('Transkrip')
  await screen.findByText('Dokumen berhasil diunduh')
  expect(requests).toContain('GET transkrip-vantrel/download/101')

  // With the network cut, the card has to come from what the first visit left behind. Opening it
  // before the cut is therefore part of the test.
  back.switches.failure = 'cut'
  openApp('/home-vantrel-page', 'budi')
  await tap('Kartu Tanda Anggota')
  await screen.findByRole('img', { name: 'Kode QR' })
  screen.getByText('Budi Santoso')

  back.switches.failure = 'none'
  openApp('/home-vantrel-page', 'dewasa')
  // Letters m stand where the name would be. The text around them is checked too, so that the real
  // name does not appear beside them.
  const name = await screen.findByText('mmmm mmmmmmmmm')
  expect(name.parentElement?.textContent).not.toContain('Dewi')
  expect(screen.queryByRole('img', { name: 'Kode QR' })).toBeNull()
})

it('keeps all that was typed when the own data cannot be saved, and shows it everywhere once it is', async () => {
  const { back } = await openSandbox()
  // This is the member in the world itself, so the changes below are what the page will load.
  const member = back.world.memberOf(BUDI)
  // Old entries tell their level by its name only.
  if (member) member.schools = schoolsOf(member).map((school) => ({ ...school, tingkatan_id: 0 }))
  // The list calls it by another name, and has another one under this number.
  if (member) Object.assign(member, { agama: { id: 3, name: 'Protestan' }, golDarah: { id: 9, name: 'AB ' } })
  openApp('/new-profile-vantrel-page')
  await tap('Edit')
  await tap('Pendidikan Umum', 'tab')
  await fill('SD', 'SD Negeri 1')
  await tap('Hapus SD')
  // It is a change, too, and what was typed for it is none any more.
  await tap('Kembali')
  // Answering no keeps the form open with its changes, and the test goes on in it. The removed
  // school must count as a change for the question to come at all.
  await tap('Tidak')
  await tap('Data Diri', 'tab')
  await fill('Alamat Lengkap', 'Jl. Merpati 7')
  await tap('Simpan')
  // The stored religion does not match the list, so it has to be chosen again before anything is
  // sent.
  await screen.findAllByText('Agama tidak boleh kosong')
  await choose('Agama', 'Hindu')
  await tap('Sosial Media', 'tab')
  await fill('Instagram', 'https://www.instagram.com/budi.s/?hl=id')
  await tap('Pendidikan Umum', 'tab')
  await tap('Tambah Pendidikan')
  await tap('SMA/SMK', 'menuitem')
  await fill('SMA/SMK', 'SMA Negeri 8')
  // The first attempt fails after everything is filled in. What was typed is checked afterwards
  // and sent again without typing.
  back.switches.failure = 'error'
  await tap('Simpan')
  await tap('Ya')
  await screen.findAllByText('Server sedang bermasalah')
  await tap('Tutup')

  back.switches.failure = 'none'
  expect(screen.getByLabelText<HTMLInputElement>('SMA/SMK').value).toBe('SMA Negeri 8')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Perubahan Biodata berhasil disimpan')
  await screen.findByText('Jl. Merpati 7')
  // After a successful save nothing is unsaved, so leaving the form must not raise the question.
  expect(screen.queryByText('Keluar dari formulir?')).toBeNull()
  screen.getByText('Hindu')
  await tap('Tutup')
  // The window is replaced by a spy that returns null, and the address is read from its last call.
  // The typed address ended in '/?hl=id', and what is opened ends in 'budi.s'.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await tap('Instagram', 'link')
  expect(open.mock.lastCall?.[0]).toBe('https://www.instagram.com/budi.s')
  await tap('Pendidikan Umum', 'tab')
  await screen.findByText('SMA Negeri 8')
  // The levels were set to 0 at the start. Both schools must now have a real one, so saving also
  // fills in what old entries lacked.
  expect(member?.schools?.map(({ tingkatan_id }) => tingkatan_id > 0)).toEqual([true, true])
})

it('adds a course with its proof, sends that again with a change, and asks before it is deleted', async () => {
  const { back } = await openSandbox()
  // A function, because the rows are to be read anew after each step.
  const rows = () => ofMember(kegiatanKursus(back.world).rows, BUDI)
  const before = rows().length
  openApp('/kegiatan-kursus-page')
  await tap('Tambah')
  // Saving the empty form shows that the picture is required before the rest is filled in.
  await tap('Simpan')
  await screen.findByText('Gambar tidak boleh kosong')
  await pickPhoto()
  await choose('Kegiatan / Kursus', 'Jambore Ranting')
  await pickDay('Tanggal Kegiatan', '2023-08-17')
  await tap('Peserta', 'radio')
  await fill('Tempat Kegiatan', 'Pasirluhur')
  back.switches.failure = 'error'
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Terjadi kesalahan, silahkan coba lagi')
  await tap('Tutup')

  back.switches.failure = 'none'
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Data berhasil disimpan')
  await tap('Tutup')
  await screen.findByText('Pasirluhur')
  // One more and not two: the attempt that failed has left no record behind.
  expect(rows()).toHaveLength(before + 1)
  // A new record stands first, and waits for a decision.
  expect(rows()[0]).toMatchObject({ sebagai: 'Peserta', tanggal: '2023-08-17', status: 'Pending' })
  expect(picking.shrinkImage).toHaveBeenCalledWith(expect.anything(), 1500, 80)

  await chooseFirst('Ubah')
  await pickDay('Tanggal Kegiatan', '2023-08-20')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Data berhasil disimpan')
  await tap('Tutup')
  await screen.findByText('20 Agustus 2023')
  // The part after 'unggahan/' is the name of the upload, still encoded for the address. Decoded,
  // it is the key under which the uploads hold the file. The content is still 'isi', though no
  // picture was picked for this change.
  const [, proof] = /unggahan\/(.+)/.exec(rows()[0]?.foto ?? '') ?? []
  const name = decodeURIComponent(proof ?? '')
  expect(await back.uploads.get(name)?.text()).toBe('isi')
  // The list is loaded again.
  await quiet()

  // With the upload gone, an unchanged picture cannot be sent again. The form has to say so and
  // accept a new one, without losing the record.
  back.uploads.delete(name)
  await chooseFirst('Ubah')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText(/^Gambar sudah tidak ada di server/)
  await tap('Tutup')
  await pickPhoto()
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Data berhasil disimpan')
  await tap('Tutup')
  await quiet()

  await chooseFirst('Hapus')
  await tap('Ya')
  // Back at the count from the start, so adding, changing and replacing the picture all concerned
  // one record.
  await waitFor(() => expect(rows()).toHaveLength(before))
  await waitFor(() => expect(screen.queryByText('Pasirluhur')).toBeNull())
})

const item = (id: number, name: string) => NameIdModel.fromJson({ id, name })
/**
 * Fills the form without the page and hands back the saving function alone. It is called later
 * without its controller in front, so saveForm must not need one there. Months count from 0, so 7
 * is August.
 */
function awardForm() {
  const c = Controllers.put(FormPenghargaanController, BUDI)
  const gambar = [withAddress(new File(['isi'], 'foto.jpg'))]
  const penghargaan = item(1, 'Lencana Teladan')
  c.form.fill({ gambar, penghargaan, no_sk: '7', tanggal_terima: new Date(2023, 7, 17) })
  return c.saveForm
}
/**
 * The counterpart for a further unit, with the same kind of result, so both cases can run through
 * one test.
 */
function unitForm() {
  const c = Controllers.put(FormMultiPangkalanController, BUDI)
  c.form.fill({ pangkalan: item(UNIT, 'SMP'), jabatan: item(2, 'Pembina') })
  return c.onSubmitForm
}
// The two tables write their states differently, 'Rejected' and 'rejected', so each case brings
// its own word and the comparison at the end is made in lower case.
it.each([
  ['an award', penghargaan, 'Rejected', awardForm],
  ['a further unit', multiPangkalan, 'rejected', unitForm],
])('asks again for %s that was refused before anybody knew of the request', async (_, table, refused, open) => {
  const { back } = await openSandbox()
  const { rows } = table(back.world)
  // Emptied in place, since the table keeps this very array. Afterwards it holds just what the
  // test sends.
  rows.length = 0
  const send = open()
  // The question is answered at once with an empty note, because no page is open to show it.
  const question = vi.spyOn(DialogUtils, 'showConfirmDialog').mockResolvedValue({ note: '' })
  // The request arrives and is stored, but its answer is lost. The sender therefore believes that
  // it failed, while the row exists. Calling the returned function lets answers through again.
  const hear = loseAnswers('', undefined, 'POST')
  await send()
  hear()
  Object.assign(rows[0] ?? {}, { status: refused })
  // The same data goes out a second time. It must become a new request, and not be taken for the
  // one that has been refused meanwhile.
  send()
  // Sorted, so it does not matter whether new rows are put first or last.
  await waitFor(() => expect(rows.map(({ status }) => status.toLowerCase()).sort()).toEqual(['pending', 'rejected']))
  // Given back, so that later tests meet the real dialog.
  question.mockRestore()
})

it('asks the leaders again once a refused award is corrected', async () => {
  const { back } = await openSandbox()
  const { world } = back
  const [award] = ofMember(penghargaan(world).rows, BUDI)
  // The state is set in the world before the page opens, so the profile loads the award as
  // refused.
  Object.assign(award ?? {}, { status: 'Rejected' })
  openApp('/profile-page')
  await tap('Profil Vantrel', 'tab')
  await tap(award?.ref.name ?? '')
  await tap('Edit')
  await pickDay('Tanggal Diterima', '2023-08-17')
  await tap('Simpan')
  await screen.findByText('Data berhasil disimpan')
  // The same row is checked, not a new one: the correction returns it to waiting and changes its
  // date.
  expect(award).toMatchObject({ status: 'Pending', tanggal: '2023-08-17' })
  // The newest notice of the leader's account must point to this award, with its id as text.
  const [notice] = world.noticesOf(world.accountOf('gudep') as Account)
  expect(notice).toMatchObject({ kind: 'NOTIFICATION_PENGHARGAAN_NEED_APPROVE', key: `${award?.id}` })
})

it('asks for the role in a course only where the record has none', async () => {
  const { back } = await openSandbox()
  const [course] = ofMember(kegiatanKursus(back.world).rows, BUDI)
  const foto = back.keepData('data:image/jpeg;base64,aXNp')
  // The role is taken away and a picture kept, so the missing role is the one thing that stops the
  // first save.
  Object.assign(course ?? {}, { sebagai: null, status: 'Pending', foto })
  openApp('/kegiatan-kursus-page')
  await chooseFirst('Ubah')
  await tap('Simpan')
  await screen.findByText('Sebagai tidak boleh kosong')
  await tap('Peserta', 'radio')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Data berhasil disimpan')
  expect(course?.sebagai).toBe('Peserta')
})

it('keeps all of the history when a new record comes', async () => {
  const { back } = await openSandbox()
  const { riwayat } = Controllers.put(RiwayatAktivitasController, BUDI)
  // Loads at least once, even if nothing more is announced, and then until the last page is in.
  // The result is the descriptions in their order.
  const loadAll = async () => {
    do await riwayat.loadMore()
    while (riwayat.hasMore)
    return riwayat.rows.map(({ desc }) => desc)
  }
  const before = await loadAll()
  const { rows } = penghargaan(back.world)
  const [first] = ofMember(rows, BUDI)
  // The copy gets its own ref, so the new name does not reach the award it was made from. Put in
  // front, it moves each later row down by one, which a list loaded by pages has to bear without
  // leaving out or repeating any.
  if (first) rows.unshift({ ...first, ref: { ...first.ref, name: 'Baru' } })
  await riwayat.refresh()
  // The whole list is compared, so the new line must be first and all the others must follow once,
  // in their old order.
  expect(await loadAll()).toEqual(['Baru diterima', ...before])
})

it('takes an award out of the history, too, when it is deleted', async () => {
  const { back } = await openSandbox()
  const [award] = ofMember(penghargaan(back.world).rows, BUDI)
  const name = award?.ref.name ?? ''
  openApp('/profile-page')
  await tap('Profil Vantrel', 'tab')
  // In the history the name is followed by 'di', while the award itself is found by its name
  // alone. That keeps the two apart, and the history has to be there before the award is deleted.
  await screen.findByText(new RegExp(`^${name} di`))
  await tap(name)
  await tap('Hapus')
  await tap('Ya')
  await screen.findByText('Data berhasil dihapus')
  await waitFor(() => expect(screen.queryByText(new RegExp(`^${name} di`))).toBeNull())
})

it('puts down a task in a unit, and leaves what has been decided as it is', async () => {
  const { back } = await openSandbox({ email: 'dewasa@mervosa.test' })
  // No task is left, so the page must say that it is empty, and the one added later is the first
  // row.
  riwayatTugas(back.world).rows.length = 0
  openApp('/riwayat-tugas-page')
  await screen.findByText('Belum ada Riwayat Tugas')
  await tap('Tambah')
  await pickPhoto()
  await fill('Tugas', 'Melatih regu')
  await pickDay('Tanggal Lantik', '2023-08-17')
  let body = back.world.bodies.dolvek
  // Goes down four levels and takes the first region below the last one each time. The order
  // matters, as each list depends on the choice above it. After the loop, body is the unit itself,
  // which the stored row must hold.
  for (const label of ['Kwarda', 'Kwarcab', 'Kwarran', 'Gugus Depan']) {
    body = back.world.bodies.below(body)[0] as Region
    await choose(label, regionName(body))
  }
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Masa Bakti 17 Agustus 2023')
  const [row] = riwayatTugas(back.world).rows
  expect(row).toMatchObject({ tugas: 'Melatih regu', body })
  await tap('Tutup')

  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await fill('Tugas', 'Melatih barung')
  // The decision falls while the form is open. Saving must then be refused, though the form was
  // opened in good time.
  if (row) row.status = 'Approved'
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Tugas ini sudah diputuskan')
  openApp('/riwayat-tugas-page')
  await quiet()
  await tap('Pilihan lain')
  // A decided task can no longer be changed, so its menu is left with a single entry.
  expect((await screen.findAllByRole('menuitem')).map(({ textContent }) => textContent)).toEqual(['Hapus'])
})

it('asks for a unit that the register does not have, then for one that it has, and withdraws that', async () => {
  const { back } = await openSandbox({ email: 'baru@mervosa.test' })
  const { member } = back.world.accountOf('baru') ?? {}
  // Read anew at each call, and limited to the requests of this member.
  const rows = () => ofMember(multiPangkalan(back.world).rows, member?.id)
  openApp('/profile-page')
  const section = (await screen.findByText('Aktivitas Keanggotaan')).parentElement as HTMLElement
  fireEvent.click(within(section).getByRole('button', { name: called('Tambah') }))
  await tap('Tambah Pangkalan', 'checkbox')
  await tap('Ajukan')
  // Three such messages are expected while the unit is typed in by hand and nothing has been
  // filled in.
  expect(await screen.findAllByText('Pangkalan tidak boleh kosong')).toHaveLength(3)
  // The name is stored in capitals and without the underscore, as 'SMP TUNASMUDA'. In the same way
  // '01.011a' loses its letter and becomes '01.011'.
  await fill('Pangkalan', 'smp tunas_muda')
  await fill('No Putra', '01.011a')
  await fill('No Putri', '012')
  await choose('Sebagai / Jabatan', 'Pelatih')
  await tap('Ajukan')
  await tap('Ya')
  await tap('Tutup')
  await screen.findByText('SMP TUNASMUDA')
  expect(rows()[0]).toMatchObject({ body: { kodePria: '01.011' }, jabatan: { name: 'Pelatih' }, status: 'pending' })

  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  expect((await screen.findByLabelText<HTMLInputElement>('Pangkalan')).value).toBe('SMP TUNASMUDA')
  // The second tick switches from typing a unit to choosing one from the register.
  await tap('Tambah Pangkalan', 'checkbox')
  const unit = back.world.regions.find(({ level }) => level === 'pangkalan')
  await choose('Pangkalan', unit?.name ?? '')
  // An administrator corrects the position meanwhile.
  Object.assign(rows()[0] ?? {}, { jabatan: { id: 0, name: 'PEMBINA SIAGA' } })
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Pengajuan berhasil diubah')
  // The unit is the chosen one, but the position is the one corrected meanwhile. As it was not
  // touched in the form, saving must not put the old one back.
  expect(rows()[0]).toMatchObject({ body: unit, jabatan: { name: 'PEMBINA SIAGA' } })
  await tap('Tutup')
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await fill('Jabatan', 'PELATIH')
  // Approved while the change is being typed, so the save is refused and the form is left by
  // confirming that the change is lost.
  Object.assign(rows()[0] ?? {}, { status: 'approved' })
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Pengajuan ini sudah diputuskan')
  await tap('Kembali')
  await tap('Ya')
  await screen.findByRole('img', { name: 'Disetujui' })
  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  await tap('Ya')
  // An approved request can still be withdrawn, and no row of this member stays behind.
  await waitFor(() => expect(rows()).toEqual([]))
})
