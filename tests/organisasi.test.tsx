// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { AddressKwartir } from '@/modules/profile_tingkatan/components/address_kwartir'
import { HeaderController } from '@/modules/profile_tingkatan/controllers/header_controller'
import { HeaderModel } from '@/modules/profile_tingkatan/models/header_model'
import { SakaSakoModel } from '@/modules/saka_sako/models/saka_sako_model'
import { CountedList } from '@/state/counted_list'
import { PagedTabs } from '@/state/paged_tabs'
import { pointIn, pointText } from '@/utils/map_point'
import { openMember } from '@/utils/open_member'
import { sakaSako } from '../sandbox/data/saka_sako'
import { called, fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'
import { show } from './show'

vi.mock('@/platform/picking', () => ({
  chooseFile: async () => Object.assign(new File(['SK'], 'sk.pdf', { type: 'application/pdf' }), { uri: 'blob:sk' }),
}))

/**
 * Signs in the sandbox account whose address begins with this uid. The account decides which area
 * and which rights a test has.
 */
const as = (uid: string) => openSandbox({ email: `${uid}@mervosa.test` })
const page = () => window.location.pathname
/** The menu of the unit that was made last. */
async function chooseFirst(entry: string) {
  // The menus are looked up only once the new unit is in the list; otherwise the first menu could
  // belong to an older one.
  await screen.findByText('SAKO ANGKASA')
  const [menu] = await screen.findAllByRole('button', { name: called('Pilihan lain') })
  fireEvent.click(menu as HTMLElement)
  await tap(entry, 'menuitem')
}

it('leads from a headquarters down to the units of its last level', async () => {
  const { back, requests } = await openSandbox()
  // The id is read from the sandbox's own data and not written down here, so the test holds when
  // that data is numbered anew.
  const kwarcab = back.world.regions.find(({ level }) => level === 'kwarcab')
  openApp('/under-level-kwarcab-page', `${kwarcab?.sekolahId}`)
  await screen.findByText('Daftar Kwarran')
  fireEvent.click(await screen.findByText('KWARRAN LENGKONG'))
  await waitFor(() => expect(page()).toBe('/page-kwarran'))
  // The closing & belongs to the check: without it a longer id that begins with the same digits
  // would pass too.
  expect(requests.filter((request) => request.includes('explore-kwarran'))[0]).toContain(`kwarcab=${kwarcab?.id}&`)
})

/**
 * Each level has an id of its own, all different, so a right that is compared with the wrong one
 * shows up as a failure.
 */
const unit = { sekolah_id: 900, kwarran_id: 30, kwarcab_id: 302, kwarda_id: 3 }
// A dolvek may edit without any ids, even an empty header. A kwarcab needs its kwarcab_id among
// the ids: 302 is in the list and 303 is not, and a sekolah_id of 302 doesn't count. The level is
// compared with its case, so 'Kwarcab' gets nothing. A pangkalan is compared by sekolah_id.
it.each([
  { level: 'dolvek', ids: [], header: {}, mayEdit: true },
  { level: 'kwarcab', ids: [301, 302], header: unit, mayEdit: true },
  { level: 'kwarcab', ids: [301, 302], header: { ...unit, kwarcab_id: 303 }, mayEdit: false },
  { level: 'kwarcab', ids: [301, 302], header: { sekolah_id: 302 }, mayEdit: false },
  { level: 'Kwarcab', ids: [302], header: unit, mayEdit: false },
  { level: 'pangkalan', ids: [900], header: unit, mayEdit: true },
  { level: 'pangkalan', ids: [900], header: { ...unit, sekolah_id: 901 }, mayEdit: false },
])('lets a $level of $ids edit $header: $mayEdit', async ({ level, ids, header, mayEdit }) => {
  await as('nasional')
  const { profile } = session()
  await profile.reload()
  // Done after the reload, which would otherwise put the account's own rights back over these.
  Object.assign(profile.value ?? {}, { hak_edit_tingkatan: level, hak_edit_ids_sekolah: ids })
  const c = new HeaderController('900')
  // Until the header is there, nobody may edit, not even those who may afterwards.
  expect(c.accessAreaKwartir).toBe(false)
  c.header.value = HeaderModel.fromJson(header)
  expect(c.accessAreaKwartir).toBe(mayEdit)
  expect(c.accessPermission('update-lokasi-gudep-byid')).toBe(mayEdit)
  // @ts-expect-error The type check finds a slip.
  expect(c.accessPermission('no-such-key')).toBe(false)
})

it('reads the figures of a header in each of their forms', () => {
  // Without a figure of its own the header adds these up: 3 + 10 + 12 = 25. A figure that is sent
  // wins over the sum, and both come out as strings.
  const school = { jumlah_guru: 3, jumlah_siswa: 10, jumlah_siswi: 12 }
  const read = (json: object) => HeaderModel.fromJson(json)
  expect(read({ sekolah_status: school }).jumlah_anggota_aktif).toBe('25')
  expect(read({ sekolah_status: school, jumlah_anggota_aktif: 7 }).jumlah_anggota_aktif).toBe('7')
  // The code of a kwarcab ends up in the field that serves every level, and the basis is put in
  // lower case, here and in the model of the specialised units.
  expect(read({ kode_kwarcab: '3204', basis: 'SAKA' })).toMatchObject({ kode_tingkatan: '3204', basis: 'saka' })
  expect(SakaSakoModel.fromJson({ id: 1, basis: 'SAKO' }).basis).toBe('sako')
})

it('changes the place of a headquarters on the map, for its own people', async () => {
  const { back } = await as('kwarran')
  const kwarran = back.world.accountOf('kwarran')?.member?.body
  openApp('/edit-maps-content', `${kwarran?.sekolahId}`)
  await fill('Alamat', 'Jl. Siliwangi No. 5')
  await tap('Lokasi Gmaps', 'combobox')
  // Whoever cannot tap takes the middle.
  fireEvent.keyDown(await screen.findByRole('application', { name: 'Peta' }), { key: 'Enter' })
  await tap('Simpan')
  await screen.findByText('Berhasil menyimpan lokasi')

  // Shown on its own and read anew, so the address must have been stored and not just kept in the
  // form. The edit button appears because this is the officer's own headquarters.
  show(<AddressKwartir idSekolah={`${kwarran?.sekolahId}`} />)
  await screen.findByText('Jl. Siliwangi No. 5')
  await screen.findByRole('button', { name: called('Edit') })

  // The headquarters one level up is not theirs, and opening its form directly is refused as well.
  openApp('/edit-maps-content', `${kwarran?.parent?.sekolahId}`)
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
})

it('makes a specialised unit with the photo of its chairman, changes it, and deletes it once that is confirmed', async () => {
  const { back } = await as('kwarda')
  // Read again at each call, since the rows change during the test. The number at the start is
  // kept to prove at the end that nothing else was added or lost.
  const units = () => sakaSako(back.world).rows
  const { length } = units()
  // A name already in use at the same level, which makes the first attempt to save fail.
  const taken = units().find(({ headquarters }) => headquarters.level === 'kwarda')?.name ?? ''
  openApp('/manage-saka-sako-page')
  await tap('Tambah')
  await tap('SAKA / SAKO', 'combobox')
  await tap('SAKO', 'option')
  await fill('Nama Basis', taken)
  await fill('Kode SAKA / SAKO', 'SO-900')
  await fill('SK Pengurus SAKA / SAKO', '9/SK')
  await fill('Alamat SAKA / SAKO', 'Jl. Melur')
  // Part of the name in capitals is enough to be offered the member. Tapping the offer, not the
  // typing, is what brings the photo along.
  await fill('Ketua SAKA / SAKO', 'BUDI SAN')
  await tap('Budi Santoso')
  await tap('Simpan')
  // The missing file is reported before the question whether to save, so no 'Ya' is needed here.
  await screen.findByText('Pilih file SK terlebih dahulu')
  fireEvent.click(screen.getByText('Pilih dokumen Anda'))
  await screen.findByText('sk.pdf')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Nama SAKA/SAKO telah digunakan')
  await tap('Tutup')
  // Only the name is entered again; the form must have kept all the rest, the file included, after
  // the refusal.
  await fill('Nama Basis', 'Sako Angkasa')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Berhasil menyimpan SAKA/SAKO')
  await tap('Tutup')
  // Found by its code, because the name is changed on the way.
  const made = () => units().find(({ kode }) => kode === 'SO-900')
  expect(made()).toMatchObject({ basis: 'sako', ketua: 'Budi Santoso', headquarters: { level: 'kwarda' } })
  expect(made()?.foto).toContain('/potret/')

  // Kept for comparison: changing the address alone must leave the decree and the chairman as they
  // were.
  const { sk } = made() ?? {}
  await chooseFirst('Ubah')
  await fill('Alamat SAKA / SAKO', 'Jl. Kenanga')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Berhasil mengubah SAKA/SAKO')
  await tap('Tutup')
  expect(made()).toMatchObject({ alamat: 'Jl. Kenanga', sk, ketua: 'Budi Santoso' })

  const { foto } = made() ?? {}
  // Somebody with a different photo, or the check that the photo has followed the chairman would
  // prove nothing.
  const other = back.world.members.find((member) => member.foto !== foto && member.nama !== 'Budi Santoso')
  await chooseFirst('Ubah')
  await fill('Ketua SAKA / SAKO', other?.nama ?? '')
  await tap(other?.nama ?? '')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Berhasil mengubah SAKA/SAKO')
  await tap('Tutup')
  expect(made()?.foto).toContain(other?.foto)

  await chooseFirst('Ubah')
  // A name that is typed and not picked from the offers brings no photo. With 'Tidak' the form
  // then asks for one instead of saving.
  await fill('Ketua SAKA / SAKO', 'Budi Santosa')
  await tap('Simpan')
  await tap('Tidak')
  await screen.findByText('Pilih Foto Ketua terlebih dahulu')
  // Leaving a changed form has to be confirmed, hence the 'Ya' that follows.
  fireEvent.click(screen.getByRole('button', { name: 'Kembali' }))
  await tap('Ya')

  await chooseFirst('Hapus')
  await tap('Ya')
  await screen.findByText('Berhasil menghapus SAKA/SAKO')
  // Back at the number from the start, so exactly the unit made here has gone.
  expect(units()).toHaveLength(length)
  await waitFor(() => expect(screen.queryByText('SAKO ANGKASA')).toBeNull())
})

it('shows the specialised units of the own area, and those of the whole nation under a search in both tabs', async () => {
  const { requests } = await openSandbox()
  // The last matching request is taken, since each change of the filter sends another.
  const asked = () => requests.findLast((request) => request.includes('saka-sako/list'))
  openApp('/saka-sako-page')
  await screen.findByText('KWARCAB KOTA BANDUNG')
  await screen.findByText('SAKA BAHARI KOTA BANDUNG')
  expect(screen.queryByRole('button', { name: 'Kelola SAKA / SAKO' })).toBeNull()
  expect(asked()).toContain('basis=saka&search=&tingkatan=kwarcab&prov_id=32&kab_id=3219')

  await tap('Saring')
  await screen.findByText(/^kwarcab kota bandung$/i)
  await tap('Kwarda', 'radio')
  await tap('Kwarcab', 'radio')
  // The own kwarcab was filled in at first. Going to another level and back empties the choice, so
  // two fields ask to be filled again.
  expect(screen.getAllByText('Pilih')).toHaveLength(2)
  await tap('Nasional', 'radio')
  await tap('Terapkan')
  await screen.findByText('SAKA KULINER')
  // For the whole nation both area ids are sent empty. The newest request is already for the
  // second page.
  expect(asked()).toContain('tingkatan=nasional&prov_id=&kab_id=&page=2')
  const search = screen.getByRole('searchbox')
  fireEvent.change(search, { target: { value: 'cendekia' } })
  fireEvent.keyDown(search, { key: 'Enter' })
  // Nothing under SAKA fits the search. The other tab must take over both the search and the area,
  // and so finds one unit and leaves out SAKO MADANI.
  await screen.findByText('Belum ada data')
  await tap('SAKO', 'tab')
  await screen.findByText('SAKO CENDEKIA')
  expect(screen.queryByText('SAKO MADANI')).toBeNull()
})

it('opens what is known of a person', async () => {
  await openSandbox()
  openApp('/index-page')
  await screen.findAllByText('Masuk')
  // With a userId the profile of the account is opened; with the anggotaId alone, the page for
  // people who are not registered.
  openMember({ userId: 'dewasa', anggotaId: 103 })
  await waitFor(() => expect(page()).toBe('/profile-page'))
  openMember({ anggotaId: 103 })
  await waitFor(() => expect(page()).toBe('/profile-unregist-page'))
})

it('loads only the tab that is open, and the others anew when they are opened', async () => {
  const asked: string[] = []
  const tabs = new PagedTabs(async (tab: '' | 'selesai', { keyword }) => {
    // Notes the tab and the keyword of each load, so the list shows both how often and in which
    // order loads were made.
    asked.push(`${tab} ${keyword}`)
    return [{ id: 1 }]
  })
  const show = async (tab: '' | 'selesai') => {
    tabs.of(tab).start()
    await waitFor(() => expect(tabs.of(tab).rows).toHaveLength(1))
  }
  await show('')
  await show('selesai')
  await show('')
  // A page may read what the other tab holds.
  tabs.of('selesai')
  // A search makes the rows of both tabs outdated, but only the open one may load now.
  tabs.search('tali')
  await show('')
  await show('selesai')
  await show('')
  // Opening '' for the second time adds no entry, because its rows are still held. After the
  // search each tab loads once more, when it is shown. The first entry is a lone space, as both
  // tab and keyword are empty.
  expect(asked).toEqual([' ', 'selesai ', ' tali', 'selesai tali'])
})

it('counts what the newest search has found', async () => {
  let answer = () => {}
  const isSlow = new Promise<void>((done) => {
    answer = done
  })
  const counted = new CountedList(async ({ keyword }) => {
    // Only the load without a keyword waits, so the older request is answered after the newer one.
    if (!keyword) await isSlow
    return { rows: [{ id: 1 }], counts: keyword ? 1 : 40 }
  })
  const first = counted.list.reload()
  await counted.list.search('tali')
  // The late answer arrives with a count of 40. It must be dropped, or the number would not fit
  // the rows of the search.
  answer()
  await first
  expect(counted.counts).toBe(1)
})

// A latitude stops at 90, so 91 becomes 90, while a longitude goes round: 190 - 360 = -170. Text
// without numbers gives no point at all, and not the place 0, 0.
it.each([
  ['-6.2, 106.816666', '-6.2, 106.816666'],
  ['91, 190', '90, -170'],
  ['null, null', undefined],
  ['', undefined],
])('reads the place "%s"', (text, place) => {
  const point = pointIn(text)
  // The && lets undefined through to the comparison instead of handing it to pointText.
  expect(point && pointText(point)).toBe(place)
})
