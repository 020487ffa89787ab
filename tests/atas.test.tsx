// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AtasType } from '@/constants/enum'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { pengajuanAtas, pengajuanAtasOf } from '../sandbox/data/atas'
import { choose, fill, openApp, pickDay, tap } from './app'
import { failAt, holdAnswers, loseAnswers, openSandboxAs, signInAs } from './sandbox'

// Given only a path, Vitest puts mock functions in place of the module's own. The call is hoisted
// above the imports, so the app itself gets the same mocks that agree() gives their results.
vi.mock('@/platform/picking')
vi.mock('@/platform/sound')

/**
 * Opens the agreement page for one type of application, ticks the box and answers the question. It
 * stops before 'Selanjutnya', so that a test can arrange a failure for the request which that tap
 * sets off, as the one about the officer does.
 */
async function agree(uid: string, type: AtasType, answer = 'Tidak') {
  // jsdom does not implement createObjectURL, so making an address for a picked file would throw
  // without this.
  URL.createObjectURL = () => 'blob:foto'
  vi.mocked(picking.chooseImages).mockResolvedValue([{ uri: 'x', width: 9, height: 9 }])
  // An implementation rather than a fixed result, so that a new File is made for each picture
  // instead of one object being shared by several places.
  vi.mocked(picking.shrinkImage).mockImplementation(async () => withAddress(new File(['isi'], 'foto.png')))
  const sandbox = await openSandboxAs(uid)
  openApp('/index-page')
  await screen.findByText('Jelajah')
  Nav.to('/agreement-atas', type)
  await tap('Persetujuan', 'checkbox')
  await tap(answer, 'radio')
  return sandbox
}
/**
 * Borrows the parameters of agree(), so the two cannot drift apart.
 */
async function openAgreement(...asked: Parameters<typeof agree>) {
  const sandbox = await agree(...asked)
  await tap('Selanjutnya')
  return sandbox
}
/**
 * The way of an administrator, from the largest unit down to the smallest. The search is typed in
 * lower case and still has to offer 'Kota Bandung'.
 */
async function chooseUnit() {
  await tap('Kwarcab', 'combobox')
  await fill('Pencarian', 'kota bandung')
  await tap('Kota Bandung', 'option')
  await choose('Kwarran', 'Coblong')
  await choose('Gudep', 'SMP Mentari Pagi Coblong')
  await tap('Selanjutnya')
}
/** Into the first place that is still empty. */
async function addPicture() {
  // A place that is empty shows the size limit as its text, and the first one found is taken.
  // Calling this three times therefore fills three different places.
  const [place] = await screen.findAllByText(/Ukuran file maksimum/i)
  fireEvent.click(place as HTMLElement)
  await tap('Galeri')
  // The text goes once the picture is in. Without this wait the next call could find the same
  // place again and put two pictures into it.
  await waitFor(() => expect(document.contains(place as HTMLElement)).toBe(false))
}

