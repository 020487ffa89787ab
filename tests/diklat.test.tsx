// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { refreshShown } from '@/state/shown'
import { pelatihan, type Sesi } from '../sandbox/data/pelatihan'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandboxAs, quiet } from './sandbox'

vi.mock('@/platform/picking')

/** What the next tap on the camera reads. */
let code = ''
// The camera becomes a button. It reads code at the moment of the tap, so a test may set it after
// this replacement has been made.
vi.mock('@/components/scanner/scanner_view', () => ({
  default: ({ onScanned }: { onScanned: (code: string) => void }) => (
    <button type="button" aria-label="Kamera" onClick={() => onScanned(code)} />
  ),
}))

const { TZ } = process.env
beforeEach(() => {
  // Makassar is one hour ahead of Jakarta, so the clock stands at 11:00 WITA.
  process.env.TZ = 'Asia/Makassar'
  // Only Date is replaced. It stands still until a test moves it, while real timers go on, which
  // the waiting in findBy and setTimeout needs.
  vi.useFakeTimers({ now: new Date('2027-01-04T10:00:00+07:00'), toFake: ['Date'] })
})
afterEach(() => {
  process.env.TZ = TZ
  vi.useRealTimers()
})

/**
 * Signs in and hands out the live records of the sandbox: the first training, its first two
 * sessions and its first participant. Tests read them to see what arrived and change them to play
 * a colleague. The missing cases throw, so that the tests need no checks of their own.
 */
async function openTraining(uid: string) {
  const { back, requests } = await openSandboxAs(uid)
  const [training] = pelatihan(back.world).rows
  const [over, running] = training?.sesi ?? []
  const budi = training?.peserta[0]
  if (!training || !over || !running || !budi) throw new Error('There is no training')
  // Lists draw all their rows here, and a few will do.
  training.peserta.splice(12)
  // Removes the answers of participants who were cut off above, so that whoever is taken from
  // jawaban is also in the list.
  for (const one of over.jawaban.keys()) if (!training.peserta.includes(one)) over.jawaban.delete(one)
  return { training, over, running, budi, requests }
}
async function pick(name: string) {
  // Gives the preview an address that can be told apart by the name of the file.
  URL.createObjectURL = () => `blob:${name}`
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File([name], name)))
  fireEvent.click(await screen.findByText('Pilih dokumen Anda'))
  // Waits until the file is shown, so that a second pick does not overtake the first.
  await screen.findByText(name)
}

it('leads a participant from the home to a session, in the time of the phone, where they say that they are there', async () => {
  const { running, budi } = await openTraining('budi')
  // The session and the camera get the same code, as the scan counts only if they agree.
  running.kode = code = `SESI-${running.id}-uji`
  openApp('/e-diklat-page')
  await screen.findByText('Hari Ini')
  fireEvent.click(await screen.findByText(running.nama))
  // This span holds the present 11:00 WITA, so the session is running and the button for the scan
  // is offered.
  await screen.findAllByText('Senin, 4 Januari 2027 | 10:30 - 12:30 WITA')
  await tap('Pindai Presensi')
  await tap('Kamera')
  await screen.findByText('Presensi Berhasil')
  await tap('Tutup')
  await screen.findByText('Presensi Hadir')
  // Looks into the back end too, since the message alone does not show that the presence was
  // recorded.
  expect(running.hadir.has(budi)).toBe(true)
  expect(screen.queryByRole('button', { name: 'Pindai Presensi' })).toBeNull()
})

