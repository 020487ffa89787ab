// @vitest-environment jsdom
import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { Controllers } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { type Peserta, pelatihan, type Sesi } from '../sandbox/data/pelatihan'
import { openApp, tap } from './app'
import { loseAnswers, openSandboxAs } from './sandbox'

/** The first session of the training that budi takes part in, which is over. */
async function openTraining(uid = 'budi') {
  // A second test signs in with another uid, but the returned budi stays the first participant
  // whoever is signed in.
  const sandbox = await openSandboxAs(uid)
  // This reads the same world the sandbox back end answers from, so what a test writes into sesi
  // shows up on the pages it opens afterwards.
  const { sesi, peserta } = pelatihan(sandbox.back.world).find(1)
  return { ...sandbox, sesi: sesi[0] as Sesi, peserta, budi: peserta[0] as Peserta }
}

it('leads from a notice to a task, and shows of all that was handed in only what is the own', async () => {
  const { sesi, budi } = await openTraining()
  // The hand-in is keyed by the participant object itself, so budi has to be the very object taken
  // from peserta, not a copy. The mark of 90 is there only so that its absence can be checked
  // below.
  sesi.pengumpulan.set(budi, { id: 1, lampiran: ['/api/files/pdf/Kotak_Budi.pdf'], at: Date.now(), nilai: 90 })
  openApp('/notification-page')
  await tap('Kevantrelan', 'tab')
  await tap(/^Ada Tugas Baru/)
  await screen.findByText('Kotak_Budi.pdf')
  expect(screen.getAllByText(/\.pdf$/)).toHaveLength(1)
  expect(screen.queryByText(/90/)).toBeNull()
  // The task is opened by its own id together with from 'tugas', not by the id of the session it
  // belongs to.
  expect(Nav.opened().at(-1)).toEqual({ name: '/detail-pertemuan-page', arg: { from: 'tugas', id: sesi.tugas?.id } })
})

it('shows a task and the own answer to it also where nothing is told of its training, or of who came', async () => {
  const { sesi, budi } = await openTraining()
  sesi.pengumpulan.set(budi, { id: 1, lampiran: ['/api/files/pdf/Kotak_Budi.pdf'], at: Date.now(), nilai: 90 })
  // The training has to be lost before the page opens, so that its first load fails. The returned
  // function lets the answers through again.
  const answerAgain = loseAnswers('tms/pelatihan/1')
  openApp('/detail-pertemuan-page', { from: 'tugas', id: sesi.tugas?.id ?? 0 })
  await screen.findByRole('button', { name: 'Coba lagi' })
  // This does not wait: the answer must already stand on the page beside the retry button.
  screen.getByText('Kotak_Budi.pdf')
  answerAgain()
  loseAnswers('total-kehadiran', () => Response.json({ meta: { message: 'Tidak ada' } }, { status: 404 }))
  await tap('Coba lagi')
  await screen.findByRole('tab', { name: 'Tugas' })
})

it('tells the day of a late session by the clock of the phone', async () => {
  const { TZ } = process.env
  process.env.TZ = 'Asia/Makassar'
  const { sesi } = await openTraining()
  // The times are an hour behind those of Makassar, so 23:10 on 5 March becomes 00:10 on 6 March,
  // and the weekday has to move along with the date.
  Object.assign(sesi, { tanggal: '2027-03-05', jam_mulai: '23:10', jam_selesai: '23:50' })
  openApp('/detail-pertemuan-page', { from: 'pertemuan', id: sesi.id })
  await screen.findAllByText('Sabtu, 6 Maret 2027 | 00:10 - 00:50 WITA')
  process.env.TZ = TZ
})

it('tells the own marks of an exam once they are published, and the lists of everybody to those who run it', async () => {
  const { sesi, budi } = await openTraining()
  const { ujian, jawaban } = sesi
  if (!ujian) throw new Error('There is no exam')
  const [question] = ujian.pg
  // Question 1 gets its right choice and nothing else is answered, which is enough for the 100
  // expected once the marks are published.
  jawaban.set(budi, { pg: new Map([[1, question?.benar ?? 0]]), isian: new Map(), nilai: new Map() })
  const arg = { from: 'ujian', id: ujian.id }
  openApp('/ujian-e-diklat-page', arg)
  await screen.findByText('Ujian sudah dikerjakan')
  expect(screen.queryByRole('tab', { name: 'Nilai Anda' })).toBeNull()
  ujian.is_view_hasil = true
  openApp('/ujian-e-diklat-page', arg)
  await screen.findByText(`${question?.soal}`)
  await screen.findByText('Nilai 100')
  expect(screen.queryByRole('tab', { name: 'Peserta' })).toBeNull()

  Controllers.endSession()
  // The names come from the world of this sandbox while sesi.id is still that of the first one, so
  // the test relies on both having the same ids.
  const other = await openSandboxAs('nasional')
  openApp('/detail-pertemuan-page', { from: 'pertemuan', id: sesi.id })
  const [, second] = pelatihan(other.back.world).find(1).peserta
  await screen.findByText(`${second?.member.nama}`)
  screen.getByText(/^\d+ Peserta$/)
})
