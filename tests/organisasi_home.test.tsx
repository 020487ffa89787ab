// @vitest-environment jsdom
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { GugusType } from '@/constants/type/gugus_type'
import { AndalanController } from '@/modules/profile_tingkatan/controllers/andalan_controller'
import { figures } from '@/modules/profile_tingkatan/controllers/figures'
import { HeaderModel } from '@/modules/profile_tingkatan/models/header_model'
import { AndalanRepository } from '@/modules/profile_tingkatan/services/andalan_repository'
import { ProfileTingkatanRepository } from '@/modules/profile_tingkatan/services/profile_tingkatan_repository'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { pengurus } from '../sandbox/data/pengurus'
import { profilOf } from '../sandbox/data/profil'
import { called, fill, openApp, tap } from './app'
import { loseAnswers, openSandbox, quiet, signInAs } from './sandbox'

vi.mock('@/platform/picking')

/** A unit, its officer and another one. */
const UNIT = '321901002'
/**
 * Next to the unit above and just as readable, but outside the rights of its officer.
 */
const OTHER_UNIT = '321901003'

const as = (uid: string) => openSandbox({ email: `${uid}@mervosa.test` })
const page = () => window.location.pathname
/** Somebody else takes the same phone. */
async function change(uid: string) {
  // The pages are taken down before the session ends, so none of them is drawn without its user.
  // The sandbox is not opened anew: what the first person has changed must still be there for the
  // next.
  cleanup()
  Controllers.endSession()
  await signInAs(`${uid}@mervosa.test`)
}
/**
 * The place is counted from 0, and negative places count from the end: -1 is the last menu on the
 * page. Since at() needs the menu to exist already, a test has to wait for its rows before it
 * picks one by place.
 */
async function choose(entry: string, place = 0) {
  const menus = await screen.findAllByRole('button', { name: called('Pilihan lain') })
  fireEvent.click(menus.at(place) as HTMLElement)
  await tap(entry, 'menuitem')
}

// Each row is a type, a header, the name of the kwartir and the expected groups of label and
// value. A Dolvek has no figures even if a number of members is sent. A missing number of active
// members becomes '0', a missing status stays undefined and other missing texts are empty. Names
// in capitals are written as 'Kwarda Jawa Barat'. For a Saka the first label follows from its
// tingkatan, and the name comes from the third entry.
it.each<[GugusType, object, string, unknown]>([
  [GugusType.Dolvek, { jumlah_anggota_aktif: 9 }, '', []],
  [
    GugusType.Kwarcab,
    { jumlah_kwarran: 12, kode_kwarcab: '3204', kwarda: 'KWARDA JAWA BARAT' },
    '',
    [
      [
        ['Anggota Aktif', '0'],
        ['Total Kwarran', 12],
        ['Kode Kwarcab', '3204'],
      ],
      [['Kwarda', 'Kwarda Jawa Barat']],
    ],
  ],
  [
    GugusType.Gudep,
    {},
    '',
    [
      [
        ['Anggota Aktif', '0'],
        ['Status', undefined],
        ['Kode Gudep', ''],
      ],
      [
        ['Kwarda', ''],
        ['Kwarcab', ''],
        ['Kwarran', ''],
      ],
    ],
  ],
  [
    GugusType.Saka,
    { tingkatan: 'KWARCAB', basis: 'SAKA', kode: 'SK-1' },
    'KOTA BANDUNG',
    [
      [
        ['Kwarcab', 'Kota Bandung'],
        ['Anggota Aktif', '0'],
        ['Kode Saka', 'SK-1'],
      ],
    ],
  ],
])('tells what matters about a %s', (type, header, kwartirName, rows) => {
  expect(figures[type](HeaderModel.fromJson(header), kwartirName)).toEqual(rows)
})

it('leads a stranger from the home of a unit to its profile, where nothing can be changed', async () => {
  const { requests } = await as('budi')
  openApp('/page-gudep', UNIT)
  await screen.findByText('SMP MENTARI PAGI COBLONG')
  // More than one article must be there before the tab is changed, so that the home has really
  // loaded.
  await waitFor(() => expect(screen.getAllByRole('article').length).toBeGreaterThan(1))
  await tap('Berita', 'tab')
  await screen.findByRole('searchbox')
  // The newest request has to name the unit as its area; otherwise the tab would show news from
  // everywhere.
  await waitFor(() => expect(requests.at(-1)).toContain(`v2/article?area=${UNIT}&search=&page=1`))

  await tap('Menu')
  expect(screen.queryByText('Kelola Berita')).toBeNull()
  await tap('Profil Kwartir')
  await screen.findByText('Lapangan Upacara')
  await screen.findByText('Belum ada alamat')
  // None of the buttons that change something may be there. The names are those of the officer's
  // page, so a renamed button would have to be changed here too.
  for (const name of ['Tambah', 'Edit', 'Pilihan lain'])
    expect(screen.queryByRole('button', { name: called(name) })).toBeNull()
  // Hiding the buttons is not enough: the form must refuse as well when it is opened by its path.
  openApp('/edit-gudep-facility', { idSekolah: UNIT, oldData: undefined })
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
})