it('hands in two documents as a task, and later exchanges one of them', async () => {
  const { running, budi } = await openTraining('budi')
  openApp('/session-diklat-page', running.id)
  await tap('Kumpulkan')
  await pick('laporan.pdf')
  await pick('peta.jpg')
  // The request still reaches the back end and only its answer is lost, until hear is called.
  const hear = loseAnswers('kirim-tugas')
  await tap('Kirim')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  const sentAt = running.pengumpulan.get(budi)?.at
  // A minute passes, so that a second submission would be recorded with another time than the
  // first.
  vi.setSystemTime(Date.now() + 60_000)
  await tap('Kirim')
  await screen.findByText('Tugas Berhasil Dikirim')
  await tap('Tutup')
  // Sent once more, they might be late.
  expect(running.pengumpulan.get(budi)?.at).toBe(sentAt)
  const files = () => running.pengumpulan.get(budi)?.lampiran ?? []
  // Only the endings and their order are compared, not the names under which the back end keeps
  // the files.
  expect(files()).toMatchObject([/\.pdf$/, /\.jpg$/].map((name) => expect.stringMatching(name)))

  await tap('Ubah')
  // Who only looks is not late.
  expect((await screen.findByRole('button', { name: 'Kirim' })).getAttribute('aria-disabled')).toBe('true')
  // Takes away the second document alone. The first one is not picked again and must still be
  // there after sending.
  await tap('Hapus Lampiran Tugas 2')
  await pick('peta baru.png')
  await tap('Kirim')
  await screen.findByText('Tugas Berhasil Dikirim')
  expect(files()).toMatchObject([/\.pdf$/, /\.png$/].map((name) => expect.stringMatching(name)))
})

it('rates a session once, also when the answer was lost', async () => {
  const { over, budi, requests } = await openTraining('budi')
  openApp('/session-diklat-page', over.id)
  await tap('Evaluasi')
  for (const score of await screen.findAllByRole('radio', { name: '4, Baik' })) fireEvent.click(score)
  // The success message below appears while answers are still being lost, so the page has to find
  // out in another way that the rating was kept.
  const hear = loseAnswers('e-diklat/evaluasi')
  await tap('Simpan')
  await tap('Selesai')
  await screen.findByText('Evaluasi Disimpan')
  hear()
  expect(over.hasilEvaluasi.get(budi)?.get(1)?.skor).toBe(4)
  // Sending it again would also end in the right score, so the requests are counted.
  expect(requests.filter((request) => request === 'POST e-diklat/evaluasi')).toHaveLength(1)
})

it('marks all participants present but two, and never all of them under a search', async () => {
  const { running, training } = await openTraining('gudep')
  openApp('/session-diklat-page', running.id)
  // Holds back the second page of participants, so that everybody is ticked while only a part of
  // them is loaded.
  const letGo = holdAnswers('page=2')
  await tap('Presensi')
  await tap('Semua hadir', 'checkbox')
  // More of them come while the question stands open.
  await letGo()
  await tap('Konfirmasi')
  await screen.findByText('Presensi Berhasil')
  await tap('Tutup')
  // All twelve are present, also those whose rows arrived late.
  expect(running.hadir.size).toBe(training.peserta.length)
  // The row was ticked, so this tap takes the presence away again.
  await tap('Sari Lestari', 'checkbox')
  await tap('Konfirmasi')
  await screen.findByText('Hapus Presensi Berhasil')
  await tap('Tutup')
  const hear = loseAnswers('e-diklat/presensi')
  await tap('Budi Santoso', 'checkbox')
  await tap('Konfirmasi')
  // It was heard: who tries again now would make him present.
  await screen.findByText(/Periksa dulu/)
  hear()
  // Twelve less Sari and Budi makes ten: the page has looked at the record again, though the
  // answer to the second removal was lost.
  await waitFor(() => screen.getByText('10'))
  const search = screen.getByRole('searchbox')
  fireEvent.change(search, { target: { value: 'budi' } })
  fireEvent.keyDown(search, { key: 'Enter' })
  // Under a search the list holds only the matches, and a box for everybody would be misleading
  // there.
  await waitFor(() => expect(screen.queryByRole('checkbox', { name: 'Semua hadir' })).toBeNull())
})

