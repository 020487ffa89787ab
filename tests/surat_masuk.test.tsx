// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import type { RouteName } from '@/utils/route'
import { nota } from '../sandbox/data/surat_keluar'
import { suratMasuk, targetsOf } from '../sandbox/data/surat_masuk'
import { choose, fill, openApp, pickDay, tap } from './app'
import { failAt, loseAnswers, openSandbox, quiet, signInAs } from './sandbox'

vi.mock('@/platform/picking')
URL.createObjectURL = (file) => `blob:${(file as File).name}`

/**
 * The cast gives every letter page the signature of the detail page, which takes the id as text.
 */
const open = (name: RouteName, id: number) => openApp(name as '/detail-surat-masuk-page', `${id}`)
/** The next person takes the phone, once the last dialog is closed. */
async function as(uid: string) {
  // The tap fails where no dialog is open, so each step before a change of person has to end with
  // a message on the screen.
  await tap('Tutup')
  await signInAs(`${uid}@mervosa.test`)
}

/**
 * The rows are live: what a test changes in them is what the back end answers with next. The
 * function at searches anew at each call, so a letter that has moved on is no longer found under
 * its old office and has to be kept in a variable.
 */
async function openLetters(uid: string) {
  const sandbox = await openSandbox({ email: `${uid}@mervosa.test` })
  const { rows } = suratMasuk(sandbox.back.world)
  /** The first one that stands there. */
  const at = (posisi: string) => rows.find((row) => row.posisi === posisi) as (typeof rows)[0]
  return { ...sandbox, rows, at }
}
async function attach(name: string) {
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], name)))
  const found = await screen.findAllByText('Pilih dokumen Anda')
  // Takes the last empty box, so that the page may show other boxes before it.
  fireEvent.click(found.at(-1) as HTMLElement)
  // Where a photo will do as well, it is asked for.
  const file = screen.queryByRole('button', { name: 'File' })
  // The button "File" is there only where there is a choice between photo and file. Elsewhere the
  // picker has been called by the first click already.
  if (file) fireEvent.click(file)
  await screen.findByText(name)
}

it('registers a letter once with its documents, also where the answer was lost', async () => {
  const { rows } = await openLetters('tu.kwarda')
  const count = rows.length
  openApp('/surat-masuk-page')
  await tap('Tambah')
  await tap('Kirim')
  await screen.findByText('Asal Surat tidak boleh kosong')
  // Both complaints come from the same tap, so the check of the fields does not stop before the
  // documents are looked at.
  screen.getByText('Pilih lampiran/dokumen terlebih dahulu!')

  await fill('Asal Surat', 'Dinas Sosial')
  await fill('Perihal', 'Undangan Bakti Desa')
  await fill('Nomor WhatsApp', '0812-3')
  await pickDay('Tanggal Surat', '2026-12-01')
  await pickDay('Tanggal Surat Masuk', '2026-12-03')
  await choose('Sifat Surat', 'Rutin')
  // One at a time, since attach waits for the name to appear before the next box is looked for.
  // The order is compared further down.
  for (const name of ['undangan.pdf', 'denah.png', 'rincian.docx']) await attach(name)
  const answerAgain = loseAnswers('surat-masuk/create')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Surat Masuk')

  expect(rows.length).toBe(count + 1)
  // The form shows words, but the letter stores a number for its kind: "Rutin" arrives as 13. The
  // day of the letter and the day of its arrival are two fields, and tanggal holds the first, the
  // 1st and not the 3rd.
  expect(rows[0]).toMatchObject({ asal: 'Dinas Sosial', tanggal: '2026-12-01', sifat: 13, posisi: 'Tata Usaha Kwarda' })
  expect(rows[0]?.lampiran.map(({ filename }) => filename)).toEqual(['undangan.pdf', 'denah.png', 'rincian.docx'])

  // The list that it was registered from shows what was done with it meanwhile.
  Object.assign(rows[0] ?? {}, { posisi: 'Kepala Sekretariat Kwarda' })
  await tap('Tutup')
  await tap('Kembali')
  await waitFor(() => {
    // The expression matches the three labels that a letter's state can have here, which keeps
    // other pictures out. The newest letter stands first, so the first match belongs to the one
    // just registered.
    const [first] = screen.getAllByRole('img', { name: /Menunggu|diproses|Selesai/ })
    expect(first?.getAttribute('aria-label')).toBe('Sedang diproses')
  })
})

