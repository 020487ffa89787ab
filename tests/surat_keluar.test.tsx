// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { UserModel } from '@/models/user_model'
import { PassphraseController } from '@/modules/vadozarav/surat_keluar/controllers/passphrase_controller'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import type { RouteName } from '@/utils/route'
import { suratKeluar } from '../sandbox/data/surat_keluar'
import { suratMasuk } from '../sandbox/data/surat_masuk'
import { choose, fill, openApp, pickDay, tap } from './app'
import { failAt, loseAnswers, openSandboxAs, signInAs } from './sandbox'

vi.mock('@/platform/picking')
URL.createObjectURL = (file) => `blob:${(file as File).name}`

const open = (id: number, name: RouteName = '/detail-surat-keluar-page') =>
  openApp(name as '/detail-surat-keluar-page', `${id}`)
/** The next person takes the phone. */
async function as(uid: string) {
  // The controllers hold the session of the person before, so they must end before somebody else
  // signs in. The letter itself stays in the sandbox, which is how it travels from office to
  // office within one test.
  Controllers.endSession()
  await signInAs(`${uid}@mervosa.test`)
}

/**
 * The rows are the sandbox's own and not a copy. Tests read from them what the back end stored,
 * and write to them to play a colleague who acts behind the app's back.
 */
async function openLetters(uid: string) {
  const sandbox = await openSandboxAs(uid)
  const { rows } = suratKeluar(sandbox.back.world)
  return { ...sandbox, rows }
}
/** Picks a document in the first box of the page. */
async function attach(name: string) {
  // The file's content is its name, so files with different names differ in content too. The
  // mocked picker keeps giving this file until the next call replaces it.
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File([name], name)))
  // A box that is filled no longer shows this text. Two calls in a row therefore fill two boxes,
  // as the first test does with the letter and its enclosure.
  fireEvent.click((await screen.findAllByText('Pilih dokumen Anda'))[0] as HTMLElement)
  await screen.findAllByText(name)
}

it('goes from its author to the first review, back with what is to be revised, and on with its number', async () => {
  const { rows } = await openLetters('konseptor.kwarcab')
  const count = rows.length
  openApp('/surat-keluar-page')
  await tap('Tambah')
  await tap('Kirim')
  await screen.findByText('Template wajib diisi')
  await fill('Perihal', 'Undangan Jambore')
  await choose('Bidang', 'Bidang Humas')
  await pickDay('Tanggal Surat Keluar', '2026-12-01')
  await choose('Tanda Tangan / Tujuan', 'Ka Kwarcab')
  await choose('Jenis Surat Keluar', 'Surat Undangan')
  await attach('undangan.docx')
  await attach('denah.png')
  // The back end carries the request out, but the app never hears of it. Sending again must
  // recognise the stored letter, so the number of rows grows by one and not by two.
  const answerAgain = loseAnswers('surat-keluar/create')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Surat Keluar')
  expect(rows.length).toBe(count + 1)
  // New letters stand first in the rows. The reference stays good through the rest of the test,
  // because the back end changes this same object.
  const letter = rows[0] as (typeof rows)[0]
  expect(letter).toMatchObject({ perihal: 'Undangan Jambore', posisi: 'Kepala Sekretariat Kwarcab', sifat: '' })

  await as('kepala.kwarcab')
  open(letter.id)
  await tap('Tinjau Ulang')
  await tap('Simpan')
  await screen.findByText('Form tidak boleh kosong')
  await fill('Catatan', 'Tanggal keliru')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil di tinjau ulang')
  expect(letter).toMatchObject({ posisi: 'Konseptor Kwarcab', status: 'Surat Ditinjau Ulang' })

  await as('konseptor.kwarcab')
  open(letter.id)
  await screen.findByText('Tanggal keliru')
  // Taken before the correction, to compare the address of the document afterwards. The new file
  // has the same name, so only url_doc can tell that it was replaced.
  const [before] = letter.lampirans
  await tap('Edit')
  await tap('Ubah/Revisi')
  await attach('undangan.docx')
  await screen.findByText('Ubah/Revisi')
  const editAgain = loseAnswers('surat-keluar/update')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  editAgain()
  // The form changes between the lost answer and the second sending. The app then has to say that
  // the first version is already stored, and revisi stays at 1, so the second sending does not
  // count as another revision.
  await fill('Ringkasan Surat', 'Terlambat')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Surat Keluar')
  screen.getByText(/^Yang pertama sudah tersimpan/)
  expect(letter.lampirans[0]?.url_doc).not.toBe(before?.url_doc)
  expect(letter.lainnya.map(({ filename }) => filename)).toEqual(['denah.png'])
  expect(letter).toMatchObject({ posisi: 'Kepala Sekretariat Kwarcab', revisi: 1, tanggal: '2026-12-01' })

  await as('kepala.kwarcab')
  open(letter.id)
  await tap('Setujui')
  // By default the library folds a line break into a space before it compares. String as the
  // normalizer leaves the text as it is, so the break in the expected words has to be there on the
  // screen.
  await screen.findByText('Surat ini belum memiliki nomor\nSebagai Kepala Sekretariat Kwarcab', { normalizer: String })
  // Here the request fails without any effect, unlike a lost answer. The letter stays with this
  // office, and so the number can still be added before the approval is tried again.
  const approvesAgain = failAt('surat-keluar/approval')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  approvesAgain()
  await tap('Tutup')
  await tap('Ubah')
  await fill('Nomor Surat', '12/2026')
  await tap('Simpan')
  await screen.findByText('Berhasil mengubah nomor surat')
  await tap('Tutup')
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText('Surat Berhasil di setujui')
  // What was written for the refusal has gone with it.
  expect(letter.notes.map(({ catatan }) => catatan)).toEqual(['Tanggal keliru'])
  expect(letter).toMatchObject({ posisi: 'Sekretaris Kwarcab', nomor: '12/2026' })
})