it('does not start a session again that was ended by hand', async () => {
  const { running, requests } = await openTraining('gudep')
  openApp('/session-diklat-page', running.id)
  await tap('Akhiri Sesi')
  await tap('Akhiri')
  await screen.findByText('Berhasil Akhiri Sesi')
  // By the clock the session would still be running. Opening its page again must respect the end
  // set by hand and send no new status.
  openApp('/session-diklat-page', running.id)
  await screen.findByText('Berakhir')
  expect(running.status).toBe(2)
  expect(requests.filter((request) => request.includes('ubah-status'))).toHaveLength(1)
})

it('tells the back end once what the clock says of a session, also where that keeps another status', async () => {
  const { running, requests } = await openTraining('gudep')
  // The back end accepts a new status but goes on answering 0, so what the page loads never agrees
  // with the clock.
  Object.defineProperty(running, 'status', { get: () => 0, set() {} })
  openApp('/session-diklat-page', running.id)
  await screen.findByText('Berlangsung')
  // Real time passes here, in which a page that kept repeating itself would send more requests.
  await new Promise((done) => setTimeout(done, 300))
  expect(requests.filter((request) => request.includes('ubah-status'))).toHaveLength(1)
})

it('shows results to participants once, also when the answer to that was lost, and nobody those of others', async () => {
  const { over } = await openTraining('gudep')
  const [someone] = over.jawaban.keys()
  openApp('/exam-detail-page', over.id)
  const hear = loseAnswers('update-tampilkan-hasil')
  await tap('Tampilkan Hasil', 'switch')
  await tap('Tampilkan')
  // Comes up while the answer is still lost, so the page has learned from the record that the
  // results are shown.
  await screen.findByText('Hasil di Tampilkan')
  hear()
  expect(over.ujian?.is_view_hasil).toBe(true)

  await tap('Tutup')
  await tap(new RegExp(`${someone?.member.nama}`))
  await tap('Esai 1')
  await tap('Nilai 0')
  // Marks are whole numbers from 0 to 100. Both wrong inputs leave the sheet open, so the next
  // value is typed into the same field.
  await fill('Nilai Tugas', '120')
  await tap('Simpan')
  await screen.findByText('Nilai harus antara 0 - 100')
  await fill('Nilai Tugas', '8,5')
  await tap('Simpan')
  await screen.findByText('Nilai harus bilangan bulat')
  // Meanwhile another trainer has marked it.
  if (someone) over.jawaban.get(someone)?.nilai.set('isian1', 70)
  await fill('Nilai Tugas', '80')
  // The sheet was opened at mark 0 and the record now says 70. Saving must stop here and not
  // overwrite the other trainer's mark.
  await tap('Simpan')
  await screen.findByText(/^Data sudah berubah/)
  await tap('Esai 1')
  await tap('Nilai 70')
  await fill('Nilai Tugas', '80')
  // Cancelling drops the typed 80, and the button still carries the stored mark of 70.
  await tap('Batal')
  await tap('Nilai 70')
  // What is marked stands above its mark.
  screen.getByText('Jawaban')
  await fill('Nilai Tugas', '80')
  const hearMark = loseAnswers('update-nilai-soal')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hearMark()
  // The record already holds 80 from the lost attempt. This must count as the trainer's own mark
  // and not as a change made by somebody else.
  await tap('Simpan')
  await screen.findByText('Nilai Diperbarui')
  await waitFor(() => expect(screen.queryByText('Jawaban')).toBeNull())
  expect(someone && over.jawaban.get(someone)?.nilai).toEqual(new Map([['isian1', 80]]))
})