it('sends one application, also when the first answer was lost, and leads to it from then on', async () => {
  const { back } = await openAgreement('dewasa', AtasType.INDEPENDENT)
  await screen.findByText('Data Wilayah')
  // The heading can be there before the values are, so the wait is for a number that has been
  // filled in.
  await waitFor(() => expect((screen.getByLabelText('Nomor Gudep Putra') as HTMLInputElement).value).not.toBe(''))
  await tap('Selanjutnya')
  // One tap has to report both the wrong year and the missing photo. The year is then corrected to
  // 2020, which passes.
  await fill('Tahun Bergabung Pangkalan', '1999')
  await tap('Selanjutnya')
  await screen.findByText('Tahun bergabung tidak sesuai')
  await screen.findByText('Pilih pas foto terlebih dahulu')
  await fill('Tahun Bergabung Pangkalan', '2020')
  await tap('Putri', 'radio')
  await fill('Kode Pos', '40132')
  for (let number = 0; number < 3; number++) await addPicture()
  await tap('Selanjutnya')
  await choose('Pendidikan', 'SMA/SMK')
  await fill('Nama Sekolah', 'SMA 3')
  await fill('Tahun Mulai', '2020')
  await fill('Tahun Selesai', '2023')
  await tap('Selanjutnya')
  await choose('Pekerjaan', 'Mahasiswa')
  await fill('Instansi', 'UGM')
  await tap('Selanjutnya')
  await choose('Tingkatan Vantrel Garuda', 'Penegak Garuda')
  await pickDay('Tanggal Pencapaian', '2023-08-14')
  await fill('Nomor', '12/KPTS')
  await addPicture()
  await tap('Selanjutnya')
  await tap('Pernyataan', 'checkbox')
  // From here the back end carries out the request, but its answer does not arrive. The app cannot
  // tell this from a request that was not received, so the person applies again once hear() has
  // let answers through.
  const hear = loseAnswers('create-pengajuan')
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText(/Koneksi terputus/)
  hear()
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText('Formulir Berhasil Diajukan')
  // Compared by the member object itself. An array in toMatchObject must also agree in length, so
  // a second row made by the second 'Ajukan' would fail here.
  const own = pengajuanAtas(back.world).rows.filter(({ member }) => member === back.world.accountOf('dewasa')?.member)
  expect(own).toMatchObject([{ isi: { jenis_kelamin: 'Putri', tku: '-', pendidikan: { nama: 'SMA 3' } } }])
})

it('still has what was filled in when the session has ended meanwhile', async () => {
  await openAgreement('dewasa', AtasType.INDEPENDENT)
  await screen.findByText('Data Wilayah')
  await tap('Selanjutnya')
  await fill('Kode Pos', '40132')
  await fill('Alamat', 'Jl. Merpati 7')
  await addPicture()
  // Ends the session in the middle of the form. The same person then signs in and opens the same
  // type of application, which is what the kept values belong to.
  Controllers.breakOff('dewasa')
  await signInAs('dewasa@mervosa.test')
  openApp('/index-page')
  await screen.findByText('Jelajah')
  Nav.to('/agreement-atas', AtasType.INDEPENDENT)
  // The box and the question are not answered again here, so the page has to lead on with what was
  // chosen before the session ended.
  await tap('Selanjutnya')
  await waitFor(() => expect((screen.getByLabelText('Nomor Gudep Putra') as HTMLInputElement).value).not.toBe(''))
  await tap('Selanjutnya')
  await screen.findByDisplayValue('40132')
  screen.getByDisplayValue('Jl. Merpati 7')
  // The form has three places for pictures and one was filled before the break: 3 - 1 leaves two
  // that still show the size limit.
  expect(screen.getAllByText(/Ukuran file maksimum/i)).toHaveLength(2)
})

it('keeps nothing of one member for the next', async () => {
  await openAgreement('regional', AtasType.ADMIN, 'Ya')
  await screen.findByText('Data Wilayah')
  await chooseUnit()
  // Typed before a member is chosen. The first choice has to leave it alone, while the later
  // change to another member has to clear it.
  fireEvent.change(await screen.findByRole('textbox', { name: 'Nomor DEZE' }), { target: { value: '77' } })
  await choose('Nama Lengkap', 'Budi Santoso')
  // The address comes with the member's profile. Filling in the rest before it has arrived would
  // mix up what was typed with what was loaded.
  await waitFor(() => expect((screen.getByLabelText('Alamat') as HTMLInputElement).value).not.toBe(''))
  await tap('Putra', 'radio')
  await fill('Kode Pos', '40132')
  await addPicture()
  expect((screen.getByRole('textbox', { name: 'Nomor DEZE' }) as HTMLInputElement).value).toBe('77')
  await choose('Nama Lengkap', 'Dewi Anggraini')
  // The postcode going blank shows that the change of member has gone through; the checks below
  // would otherwise look at the form of the first one.
  await waitFor(() => expect((screen.getByLabelText('Kode Pos') as HTMLInputElement).value).toBe(''))
  expect((await screen.findByRole('radio', { name: 'Putra' })).getAttribute('aria-checked')).toBe('false')
  expect((screen.getByRole('textbox', { name: 'Nomor DEZE' }) as HTMLInputElement).value).toBe('')
  // 'foto.png' is the name that agree() gives to its file, used here as the text of the picture.
  expect(screen.queryByAltText('foto.png')).toBeNull()
})