it('goes from the secretary by its signature to those who receive it', async () => {
  const { rows, back } = await openLetters('sekretaris.kwarcab')
  const { world } = back
  // Takes the first letter that waits at this office. The cast hides a missing one, so without
  // such a letter in the sandbox the test breaks at letter.id on the next line.
  const letter = rows.find(({ posisi }) => posisi === 'Sekretaris Kwarcab') as (typeof rows)[0]
  open(letter.id)
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText('Surat Berhasil di setujui')

  await as('ka.kwarcab')
  open(letter.id)
  await tap('Setujui')
  // The role is needed because "Ya" is the name of this radio button and also of the button that
  // confirms the signature further down.
  await tap('Ya', 'radio')
  await fill('Nomor Induk Kependudukan (NIK)', '3273010101800001')
  await fill('Kode Passphrase', 'salah sekali')
  await tap('TTE')
  await tap('Ya')
  await screen.findByText('Passphrase anda salah')
  await tap('Tutup')
  // A wrong passphrase is wiped from the form, while the identity number stays. That is why only
  // the passphrase is filled in again before the second try.
  expect((screen.getByLabelText('Kode Passphrase') as HTMLInputElement).value).toBe('')
  await fill('Kode Passphrase', 'mervosa1')
  await tap('TTE')
  await tap('Ya')
  await screen.findByText('Dokumen berhasil ditandatangani secara elektronik')
  expect(letter).toMatchObject({ posisi: 'Tata Usaha Kwarcab', status: 'Final Approve' })
  // All stored values are joined into one string and searched, so neither the passphrase nor the
  // identity number may lie under any key.
  expect(JSON.stringify(Object.values(localStorage))).not.toMatch(/mervosa1|3273010101800001/)

  await as('tu.kwarcab')
  // Counted before the sending, so that the difference afterwards can be held against the number
  // of receivers: one incoming letter for each of them.
  const received = suratMasuk(world).rows.length
  // Profiles write regions as somebody once typed them.
  session().profile.value = { ...(await session().profile.certain()), propinsi_name: 'JAWA BARAT ' } as UserModel
  open(letter.id)
  await tap('Ditujukan Kepada')
  await tap('Kwarcab', 'combobox')
  await tap(/^Semua/, 'checkbox')
  // More than one button may be called "Tutup" at this moment. The last in the document is the one
  // taken, which closes the list of choices.
  fireEvent.click((await screen.findAllByRole('button', { name: 'Tutup' })).at(-1) as HTMLElement)
  await screen.findByText('Semua kwarcab')
  await tap('Kirim Surat')
  await screen.findByText('Kirim Surat Berhasil')
  expect(letter.posisi).toBeUndefined()
  expect(suratMasuk(world).rows.length - received).toBe(letter.receivers.length)
  // The comparison above would also hold for 0 and 0. This lower bound makes sure that "Semua"
  // really chose many receivers.
  expect(letter.receivers.length).toBeGreaterThan(12)
  await tap('Tutup')
  await screen.findByText(`${letter.receivers.length} Kwarcab`)
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Ditujukan Kepada' })).toBeNull())
})