it('keeps what participants have done from other participants', async () => {
  const { over } = await openTraining('budi')
  const [other] = over.jawaban.keys()
  // Even with the results shown, a participant may not open the page of another one.
  if (over.ujian) over.ujian.is_view_hasil = true
  openApp('/exam-user-detail-page', { sesi: over.id, peserta: other?.id ?? 0 })
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
  // The list of those present is closed to participants as well.
  openApp('/presence-detail-page', over.id)
  await screen.findByText('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
})

it('changes one weight of the final mark, and works the marks out anew', async () => {
  const { training, budi } = await openTraining('gudep')
  const before = budi.rekap.total
  openApp('/e-diklat-page')
  await tap('Transkrip')
  await tap('Persentase Nilai')
  await tap('Ubah Kehadiran')
  await fill('Kehadiran', '0')
  // Meanwhile another trainer changes another one.
  training.bobot = { ...training.bobot, tugas: 60 }
  await tap('Simpan')
  await screen.findByText('Presentase Disimpan')
  await tap('Tutup')
  // The sheet below it shows the new weights.
  await screen.findByText('0 %')
  await tap('Tutup')
  // Each trainer's change survives: Kehadiran comes from this page and tugas from the other
  // trainer, while ujian stays at 40. A save that sent all the weights as the page had loaded them
  // would undo the 60.
  expect(training.bobot).toEqual({ kehadiran: 0, tugas: 60, ujian: 40 })
  // Saving weights does not yet change the totals. They are worked out only when asked for.
  await tap('Perbarui')
  await screen.findByText('Nilai Diperbarui')
  expect(budi.rekap.total).not.toBe(before)
  await tap('Tutup')

  // Catches the file on its way to the download, so that its text can be read.
  const made = vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:transkrip')
  await tap('Unduh Transkrip')
  await screen.findByText('Dokumen berhasil diunduh')
  // Every participant, though the page shows the first ones.
  const [table] = made.mock.lastCall as [Blob]
  const lines = (await table.text()).split('\r\n')
  // One line more than there are participants, for the heading.
  expect(lines).toHaveLength(training.peserta.length + 1)
  // The total is written in quotes with a decimal comma, so 82.5 would stand there as "82,5".
  expect(lines[1]).toContain(`"${`${budi.rekap.total}`.replace('.', ',')}"`)
  // On the page the same total has one decimal and a point.
  await screen.findByText(budi.rekap.total.toFixed(1))
})

it('sets the first weight of a training that has none', async () => {
  const { training } = await openTraining('gudep')
  // The type does not allow null here, but the page has to cope with a training that has no
  // weights yet.
  training.bobot = null as never
  openApp('/e-diklat-page')
  await tap('Transkrip')
  await tap('Persentase Nilai')
  await tap('Ubah Ujian')
  await fill('Ujian', '40')
  await tap('Simpan')
  await screen.findByText('Presentase Disimpan')
  // Weights that were never set are stored as 0 next to the new one.
  expect(training.bobot).toEqual({ kehadiran: 0, tugas: 0, ujian: 40 })
})

it('keeps the mark of a submission that the list no longer holds', async () => {
  const { over, training } = await openTraining('gudep')
  const [, ...others] = training.peserta
  over.tugas ??= { id: 1, tanggal: over.tanggal, jam_selesai: '10:00' } as never
  // Everybody gets a submission, with an id made from participant and session: participant 3 in
  // session 2 gets 3002.
  for (const [index, one] of training.peserta.entries())
    over.pengumpulan.set(one, { id: one.id * 1000 + over.id, lampiran: ['/api/files/pdf/a.pdf'], at: index, nilai: 0 })
  openApp('/assignment-detail-page', over.id)
  await tap(new RegExp(`${others[0]?.member.nama}`))
  await tap('Beri Nilai')
  await fill('Nilai Tugas', '85')
  // Keeps the fetch used so far, so that the replacement can pass its calls on.
  const answer = fetch
  // From now on the list of submissions is asked for with a search that should match nobody, so
  // loading it again no longer brings the one being marked.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    answer(url.includes('list-kumpulkan-tugas') ? url.replace('search=', 'search=Nobody') : url, init),
  )
  await tap('Simpan')
  await screen.findByText('Nilai Disimpan')
  await tap('Tutup')
  // Gives the new, empty list time to arrive. Without this wait the 85 could be found before the
  // list had a chance to take it away.
  await new Promise((done) => setTimeout(done, 100))
  await screen.findByText('85')
  expect(screen.queryByRole('button', { name: 'Beri Nilai' })).toBeNull()
})