it('tells an administrator of an earlier application before the rest of the form, if anybody knows', async () => {
  const { back } = await openAgreement('regional', AtasType.ADMIN)
  const { rows, add } = pengajuanAtas(back.world)
  // Makes an earlier application for Dewi out of an existing row. The id is taken out, so that the
  // copy does not go in under the id of the row it came from.
  const { id, ...earlier } = rows[0] as (typeof rows)[0]
  add({ ...earlier, member: back.world.accountOf('dewasa')?.member as typeof earlier.member })
  await chooseUnit()
  await choose('Nama Lengkap', 'Dewi Anggraini')
  await waitFor(() => expect((screen.getByLabelText('Alamat') as HTMLInputElement).value).not.toBe(''))
  await fill('Tahun Bergabung Pangkalan', '2020')
  await tap('Putri', 'radio')
  await fill('Kode Pos', '40132')
  for (let number = 0; number < 3; number++) await addPicture()
  await tap('Selanjutnya')
  await screen.findByText('Anggota ini sudah mengajukan')
  // The heading is still that of the member's page: the tap has shown the message and has not
  // moved the form on.
  screen.getByRole('heading', { name: 'Data Anggota' })
  // Now the question about earlier applications fails. Not knowing must not hold the administrator
  // up, so the same tap leads on to the next page.
  failAt('atas/list-anggota')
  await tap('Selanjutnya')
  await screen.findByRole('heading', { name: 'Pendidikan' })
})

it('changes nothing that was filled in before the profile of a member came', async () => {
  const { back } = await openAgreement('regional', AtasType.ADMIN)
  const { member } = back.world.accountOf('dewasa') ?? {}
  // Changes the member in the sandbox before the profile is asked for. The year of joining is to
  // be taken from this date: '14-08-2018' gives '2018'.
  Object.assign(member ?? {}, { tanggalLantik: '14-08-2018' })
  await chooseUnit()
  // Keeps the profile back until letGo(), which leaves time to type into the form while the answer
  // is still on its way.
  const letGo = holdAnswers('data/anggota-v2')
  await choose('Nama Lengkap', 'Dewi Anggraini')
  await screen.findByRole('progressbar', { name: 'Memuat' })
  // Takes the loader away early, so that the fields can be used before the profile is there. It is
  // called outside an event, hence the act().
  act(LoadingUtils.leave)
  await fill('Nomor Telepon (WhatsApp)', '0812')
  await choose('Jenis Anggota', 'Muda')
  await letGo()
  // The year was left untouched and shows that the profile has arrived. Only after that do the
  // checks on the phone number and the kind of member mean anything, as both were filled in
  // earlier and must have stayed.
  const yearOf = () => (screen.getByLabelText('Tahun Bergabung Pangkalan') as HTMLInputElement).value
  await waitFor(() => expect(yearOf()).toBe('2018'))
  expect((screen.getByLabelText('Nomor Telepon (WhatsApp)') as HTMLInputElement).value).toBe('0812')
  expect(screen.getByLabelText('Jenis Anggota').textContent).toContain('Muda')
})