it('tells whether a letter is signed where the answer was lost, and signs it only once', async () => {
  const { rows, requests } = await openLetters('ka.kwarda')
  const letter = rows.find(({ posisi }) => posisi === 'Ka Kwarda') as (typeof rows)[0]
  open(letter.id)
  await tap('Setujui')
  await tap('Ya', 'radio')
  expect(screen.queryByLabelText('Nomor Induk Kependudukan (NIK)')).toBeNull()
  await fill('Kode Passphrase', 'mervosa1')
  // Nobody signs a text that was never shown to them.
  letter.perihal = 'Undangan lain'
  // The subject was changed after the page had been opened, so the signature must be refused. The
  // form has to be opened and filled again, now for the new text.
  await tap('TTE')
  await tap('Ya')
  await screen.findByText(/^Data sudah berubah/)
  await tap('Setujui')
  await tap('Ya', 'radio')
  await fill('Kode Passphrase', 'mervosa1')
  loseAnswers('validate-passphrase')
  await tap('TTE')
  await tap('Ya')
  await screen.findByText('Dokumen berhasil ditandatangani secara elektronik')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Setujui' })).toBeNull())
  // Two attempts leave one request. The changed letter was refused before the passphrase went out,
  // and after the lost answer the app found out what had happened without sending it again.
  expect(requests.filter((request) => request.includes('validate-passphrase')).length).toBe(1)
  expect(letter.posisi).toBe('Tata Usaha Kwarda')
})

const kwarda = { propinsi_name: 'Jawa Barat' }
const kwarcab = { ...kwarda, kabupaten_name: 'Kota Bandung' }
// The level of the office chooses the place. The national office signs in Jakarta even with a
// region in its profile, a kwarda takes the province, and a kwarcab takes the town: "Kota Bandung"
// and not "Jawa Barat" for the fourth row.
it.each([
  ['sesjen.dolvek', kwarcab, 'Jakarta'],
  ['ka.kwarda', kwarcab, 'Jawa Barat'],
  ['sekretaris.kwarda', kwarda, 'Jawa Barat'],
  ['sekretaris.kwarcab', kwarcab, 'Kota Bandung'],
  ['sekretaris.kwarcab', {}, ''],
])('lets %s of %j sign in "%s"', async (uid, names, place) => {
  await openSandboxAs(uid)
  session().profile.value = UserModel.fromJson(names)
  expect(new PassphraseController(1).getLokasi()).toBe(place)
})

it.each(['Setujui', 'Tinjau Ulang'])(
  'does "%s" for one office, also by somebody who stands in for the next one',
  async (deed) => {
    // This account may decide for the next office as well. The right alone would therefore let an
    // old confirmation through, and only a comparison of the office then and now stops it.
    const { rows } = await openLetters('kwarcab')
    const letter = rows.find(({ posisi }) => posisi === 'Kepala Sekretariat Kwarcab') as (typeof rows)[0]
    open(letter.id)
    await tap(deed)
    if (deed === 'Tinjau Ulang') {
      await fill('Catatan', 'Tanggal keliru')
      await tap('Simpan')
    }
    // Somebody else is faster.
    letter.posisi = 'Sekretaris Kwarcab'
    await tap('Ya')
    await screen.findByText(/^Data sudah berubah/)
    // The letter stays where the colleague brought it. Had the late confirmation counted, it would
    // stand one office further, or back with its author.
    expect(letter.posisi).toBe('Sekretaris Kwarcab')
  },
)