it('shows whom others have recorded further down', async () => {
  const { running, training } = await openTraining('gudep')
  openApp('/presence-detail-page', running.id)
  await screen.findByRole('checkbox', { name: /Budi/ })
  // Opens a sheet over the list, during which the others are recorded. Coming back from it has to
  // bring the list up to date.
  await tap('Buat QR')
  await screen.findByText('QR Presensi')
  for (const one of training.peserta) running.hadir.add(one)
  await tap('Kembali')
  // All of them, and "Semua hadir".
  await waitFor(() => expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(13))
  // A question that stands open wipes out nothing that a colleague does meanwhile.
  await tap('Semua hadir', 'checkbox')
  // A colleague removes one presence while the question to remove them all is open, so the
  // question rests on an old state.
  for (const one of training.peserta.slice(0, 1)) running.hadir.delete(one)
  await tap('Konfirmasi')
  await screen.findByText(/^Data sudah berubah/)
  // Twelve less the colleague's one: the confirmation was refused as a whole and removed nobody.
  expect(running.hadir.size).toBe(11)
})

it('begins a session whose time has come since its page was loaded', async () => {
  const { training } = await openTraining('gudep')
  // The third session, which nobody has begun yet. The cast spares a check for each of the three.
  const [, , next] = training.sesi as [Sesi, Sesi, Sesi]
  openApp('/session-diklat-page', next.id)
  await screen.findByRole('button', { name: 'Mulai Sesi' })
  // Moves the clock without loading the page again, so the tap has to go by the present time and
  // not by that of the load.
  vi.setSystemTime(Date.now() + 19 * 60_000)
  await tap('Mulai Sesi')
  await tap('Mulai')
  await screen.findByText('Berhasil Mulai Sesi')
  expect(next.status).toBe(1)
})

it('ends a session that was begun without an answer', async () => {
  const { training } = await openTraining('gudep')
  const [, , next] = training.sesi as [Sesi, Sesi, Sesi]
  openApp('/session-diklat-page', next.id)
  await screen.findByRole('button', { name: 'Mulai Sesi' })
  // Set up only once the page is there, so that just the change of status loses its answer.
  const hear = loseAnswers('ubah-status')
  await tap('Mulai Sesi')
  await tap('Mulai')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  // This button is offered only if the page has found out that the session did begin, despite the
  // message about the connection.
  await tap('Akhiri Sesi')
  await tap('Akhiri')
  await screen.findByText('Berhasil Akhiri Sesi')
  // The end was recorded on top of the start whose answer was lost.
  expect(next.status).toBe(2)
})

it('shows those who wait on its page that a session has begun', async () => {
  const { training } = await openTraining('budi')
  const [, , next] = training.sesi as [Sesi, Sesi, Sesi]
  openApp('/session-diklat-page', next.id)
  await screen.findByText(next.nama)
  // The trainer begins the session elsewhere, and nothing on this page has been told of it.
  next.status = 1
  vi.setSystemTime(Date.now() + 19 * 60_000)
  // Coming back to the page makes it load again, which is how the new status gets here without a
  // tap.
  fireEvent(document, new Event('visibilitychange'))
  await screen.findByRole('button', { name: 'Pindai Presensi' })
})

it('stays in the training in which somebody works when a newer one comes', async () => {
  const { training } = await openTraining('gudep')
  openApp('/e-diklat-page')
  await screen.findByText(training.nama)
  // Moves the start of this training far back, so that another one now counts as newer when the
  // list is loaded again.
  training.tanggal_mulai = '2020-01-01'
  await refreshShown()
  // The title is on screen all along, so waiting for it would prove nothing. The check has to come
  // after the loading has settled.
  await quiet()
  screen.getByText(training.nama)
})