it('shows the headquarters to people without an account, and asks for no session of theirs', async () => {
  const { requests } = await openSandbox({ email: '' })
  openApp('/page-nasional')
  await screen.findByText('DOLVEK NASIONAL')
  openApp('/kwarda-pangkalan-list')
  await screen.findByText('KWARDA JAWA BARAT')
  // A call that needs an account has to fail. The check below then shows that even this failure
  // did not lead to an attempt to renew a session.
  await expect(new ProfileTingkatanRepository().getListPeriode()).rejects.toThrow()
  expect(requests.join()).not.toContain('refresh-token')
})

it('leads from the national headquarters to an organisation of a commission, and to the decree of a unit', async () => {
  await as('budi')
  openApp('/profile-dolvek', '91057')
  await tap('Organisasi')
  await tap('Komisi Kesehatan')
  await tap('Dewan Kerja Kesehatan')
  await waitFor(() => expect(page()).toBe('/page-organisasi'))
  openApp('/profile-saka-sako', '960001')
  await screen.findByText('SK_SK-001.pdf')
  // A unit without a decree shows a sentence in its place and not an error or an empty page.
  openApp('/profile-saka-sako', '969999')
  await screen.findByText('Belum ada SK Pengurus')
})

it('shows everybody the facilities that the officer of a unit has changed', async () => {
  await as('gudep')
  openApp('/profile-gudep', UNIT)
  await screen.findByText('Aula')
  await tap('Tambah')
  await screen.findByText('Tambah Prasarana')
  await fill('Jenis Sarana Prasarana', 'Tenda Regu')
  // Only the number is kept from what was typed: '12 buah' is shown as 12.
  await fill('Jumlah', '12 buah')
  await tap('Simpan')
  await screen.findByText('Jumlah : 12')
  await screen.findByText('Perubahan tersimpan')

  // The new facility stands last, so its menu is the last one on the page.
  await choose('Ubah', -1)
  await fill('Jumlah', '8')
  await tap('Simpan')
  await screen.findByText('Jumlah : 8')

  // The one before it is Lapangan Upacara, as the question on the next line confirms. If the order
  // of the menus changes, this place has to change with it.
  await choose('Hapus', -2)
  await screen.findByText('Hapus Lapangan Upacara?')
  // Saying no must keep the facility, and only the second round deletes it.
  await tap('Tidak')
  await screen.findByText('Lapangan Upacara')
  await choose('Hapus', -2)
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Lapangan Upacara')).toBeNull())

  // Somebody without rights sees the same state, so the changes were stored and not just kept on
  // the officer's screen.
  await change('budi')
  openApp('/profile-gudep', UNIT)
  await screen.findByText('Tenda Regu')
  expect(screen.queryByText('Lapangan Upacara')).toBeNull()
})