it('passes a letter on once where the answer was lost, also by somebody who stands in for the next office', async () => {
  const { rows } = await openLetters('kwarcab')
  const letter = rows.find(({ posisi }) => posisi === 'Kepala Sekretariat Kwarcab') as (typeof rows)[0]
  open(letter.id)
  const hear = loseAnswers('surat-keluar/approval')
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  // The back end has already passed the letter on, although the page still offers the decision for
  // the office before.
  expect(letter.posisi).toBe('Sekretaris Kwarcab')
  await tap('Setujui')
  await tap('Ya')
  // The app cannot know whether this person or somebody else passed the letter on, so it says that
  // it may have been their own decision. It also takes the buttons away, so that a third tap
  // cannot decide for the next office.
  await screen.findByText(/mungkin oleh keputusan Anda sendiri/)
  await waitFor(() => expect(screen.queryByRole('button', { name: /Setujui|Tinjau Ulang/ })).toBeNull())
  expect(letter.posisi).toBe('Sekretaris Kwarcab')
  open(letter.id)
  // Opened anew, the page offers the decision again, because this person also stands in for the
  // secretary. From here it would be a deliberate one.
  await screen.findByRole('button', { name: 'Setujui' })
})

it('refuses whoever has no right to a letter, also beside the app', async () => {
  const { rows } = await openLetters('tu.kwarcab')
  const at = (posisi: string) => rows.find((row) => row.posisi === posisi) as (typeof rows)[0]
  // The passphrase is the one that signs elsewhere in these tests. A refusal can then only come
  // from the missing right and not from a wrong passphrase.
  const signed = { passphrase: 'mervosa1', is_tte: '1', isNIK: '1' }
  const atChair = at('Ka Kwarcab')
  const atClerk = at('Tata Usaha Kwarcab')
  // Kept as text, because the steps are live arrays. Holding on to the arrays themselves would
  // compare them with themselves and hide a step that was added.
  const before = JSON.stringify([atChair.steps, atClerk.steps])
  const ask = async (userID: string, path: string, values: object) => {
    const headers = { Authorization: 'Bearer sandbox', userID, 'Content-Type': 'application/json' }
    const body = JSON.stringify(values)
    return (await fetch(`http://sandbox/api/vadozarav/surat-keluar/${path}`, { method: 'POST', headers, body })).status
  }
  // Each request lacks the right in its own way: the secretary and a chair of another body try to
  // sign, the head of the office tries to approve and to number what has already gone on, and the
  // chair tries to send what lies with the clerk.
  expect(
    await Promise.all([
      ask('sekretaris.kwarcab', 'validate-passphrase', { id_surat: atChair.id, ...signed }),
      ask('ka.kwarda', 'validate-passphrase', { id_surat: atChair.id, ...signed }),
      ask('kepala.kwarcab', `approval/${atChair.id}`, { catatan: '' }),
      ask('kepala.kwarcab', 'penomoran-surat-kwartir', { id_surat: atChair.id, no_surat: '1' }),
      ask('ka.kwarcab', `simpan-ditujukan/${atClerk.id}`, { kwarda: [{ sekolah_id: 91_089, user_ids: [1] }] }),
    ]),
  ).toEqual([403, 403, 403, 403, 403])
  expect(JSON.stringify([atChair.steps, atClerk.steps])).toBe(before)

  open(atChair.id)
  await screen.findByText('Riwayat')
  // The head of the office may still read the letter and its history, but finds no button for it.
  // The page for a review refuses them even when it is opened directly.
  expect(screen.queryByRole('button', { name: /Setujui|Tinjau Ulang|Ditujukan/ })).toBeNull()
  open(atChair.id, '/tinjau-ulang-page')
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
})