it('lets an officer, who has no unit, choose one, and keeps what the register knows', async () => {
  // Uses agree() and not openAgreement(), because the failure has to be in place before
  // 'Selanjutnya' asks for the units.
  await agree('kwarran', AtasType.INDEPENDENT)
  const answers = failAt('get-pangkalan')
  await tap('Selanjutnya')
  await screen.findByText('Server sedang bermasalah')
  // While the units are unknown there must be no field that offers an empty choice. It appears
  // after answers() has ended the failure and the person has tried again.
  expect(screen.queryByLabelText('Gudep')).toBeNull()
  answers()
  await tap('Coba lagi')
  await choose('Gudep', 'SMP Mentari Pagi Coblong')
  await tap('Selanjutnya')
  expect(((await screen.findByLabelText('Nama Lengkap')) as HTMLInputElement).value).toBe('Rangga Permana')
})

it('gives the number before the approval, and sends only what is left after a lost answer', async () => {
  const { back, requests } = await openSandboxAs('atas')
  // This is the row of the sandbox itself and not a copy, so the checks at the end see what the
  // requests have changed in it.
  const row = pengajuanAtas(back.world).rows.find(({ posisi }) => posisi === 'Admin Nasional Atas')
  openApp('/formulir-approval-atas-page', `${row?.id}`)
  await tap('Setujui')
  // The first tap opens the field for the number, the second tries to approve while it is still
  // empty.
  await tap('Setujui')
  await screen.findByText('Nomor tidak boleh kosong')
  await fill('Input Nomor Atas', 'DZ-7')
  // The number is sent before the approval, so this failure leaves the application with a number
  // but not approved. The next attempt has to go on from there.
  const approvesAgain = failAt('atas/approve')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText('Server sedang bermasalah')
  approvesAgain()
  // This time the approval is carried out and its answer is lost. The page has to find out by
  // itself that the application is decided, which shows in 'Tolak' being gone.
  const hear = loseAnswers('atas/approve')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText(/Koneksi terputus/)
  hear()
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Tolak' })).toBeNull())
  // The newest step comes first. The empty objects match whatever the earlier steps hold, but they
  // fix the count at three, so an approval entered twice would fail.
  expect(row).toMatchObject({
    posisi: '-',
    isi: { no_atas: 'DZ-7' },
    steps: [{ status: 'Disetujui Admin Nasional' }, {}, {}],
  })
  // 'Konfirmasi' was tapped twice, once against failAt and once with the answer lost, yet the back
  // end may have carried out a single approval.
  expect(requests.filter((request) => request.includes('atas/approve'))).toHaveLength(1)
})

it('finds what waits for the national administrator, and leads back to it once the number is given', async () => {
  const { back } = await openSandboxAs('atas')
  const waiting = pengajuanAtas(back.world).rows.filter(({ posisi }) => posisi === 'Admin Nasional Atas')
  const [first, second] = waiting.map(({ member }) => member.nama)
  openApp('/list-user-atas-page')
  await tap('Saring')
  await tap('Belum Diproses', 'menuitem')
  // As many rows as there are waiting applications: the filter has neither dropped one nor let
  // through one that waits for somebody else.
  await waitFor(() => expect(screen.getAllByText('Lihat Detail')).toHaveLength(waiting.length))
  fireEvent.click(screen.getByText(`${first}`))
  await tap('Setujui')
  await fill('Input Nomor Atas', 'DZ-9')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText('Berhasil disetujui')
  await waitFor(() => expect(location.pathname).toBe('/list-user-atas-page'))
  // The approved application has to leave the filtered list while the second one stays, so the
  // list was read again and the filter is still set.
  await waitFor(() => expect(screen.queryByText(`${first}`)).toBeNull())
  screen.getByText(`${second}`)
})

/** An application for the first of two reviews by the same person. */
async function openForBoth() {
  const { back } = await openSandboxAs('atas')
  const { roles } = back.world.accountOf('atas') ?? {}
  // A copy of the first role under another name, so that one account may review at both levels. It
  // has to be there before the page opens and works out what this person may do.
  roles?.push({ ...roles[0], name: 'Admin Regional Atas' } as (typeof roles)[number])
  const row = pengajuanAtas(back.world).rows.find(({ posisi }) => posisi === 'Admin Regional Atas')
  openApp('/formulir-approval-atas-page', `${row?.id}`)
  return row
}