it('changes the school of a unit, and never from a form that could not be filled', async () => {
  const { back } = await as('gudep')
  // Answers to this request are lost until the returned function is called. The page then can't
  // learn who is asking and has to say so.
  const hear = loseAnswers('auth/me')
  openApp('/edit-gudep-profile', UNIT)
  await screen.findByText('Tidak ada koneksi internet, silahkan coba lagi')
  hear()
  back.switches.failure = 'error'
  openApp('/edit-gudep-profile', UNIT)
  await screen.findAllByText('Server sedang bermasalah')
  // Without the old values there must be no way to save, or an empty form could overwrite the
  // school.
  expect(screen.queryByRole('button', { name: 'Simpan' })).toBeNull()

  back.switches.failure = 'none'
  openApp('/profile-gudep-data', UNIT)
  await screen.findByText('17 Juli 1985')
  await tap('Edit')
  // A required field that has been emptied stops the saving, and the same form can be completed
  // afterwards.
  await fill('Kepala Sekolah', '')
  await tap('Simpan')
  await screen.findByText('Form tidak boleh kosong')
  await fill('Kepala Sekolah', 'Ratna Dewi')
  await tap('Kosongkan Kurikulum')
  await tap('Status Kepemilikan', 'combobox')
  await tap('Swasta', 'option')
  await tap('Simpan')
  await waitFor(() => expect(page()).toBe('/profile-gudep-data'))
  await screen.findByText('Ratna Dewi')
  await screen.findByText('Perubahan tersimpan')
  await screen.findByText('02 Januari 1986')
  // An optional field that was cleared is stored as '-' and not left out. Read through the
  // repository, since this is about the stored value and not about how a page shows it.
  expect((await new ProfileTingkatanRepository().getProfileOther(UNIT)).sekolah_kurikulum).toBe('-')
  openApp('/profile-gudep', UNIT)
  await screen.findByText('Swasta')

  // Whoever does not know a day can save the rest.
  delete profilOf(back.world, UNIT).sekolah.tanggal_sk_pendirian
  openApp('/profile-gudep-data', UNIT)
  await tap('Edit')
  await fill('Kepala Sekolah', 'Sri Wahyuni')
  await tap('Simpan')
  await waitFor(() => expect(page()).toBe('/profile-gudep-data'))
  await screen.findByText('Sri Wahyuni')
  // The day that was missing is saved as '-', so its absence did not hold back the new name.
  expect(profilOf(back.world, UNIT).sekolah.tanggal_sk_pendirian).toBe('-')

  // Two that were lost are asked for.
  const lost = '00-00-0000'
  // Both days are present but can't be read as days. Unlike a missing one, each has to be entered
  // again, which gives two messages below.
  Object.assign(profilOf(back.world, UNIT).sekolah, { tanggal_sk_pendirian: lost, tanggal_sk_ijin_operasional: lost })
  openApp('/profile-gudep-data', UNIT)
  await tap('Edit')
  await tap('Simpan')
  expect(await screen.findAllByText('Form tidak boleh kosong')).toHaveLength(2)

  // The same officer may read the unit next door but finds no button to change it.
  openApp('/profile-gudep-data', OTHER_UNIT)
  await screen.findByText('17 Juli 1985')
  expect(screen.queryByRole('button', { name: called('Edit') })).toBeNull()
})