it('goes from the clerk to the chair, each with a note and a choice of their own', async () => {
  const { at, back } = await openLetters('tu.kwarda')
  const letter = at('Tata Usaha Kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await tap('Simpan dan Teruskan')
  await screen.findByText('Catatan harus diisi')
  await fill('Catatan', 'Mohon arahan')
  await tap('Simpan dan Teruskan')
  // The blanks around the number are there on purpose. The letter must end up with "77".
  await fill('Nomor Agenda', ' 77 ')
  // Only the request for the number fails, which is separate from the one that passes the letter
  // on. After the second try both must be done: the letter is with the next office and has its
  // number.
  const numbersAgain = failAt('update-agenda')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  numbersAgain()
  await tap('Tutup')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('No agenda surat Berhasil di simpan')
  expect(letter).toMatchObject({ posisi: 'Kepala Sekretariat Kwarda', agenda: '77' })

  await as('kepala.kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await screen.findByText('Mohon arahan')
  await fill('Catatan', 'Untuk Waka')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Tujuan Surat tidak boleh kosong')
  // Without a receiver the letter must not move, even though the question was already answered
  // with "Ya".
  expect(letter.posisi).toBe('Kepala Sekretariat Kwarda')
  await tap('Ditujukan kepada')
  await tap('Pimpinan')
  await tap('Waka/Kapus Kwarda', 'checkbox')
  await tap('Simpan')
  // Waits until the back end has the choice, and then until the app is quiet. Passing the letter
  // on earlier could meet a page that still knows of no receiver.
  await waitFor(() => expect(letter.ditujukan.length).toBe(1))
  await quiet()
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')

  await as('sekretaris.kwarda')
  openApp('/surat-masuk-page')
  // The subject may appear more than once in the list, so the first match is opened.
  fireEvent.click((await screen.findAllByText(letter.perihal))[0] as HTMLElement)
  await tap('Disposisi')
  await tap('Bendahara Kwarda', 'checkbox')
  // A colleague chooses, too.
  letter.disposisi = targetsOf(letter.body).flatMap(({ id, nama }) => (nama.startsWith('Waka') ? id : []))
  // The colleague's choice is already in the letter, but the open page does not show it. The own
  // choice is then stored while its answer gets lost, which makes the next tap a repetition.
  const hear = loseAnswers('simpan-disposisi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  await tap('Simpan')
  await screen.findByRole('button', { name: 'Simpan dan Teruskan' })
  // One from the colleague and one chosen here. A single entry would mean that one had overwritten
  // the other, and three that the repetition was stored twice.
  expect(letter.disposisi.length).toBe(2)
  await fill('Catatan', 'Siapkan anggaran')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')
  expect(letter.posisi).toBe('Ka Kwarda')

  await as('ka.kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await screen.findByText('Siapkan anggaran')
  await fill('Catatan', 'Hadir')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')
  // No office is left after the chair, and an undefined posisi stands for a finished letter.
  expect(letter.posisi).toBeUndefined()
  await tap('Tutup')
  await tap('Riwayat')
  // One name for each of the four who handled the letter. A name may stand in several places, so
  // at least one match is enough.
  for (const name of ['Yayan Suryana', 'Oman Rohman', 'Ujang Kosasih', 'Asep Sunandar'])
    expect((await screen.findAllByText(new RegExp(name))).length).toBeGreaterThan(0)

  // The deputy was chosen as a receiver two offices earlier. The newest notice comes first, and
  // its key has to be the letter's id, written as text.
  const waka = back.world.accountOf('waka.kwarda')
  expect(waka && back.world.noticesOf(waka)[0]?.key).toBe(`${letter.id}`)
})

it('gives the number of the agenda to a letter that has gone on without it', async () => {
  const { at, requests } = await openLetters('tu.kwarda')
  const letter = at('Tata Usaha Kwarda')
  open('/detail-surat-masuk-disposisi-page', letter.id)
  await tap('Simpan dan Teruskan')
  await fill('Nomor Agenda', '78')
  // The letter is passed on first and numbered by a second request. With the first answer lost,
  // the second request never goes out, so the letter moves on without its number.
  const answerAgain = loseAnswers('surat-masuk/approval')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  expect(letter).toMatchObject({ posisi: 'Kepala Sekretariat Kwarda', agenda: undefined })
  await tap('Batal')
  // The page now offers the number on its own, apart from passing the letter on. Going the usual
  // way again would move the letter past an office that has not seen it.
  await tap('Nomor Agenda')
  await fill('Nomor Agenda', '78')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('No agenda surat Berhasil di simpan')
  expect(letter).toMatchObject({ posisi: 'Kepala Sekretariat Kwarda', agenda: '78' })
  // The whole course needs a single approval. A second one would have been a decision for the next
  // office.
  expect(requests.filter((one) => one.includes('approval')).length).toBe(1)
})

it('does not pass a letter on for the next office, where somebody stands in for both', async () => {
  // This account may act as secretary and as chair. The back end would accept the late decision
  // for either of them, so the app has to notice that the office has changed.
  const { at } = await openLetters('kwarda')
  const letter = at('Sekretaris Kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await fill('Catatan', 'Dari sekretaris')
  letter.posisi = 'Ka Kwarda'
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText(/^Data sudah berubah/)
  expect(letter.posisi).toBe('Ka Kwarda')
  // The note was written as the secretary. It is cleared, so that it cannot go out by mistake as
  // the word of the chair.
  await waitFor(() => expect(screen.getByLabelText('Catatan')).toHaveProperty('value', ''))
})

it('asks those to whom a letter was addressed for one answer, which can bring it back', async () => {
  const { rows } = await openLetters('waka.kwarda')
  // A letter without an office has finished its course. The level keeps out those of other bodies,
  // which this deputy could not answer.
  const letter = rows.find(({ posisi, body }) => !posisi && body.level === 'kwarda') as (typeof rows)[0]
  open('/detail-surat-masuk-disposisi-page', letter.id)
  await tap('Beri Tanggapan')
  await fill('Tanggapan', 'Anggaran belum siap')
  await tap('Kembalikan Ke Sekretaris Kwarda', 'checkbox')
  const answerAgain = loseAnswers('surat-masuk/approval')
  await tap('Kirim')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Kirim')
  await screen.findByText('Anggaran belum siap')
  // Two taps on "Kirim" with a lost answer in between may store only one answer.
  expect(letter.notes.filter(({ is_tanggapan }) => is_tanggapan).length).toBe(1)
  // The ticked box gives the finished letter an office again, so the undefined posisi that it was
  // chosen by is gone.
  expect(letter.posisi).toBe('Sekretaris Kwarda')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Beri Tanggapan' })).toBeNull())
})

it('takes nothing that a colleague did meanwhile for what was sent in vain', async () => {
  const { rows, at } = await openLetters('waka.kwarda')
  const letter = rows.find(({ posisi, body }) => !posisi && body.level === 'kwarda') as (typeof rows)[0]
  open('/detail-surat-masuk-disposisi-page', letter.id)
  await tap('Beri Tanggapan')
  await fill('Tanggapan', 'Setuju')
  const answers = failAt('surat-masuk/approval')
  await tap('Kirim')
  await screen.findByText('Surat gagal di setujui')
  answers()
  // Differs from the person in this test by office alone. The text is the same and the time is
  // now, so a comparison of the words would not be enough to tell whose answer it is.
  const colleague = { nama_jabatan: 'Bendahara Kwarda', role: 'Bendahara Kwarda', created_at: new Date().toISOString() }
  letter.notes.push({ ...colleague, catatan: 'Setuju', is_tanggapan: true })
  await tap('Tutup')
  await tap('Kirim')
  await screen.findByText('Surat Berhasil di setujui')
  // Both answers have the same words, one from the colleague and one from the deputy. Only one
  // would mean that the app had taken the colleague's for its own and sent nothing.
  expect(letter.notes.filter(({ catatan }) => catatan === 'Setuju').length).toBe(2)

  await as('kabid.dolvek')
  const forwarded = at('Kabid Dolvek')
  open('/detail-surat-masuk-page', forwarded.id)
  await tap('Teruskan Surat')
  await tap('Teruskan Kepada', 'combobox')
  await tap('Pusat Informasi', 'option')
  // Closes the open list of departments, so that the button on the page can be reached again.
  fireEvent.keyDown(document.body, { key: 'Escape' })
  const forwardsAgain = failAt('/teruskan/')
  await tap('Teruskan Surat')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  forwardsAgain()
  forwarded.isForwarded = true
  // The newest step stands first. It names another department than the one chosen here, so the
  // letter counts as forwarded, but not as wished.
  forwarded.steps.unshift({ ...colleague, status: 'Surat Diteruskan', bidang: ['Pusat Penelitian'] })
  await tap('Teruskan Surat')
  await tap('Ya')
  await screen.findByText('Surat sudah diteruskan ke Pusat Penelitian')
})

it('lets a department head forward a letter, and the national clerk correct one without losing its documents', async () => {
  const { at } = await openLetters('kabid.dolvek')
  const forwarded = at('Kabid Dolvek')
  open('/detail-surat-masuk-page', forwarded.id)
  await tap('Teruskan Surat')
  await tap('Teruskan Kepada', 'combobox')
  await tap('Pusat Informasi', 'option')
  fireEvent.keyDown(document.body, { key: 'Escape' })
  const answerAgain = loseAnswers('/teruskan/')
  await tap('Teruskan Surat')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // Others are another wish. The first department has the letter already.
  const chooseOther = async () => {
    await tap('Teruskan Kepada', 'combobox')
    await tap('Pusat Pendidikan dan Pelatihan', 'option')
    fireEvent.keyDown(document.body, { key: 'Escape' })
    await tap('Teruskan Surat')
    await tap('Ya')
  }
  // The choice is no longer the one that was sent when the answer got lost. The first tap
  // therefore only warns that the earlier one may be stored, and the same steps have to be
  // repeated to go on.
  await chooseOther()
  await screen.findByText(/Yang dikirim sebelumnya mungkin sudah tersimpan$/)
  await chooseOther()
  await screen.findByText('Surat Berhasil Diteruskan')
  expect(forwarded.steps[0]).toMatchObject({ bidang: ['Pusat Informasi'] })

  await as('tu.dolvek')
  const letter = at('Sekretaris Sesjen Dolvek')
  // Remembered for the comparison after the correction. The count of documents below relies on the
  // back end storing a new array, because this one would grow along if a document were added to
  // it.
  const { lampiran, sifat, klasifikasi } = letter
  open('/detail-surat-masuk-page', letter.id)
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await fill('Perihal', 'Perihal baru')
  await attach('tambahan.pdf')
  const { posisi } = letter
  // Moves the letter on for a moment, so that the correction comes too late and is refused. The
  // form keeps its entries, and they go through once the letter is back in its place.
  letter.posisi = 'Sesjen Dolvek'
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Surat sudah diteruskan')
  await tap('Tutup')
  letter.posisi = posisi
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengubah Surat Masuk')
  await tap('Tutup')
  // The form sends the whole letter. The fields that nobody touched must come out as they went in
  // and not be emptied by the correction.
  expect(letter).toMatchObject({ perihal: 'Perihal baru', sifat, klasifikasi })
  expect(letter.lampiran.length).toBe(lampiran.length + 1)

  const remove = async () => {
    await tap('Pilihan lain')
    await tap('Hapus', 'menuitem')
    await tap('Ya')
  }
  const deletedAgain = loseAnswers('surat-masuk/delete')
  await remove()
  await screen.findByText(/^Koneksi terputus/)
  deletedAgain()
  // The letter is already gone when this second attempt arrives. That must count as success and
  // not as a letter that cannot be found.
  await remove()
  await screen.findByText('Berhasil Menghapus Surat')
  expect(at('Sekretaris Sesjen Dolvek')).not.toBe(letter)
})

it('answers a finished memo and files a document with it, each once', async () => {
  const { back } = await openLetters('ka.dolvek')
  const memo = nota(back.world).rows.find(({ posisi, body }) => !posisi && body.level === 'dolvek')
  // Stops with a clear message if the sandbox has no such memo, and lets the code below use memo
  // without further checks.
  if (!memo) throw new Error('No memo is finished')
  const twice = async (path: string, button: string) => {
    // Loses only the answers to POST requests, so the page can still load what it shows. The
    // undefined leaves the parameter before it at its default.
    const answerAgain = loseAnswers(path, undefined, 'POST')
    await tap(button)
    await screen.findByText(/^Koneksi terputus/)
    answerAgain()
    await tap(button)
    await quiet()
    // The button goes away once the form is done. Together with the counts below this shows that
    // the second tap was understood as a repetition.
    await waitFor(() => expect(screen.queryByRole('button', { name: button })).toBeNull())
  }
  open('/form-tanggapan-page', memo.id)
  await fill('Tanggapan', 'Disetujui sebagian')
  await twice('/approve', 'Kirim')
  expect(memo.notes.filter(({ catatan }) => catatan === 'Disetujui sebagian').length).toBe(1)

  const count = memo.arsip.length
  open('/form-lampiran-page', memo.id)
  await fill('Nama', 'Kuitansi')
  await fill('Nomor Nota', '12')
  await fill('Deskripsi', 'Pembelian tenda')
  await attach('kuitansi.pdf')
  await twice('nota-arsip', 'Simpan')
  expect(memo.arsip.length).toBe(count + 1)
})

it('shows a letter to nobody else, and lets nobody else decide about it', async () => {
  const { at, back } = await openLetters('konseptor.kwarcab')
  const letter = at('Ka Kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await screen.findByText('Anda tidak memiliki akses')

  // Asks the back end directly, since the page above offers no button to this person. The
  // treasurer belongs to the same kwarda as the letter, but does not hold the office where it
  // lies.
  const tell = (path: string, body: object) =>
    back.app.request(`/api/vadozarav/surat-masuk/${path}`, {
      method: 'POST',
      headers: { Authorization: 'Bearer sandbox', userID: 'bendahara.kwarda', 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    })
  // The requests cover a decision, an answer, the choice of receivers, the number and a
  // correction. The last one has an empty subject, so its 403 shows that the right is checked
  // before the content.
  const answers = [
    tell(`approval/${letter.id}`, { catatan: 'Setuju' }),
    tell(`approval/${letter.id}`, { catatan: 'Setuju', is_tanggapan: 1 }),
    tell('simpan_ditujukan_kepada', { id_surat: letter.id, id_jabatan: ['211'] }),
    tell(`update-agenda/${letter.id}`, { no_agenda: '1' }),
    tell(`update/${letter.id}`, { perihal_surat: '' }),
  ]
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([403, 403, 403, 403, 403])
})

it('finds letters by subject and days', async () => {
  const { requests } = await openLetters('tu.kwarda')
  openApp('/surat-masuk-page')
  // The "&" would end the parameter early if it were sent as it is. In the address it has to
  // arrive as %26, with the blanks as %20.
  fireEvent.change(await screen.findByRole('searchbox'), { target: { value: 'Tenda & tali' } })
  fireEvent.submit(screen.getByRole('searchbox'))
  await tap('Saring')
  await pickDay('Dari', '2026-12-01')
  await pickDay('Sampai', '2026-12-20')
  await tap('OK')
  await screen.findByText('Belum ada surat masuk')
  // Changing the tab must keep the days and the subject, so the next request carries the new
  // status together with both filters.
  await tap('Belum dibaca', 'tab')
  const days = 'tanggal_mulai=2026-12-01&tanggal_selesai=2026-12-20&perihal=Tenda%20%26%20tali'
  await waitFor(() => expect(requests.at(-1)).toContain(`status=Surat%20Telah%20Diterima&${days}`))
  await tap('Hapus rentang tanggal')
  // Without a range the two dates are still sent, but empty.
  await waitFor(() => expect(requests.at(-1)).toContain('tanggal_mulai=&tanggal_selesai=&perihal='))
})