it('takes no approval without an answer for the next review, too', async () => {
  const row = await openForBoth()
  // The first review is carried out without the app hearing of it, and the application moves on to
  // the national level, where the same person may approve again.
  const hear = loseAnswers('atas/approve')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText(/Koneksi terputus/)
  hear()
  await tap('Setujui')
  await fill('Input Nomor Atas', 'DZ-7')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText(/^Data sudah berubah, mungkin oleh keputusan Anda sendiri/)
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Setujui' })).toBeNull())
  // Although 'DZ-7' was typed and confirmed, nothing of it is stored: the application stays at the
  // second review, without a number. The repeated approval was meant for the first review and must
  // not count for the next.
  expect(row).toMatchObject({ posisi: 'Admin Nasional Atas', isi: { no_atas: '-' } })
})

it('asks those who hold both offices for one review at a time', async () => {
  const row = await openForBoth()
  await tap('Setujui')
  await tap('Konfirmasi')
  // Closing the message ends the first review. The second begins with a tap of its own and asks
  // for the number, which the first did not need.
  await tap('Tutup')
  expect(row?.posisi).toBe('Admin Nasional Atas')
  await tap('Setujui')
  await screen.findByLabelText('Input Nomor Atas')
})

it('adds the number to an approved application, and shows the last step of another one at once', async () => {
  const { back } = await openSandboxAs('atas')
  // Both applications of this test are looked up in this list, which is filtered before the first
  // of them gets its number.
  const rows = pengajuanAtas(back.world).rows.filter(({ isi }) => isi.no_atas === '-')
  // The newest step is the national approval, so nothing is left to decide and only the number is
  // lacking. Such a page offers 'Isi Nomor DEZE' in place of the approval.
  const approved = rows.find(({ steps }) => steps[0]?.status === 'Disetujui Admin Nasional')
  openApp('/formulir-approval-atas-page', `${approved?.id}`)
  await tap('Isi Nomor DEZE')
  await fill('Input Nomor Atas', 'DZ-8')
  await tap('Setujui')
  await screen.findByText('Berhasil menginput nomor DEZE')
  expect(approved?.isi.no_atas).toBe('DZ-8')
  await waitFor(() => expect(location.pathname).toBe('/index-page'))

  const waiting = rows.find(({ posisi }) => posisi === 'Admin Nasional Atas')
  openApp('/formulir-approval-atas-page', `${waiting?.id}`)
  // The history is opened once before the decision, so that its steps have already been loaded.
  // Seeing the rejection in it afterwards proves that the old steps are not shown again.
  await tap('Riwayat')
  await screen.findByText(/^Disetujui Admin Regional oleh/)
  Nav.back()
  await tap('Tolak')
  await tap('Konfirmasi')
  await tap('Tutup')
  await tap('Riwayat')
  await screen.findByText(/^Ditolak Admin Nasional oleh/)
})

it('shows an application to those who review it and to whoever it is about, a parent too', async () => {
  const { back } = await openSandboxAs('ortu')
  // The application is about 'kakak', while 'ortu' is signed in: the parent may read it but gets
  // no button to decide on it.
  const own = pengajuanAtasOf(back.world, { member: back.world.accountOf('kakak')?.member })
  openApp('/formulir-approval-atas-page', `${own?.id}`)
  await screen.findByText('Arif Ramadhan')
  expect(screen.queryByRole('button', { name: 'Setujui' })).toBeNull()

  // A new sandbox for somebody who is neither a reviewer nor concerned. Only the id of the
  // application is carried over, and both the page and the list have to refuse.
  await openSandboxAs('budi')
  openApp('/formulir-approval-atas-page', `${own?.id}`)
  await screen.findByText(/tidak memiliki akses|tidak mempunyai akses/)
  openApp('/list-user-atas-page')
  await screen.findByText(/tidak mempunyai akses/)
})