it('replaces the picture of the structure, and takes it away once that is confirmed', async () => {
  // jsdom has no createObjectURL, so the address of a picture has to be supplied by hand.
  URL.createObjectURL = () => 'blob:foto'
  // The whole picking module is mocked, and its functions return undefined unless told otherwise.
  // Choosing and shrinking both need an answer before a picture can appear in the form.
  vi.mocked(picking.chooseImages).mockResolvedValue([{ uri: 'x', width: 9, height: 9 }])
  vi.mocked(picking.shrinkImage).mockImplementation(async () => withAddress(new File(['isi'], 'bagan.jpg')))
  const { back, requests } = await as('gudep')
  openApp('/profile-gudep', UNIT)
  await screen.findByRole('button', { name: 'Lihat gambar struktur' })
  await choose('Ubah')
  fireEvent.click(await screen.findByText('Pilih gambar dari galeri Anda'))
  await tap('Galeri')
  await screen.findByRole('button', { name: /^Hapus gambar/ })
  // The upload arrives but its answer does not, so the form reports a lost connection and stays
  // open.
  const hear = loseAnswers('struktur-organisasi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  await tap('Simpan')
  await waitFor(() => expect(page()).toBe('/profile-gudep'))
  // Saving was tapped twice, yet one file is stored: the second attempt must not upload the
  // picture again.
  expect(back.uploads.size).toBe(1)
  // Deleting is done twice. With left at 1 the page must have sent 2 - 1 = 1 DELETE, with left at
  // 0 it is 2. Waiting for that number keeps the second round from starting too early.
  for (const left of [1, 0]) {
    await choose('Hapus')
    await tap('Ya')
    await waitFor(() => expect(requests.filter((request) => request.startsWith('DELETE'))).toHaveLength(2 - left))
  }
  await screen.findByText('Belum ada gambar struktur')
})

it('lets the officer of a unit change its members, also when an answer is lost', async () => {
  const { back } = await as('gudep')
  openApp('/member-gudep-page', UNIT)
  await screen.findByText('Budi Santoso')
  // The change reaches the server though its answer is lost, and the member still has to be shown
  // as inactive.
  const found = loseAnswers('setactivemember')
  await choose('Nonaktifkan Anggota')
  await screen.findByText('Tidak Aktif')
  // Answers come through again from here on, so the way back is tested under normal conditions.
  found()
  await choose('Aktifkan Anggota')
  await waitFor(() => expect(screen.queryByText('Tidak Aktif')).toBeNull())
  // It shows before it is sent.
  await quiet()
  fireEvent.click((await screen.findAllByRole('button', { name: called('Pilihan lain') }))[0] as HTMLElement)
  expect(screen.queryByRole('menuitem', { name: 'Jadikan Sebagai Admin' })).toBeNull()
  // A colleague was faster, and the list below the menu shows it.
  const [first] = Controllers.find(AndalanController, UNIT, GugusType.Gudep, true).listMember.rows
  // Sent past the page's controller, as if from another phone, so the page knows nothing of it
  // until it is refreshed.
  await new AndalanRepository().setActiveOrNotActiveAndalan(UNIT, first?.anggotaId ?? 0)
  refreshShown()
  await screen.findByText('Tidak Aktif')
  // The open menu still offers the entry from before the change. Tapping it must not switch the
  // member on again, which the last part of this test confirms by still finding 'Tidak Aktif'.
  await tap('Nonaktifkan Anggota', 'menuitem')

  await tap('Anggota Dewasa', 'tab')
  await screen.findByText('Dewi Anggraini')
  await choose('Jadikan Sebagai Admin')
  await screen.findByText('Jadikan Dewi Anggraini Sebagai Admin?')
  await tap('Ya')
  // Checked in the sandbox's data, because the right belongs to the account and not to the list.
  await waitFor(() => expect(back.world.accountOf('dewasa')?.member?.isPengurus).toBe(true))

  await change('kecil')
  openApp('/member-gudep-page', UNIT)
  await screen.findByText('Tidak Aktif')
  // A member without an office sees the state but gets no menu.
  expect(screen.queryByRole('button', { name: called('Pilihan lain') })).toBeNull()
})

it('begins one office of somebody whom the board names otherwise, and shows that this has ended the other', async () => {
  const { back } = await as('kwarcab')
  const board = pengurus(back.world)
  const [ketua] = board.rows.filter(({ bodyId, periode }) => bodyId === 53219 && periode === 3)
  // Gives the same person a second office under another name, not yet begun. The spread keeps
  // whatever links the row to the person, so the two can be recognised as one although their names
  // differ.
  if (ketua) board.add({ ...ketua, nama: 'Kak Ketua', jabatan: 'Ketua Harian', isActive: false })
  openApp('/more-other-member', { id: '53219', type: GugusType.Kwarcab })
  // Reads offices and states in the order of the page, so they come in pairs.
  const offices = () =>
    screen.getAllByText(/^(Ketua( Harian)?|Anggota Aktif|Tidak Aktif)$/).map((one) => one.textContent)
  await choose('Aktifkan Anggota')
  // Two offices make four texts: the one just begun is active, and the other has ended without
  // being touched. Only the first four are compared, as the rest of the board follows.
  await waitFor(() => expect(offices().slice(0, 4)).toEqual(['Ketua Harian', 'Anggota Aktif', 'Ketua', 'Tidak Aktif']))
})

it('asks for the board of the current period, and of another one at the national headquarters', async () => {
  const { requests } = await as('budi')
  // Takes the newest request for a board, since each choice of a period sends another.
  const asked = () => requests.findLast((request) => request.includes('susunan-pengurus'))
  openApp('/more-other-member', { id: '91057', type: GugusType.Dolvek })
  await screen.findByText('Nadia Kusuma')
  expect(asked()).toContain('&periode=3')
  await tap('Periode 2023 - 2028')
  await tap('2018 - 2023', 'menuitem')
  // Choosing the older period has to ask the server again with its number, 2 instead of 3.
  await waitFor(() => expect(asked()).toContain('&periode=2'))
  openApp('/more-organisasi-member', { id: '970001', type: GugusType.Organisasi })
  // The board of an organisation is asked for at an address of its own, with the id in the path.
  await waitFor(() => expect(asked()).toContain('susunan-pengurus-organisasi/970001'))
})

// The super account may change a kwarda but neither the national headquarters nor its
// organisations, which are left to the nasional account. A kwarcab may change a unit below it, and
// an ordinary member may not change even the unit shown here.
it.each([
  { uid: 'super', path: '/profile-dolvek', id: '91057', mayEdit: false },
  { uid: 'super', path: '/profile-organisasi', id: '970001', mayEdit: false },
  { uid: 'super', path: '/profile-kwarda', id: '91089', mayEdit: true },
  { uid: 'nasional', path: '/profile-dolvek', id: '91057', mayEdit: true },
  { uid: 'nasional', path: '/profile-organisasi', id: '970001', mayEdit: true },
  { uid: 'kwarcab', path: '/profile-gudep', id: UNIT, mayEdit: true },
  { uid: 'kecil', path: '/profile-gudep', id: UNIT, mayEdit: false },
] as const)('lets $uid change $path: $mayEdit', async ({ uid, path, id, mayEdit }) => {
  await as(uid)
  openApp(path, id)
  await screen.findByText('Alamat')
  // While something is loading there are no buttons yet, so a row that expects none would pass too
  // early.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  // The name has to be the whole word, alone or followed by a comma, so a longer word that begins
  // with Edit or Tambah doesn't count.
  expect(screen.queryAllByRole('button', { name: /^(Edit|Tambah)(,|$)/ }).length > 0).toBe(mayEdit)
})