it('sends a national letter to units before it gets the number that ends its course', async () => {
  const { rows, back } = await openLetters('ka.dolvek')
  const letter = rows.find(({ posisi }) => posisi === 'Ka Dolvek') as (typeof rows)[0]
  open(letter.id)
  await tap('Setujui')
  // The national headquarters has no other signature to choose.
  await fill('Nomor Induk Kependudukan (NIK)', '3171010101700001')
  await fill('Kode Passphrase', 'mervosa1')
  await tap('TTE')
  await tap('Ya')
  await screen.findByText('Dokumen berhasil ditandatangani secara elektronik')

  await as('tu.dolvek')
  open(letter.id)
  // The checkbox and the button carry the same name. The checkbox has to be ticked first, and the
  // role tells which of the two is meant.
  await tap('Ditujukan Kepada', 'checkbox')
  await tap('Ditujukan Kepada')
  await tap('Simpan')
  await screen.findByText('Pilih Kwarda atau Kwarcab terlebih dahulu')
  await tap('Kwarda', 'combobox')
  await tap('Bengkulu', 'checkbox')
  // A body without a clerk cannot receive anything, so this choice is refused on the spot. It
  // leaves no trace in the result: two were tapped, and the letter later shows "1 Kwarda".
  await screen.findByText('User TU tidak ditemukan di kwarda Bengkulu')
  await tap('Tutup')
  await tap('Riau', 'checkbox')
  await tap('Tutup')
  await tap('Simpan')
  await screen.findByText('Kirim Surat Berhasil')
  await tap('Tutup')
  await screen.findByText('1 Kwarda')
  // A national letter stays with the clerk after it was sent. Only the number ends its course,
  // unlike at a kwarcab, where the sending does.
  expect(letter.posisi).toBe('Tata Usaha Dolvek')

  await tap('Riwayat')
  await screen.findByText(/^Dikirim/)
  await tap('Kembali')
  await tap('Setujui')
  await fill('Nomor Surat', '7/2026')
  const answerAgain = loseAnswers('penomoran-surat')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // Once answers arrive again, the page shows the stored number by itself, with no further tap.
  await waitFor(() => expect(screen.queryAllByText('Nomor Surat : 7/2026').length).toBeGreaterThan(0))
  await fill('Nomor Surat', '8/2026')
  await tap('Simpan')
  // The first number stands. Trying 8/2026 afterwards neither replaces it nor passes silently, but
  // names the one that is stored.
  await screen.findByText('Surat sudah bernomor 7/2026')
  await tap('Riwayat')
  await screen.findByText(/^Diberi nomor/)
  expect(letter).toMatchObject({ posisi: undefined, nomor: '7/2026' })
  // The copy that Riau received was sent before there was a number. It has to get the number
  // later, together with the letter itself.
  expect(suratMasuk(back.world).rows[0]).toMatchObject({ perihal: letter.perihal, nomor: '7/2026' })
})

it('finishes a letter that goes to none of the headquarters, after a question', async () => {
  const { rows } = await openLetters('tu.dolvek')
  const at = (posisi: string) => rows.find((row) => row.posisi === posisi) as (typeof rows)[0]
  const national = at('Tata Usaha Dolvek')
  open(national.id)
  await tap('Setujui')
  await fill('Nomor Surat', '9/2026')
  await tap('Simpan')
  await screen.findByText(/^Surat belum dikirim/)
  await tap('Batal')
  // Answering the question with "Batal" must leave the letter untouched, so the number is not
  // stored ahead of the answer.
  expect(national.nomor).toBe('')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Penomoran berhasil')
  expect(national).toMatchObject({ posisi: undefined, nomor: '9/2026' })

  await as('tu.kwarcab')
  const letter = at('Tata Usaha Kwarcab')
  open(letter.id)
  await tap('Ditujukan Kepada')
  await tap('Kirim Surat')
  await screen.findByText(/^Surat tidak akan dikirim/)
  const answerAgain = loseAnswers('simpan-ditujukan')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Kirim Surat')
  await tap('Ya')
  await screen.findByText(/^Surat selesai tanpa dikirim/)
  expect(letter).toMatchObject({ posisi: undefined, receivers: [] })
  // Two sendings, one of them with a lost answer, leave a single closing step in the history.
  expect(letter.steps.filter(({ status }) => status === 'Diselesaikan')).toHaveLength(1)
})

it('takes nothing that a colleague did meanwhile for what was sent in vain', async () => {
  const { rows, back } = await openLetters('tu.kwarcab')
  const letter = rows.find(({ posisi }) => posisi === 'Tata Usaha Kwarcab') as (typeof rows)[0]
  open(letter.id)
  await tap('Ditujukan Kepada')
  await tap('Kwarda', 'combobox')
  await tap('Riau', 'checkbox')
  fireEvent.click((await screen.findAllByRole('button', { name: 'Tutup' })).at(-1) as HTMLElement)
  // The sending has no effect this time. The receiver that is added next is therefore a
  // colleague's doing, and the app must not report it as its own success.
  const sendsAgain = failAt('simpan-ditujukan')
  await tap('Kirim Surat')
  await screen.findByText('Server sedang bermasalah')
  sendsAgain()
  letter.receivers.push(back.world.bodies.dolvek)
  await tap('Tutup')
  await tap('Kirim Surat')
  await screen.findByText('Surat sudah dikirim ke Dolvek')
  await tap('Tutup')
  // Nor does it go out once more from a page that is older, unless somebody means it.
  await tap('Ditujukan Kepada')
  await screen.findByRole('button', { name: 'Kirim Surat' })
  // Changes the letter after the page has loaded. The page knows of Dolvek only, so the first tap
  // brings a warning with all three receivers, and the second tap counts as meant.
  letter.receivers.push(...back.world.bodies.below(back.world.bodies.dolvek).slice(0, 2))
  await tap('Kirim Surat')
  await screen.findByText('Surat sudah dikirim ke Dolvek, 2 Kwarda')
  await tap('Tutup')
  await tap('Kirim Surat')
  await screen.findByText('Kirim Surat Berhasil')
  await tap('Tutup')

  await as('konseptor.kwarcab')
  openApp('/add-surat-keluar-page')
  await fill('Perihal', 'Undangan Jambore')
  await choose('Bidang', 'Bidang Humas')
  await pickDay('Tanggal Surat Keluar', '2026-12-01')
  await choose('Tanda Tangan / Tujuan', 'Ka Kwarcab')
  await choose('Jenis Surat Keluar', 'Surat Undangan')
  await attach('undangan.docx')
  const createsAgain = failAt('surat-keluar/create')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  createsAgain()
  // Same subject as the letter on the form and created just now, but dated the 9th and not the
  // 1st. A search by subject and time alone would mistake it for the letter whose sending failed.
  const other = { perihal: 'Undangan Jambore', ringkasan: '', tanggal: '2026-12-09', createdAt: Date.now() }
  // Leaves the id out, so that the copy does not enter the sandbox under the id of the letter it
  // is made from.
  const { id, ...template } = letter
  const count = rows.length
  suratKeluar(back.world).add({ ...template, ...other })
  await tap('Tutup')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Surat Keluar')
  // One letter from the colleague and one from the form. A count of one more would mean that the
  // app took the colleague's letter for its own.
  expect(rows.length).toBe(count + 2)
})

it('takes no letter that a colleague has corrected for the own correction, where only its files tell', async () => {
  const { rows } = await openLetters('konseptor.kwarcab')
  const letter = rows.find(({ role }) => role === 'Konseptor Kwarcab') as (typeof rows)[0]
  // Puts the letter back with its author as if it had been reviewed, which saves the way through
  // the other office.
  Object.assign(letter, { posisi: 'Konseptor Kwarcab', status: 'Surat Ditinjau Ulang' })
  open(letter.id, '/add-surat-keluar-page')
  await tap('Ubah/Revisi')
  await attach('baru.docx')
  const updatesAgain = failAt('surat-keluar/update')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  updatesAgain()
  // Brings the letter to the same office and status that the own correction would have reached.
  // Nothing but the documents can now show that it was somebody else's.
  Object.assign(letter, { posisi: 'Kepala Sekretariat Kwarcab', status: '' })
  await tap('Tutup')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Surat sudah diteruskan dengan isi lain')
})
