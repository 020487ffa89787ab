// @vitest-environment jsdom
import { act, cleanup, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Controllers } from '@/state/registry'
import { pelatihan } from '../sandbox/data/pelatihan'
import { fill, openApp, tap } from './app'
import { loseAnswers, openSandboxAs } from './sandbox'

const MINUTE = 60_000
const { TZ } = process.env

beforeEach(() => {
  process.env.TZ = 'Asia/Jakarta'
  vi.useFakeTimers({ now: new Date('2027-01-04T10:00:00+07:00'), toFake: ['Date'] })
})
afterEach(() => {
  process.env.TZ = TZ
  vi.useRealTimers()
})

/** A session whose exam is open. */
async function openSession() {
  const { back, requests } = await openSandboxAs('budi')
  const [training] = pelatihan(back.world).rows
  const sesi = training?.sesi.find(({ status }) => status === 1)
  const budi = training?.peserta[0]
  if (!sesi?.ujian || !budi) throw new Error('There is no exam')
  const sent = () => requests.filter((request) => request.includes('kirim-jawaban-ujian'))
  openApp('/session-diklat-page', sesi.id)
  return { requests, sesi, sent, answers: () => sesi.jawaban.get(budi) }
}

async function begin() {
  await tap('Mulai Ujian')
  await tap('Mulai')
  await screen.findByText('1 dari 40')
}
/** The phone is off for this long. Nothing of the app is left but what it has stored. */
function restart(minutes: number, sesi?: { id: number }) {
  cleanup()
  Controllers.endSession()
  vi.setSystemTime(Date.now() + minutes * MINUTE)
  if (sesi) openApp('/session-diklat-page', sesi.id)
  else openApp('/index-page')
}

/** No request gets through. */
function goOffline() {
  const answer = fetch
  vi.stubGlobal('fetch', async () => {
    throw new Error('offline')
  })
  return () => void vi.stubGlobal('fetch', answer)
}

it('goes on after the app was closed, with the answers and the time that is left, and hands in once', async () => {
  const { requests, sesi, sent, answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  await tap('Simpan Jawaban')
  await tap('Lihat Semua Soal')
  // The first with options is answered, the first essay is not.
  await tap('Soal 1, belum dijawab')
  await screen.findByText('31 dari 40')
  await fill('Jawaban', ' Tenang dulu. ')

  restart(20, sesi)
  await tap('Mulai Ujian')
  await screen.findByText('31 dari 40')
  expect(((await screen.findByLabelText('Jawaban')) as HTMLInputElement).value).toBe(' Tenang dulu. ')
  screen.getByText(/^01:(10:00|09:5\d)$/)
  expect(requests.filter((request) => request.includes('start-ujian'))).toHaveLength(1)

  const answerAgain = loseAnswers('kirim-jawaban-ujian')
  await tap('Lihat Semua Soal')
  await tap('Selesai Ujian')
  await tap('Selesai')
  await screen.findByText('Ujian selesai')
  answerAgain()
  await tap('Tutup')
  await screen.findByText('Ujian Selesai')
  expect(sent()).toHaveLength(1)
  expect(answers()).toMatchObject({ pg: new Map([[1, 10]]), isian: new Map([[1, ' Tenang dulu. ']]) })
})

it('keeps what was handed in without a connection, and sends it once that is back, whichever page opens', async () => {
  const { sent, answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  const goOnline = goOffline()
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText(/^Jawaban belum terkirim, tetapi tersimpan di ponsel ini/)
  await screen.findByText('Kirim Jawaban')
  expect(answers()).toBeUndefined()
  goOnline()

  restart(5)
  await screen.findByText('Jawaban ujian terkirim')
  expect(sent()).toHaveLength(1)
  expect(answers()?.pg.get(1)).toBe(10)
})

it('gives the time that an exam has now, not the one that its page knew before', async () => {
  const { sesi } = await openSession()
  await screen.findByText('90 Menit')
  if (sesi.ujian) sesi.ujian.durasi = 60
  openApp('/session-diklat-page', sesi.id)
  await screen.findByText('60 Menit')
  await begin()
  await screen.findByText(/^(01:00:00|00:59:5\d)$/)
})

it('sends the answers at once when the time is up, and takes no more', async () => {
  const { answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  act(() => void vi.setSystemTime(Date.now() + 90 * MINUTE))
  await screen.findByText('Mohon maaf, batas waktu ujian telah berakhir')
  await waitFor(() => expect(answers()?.pg.get(1)).toBe(10))
  await tap('Tutup')
  await screen.findByText('Ujian selesai')
})

it('offers nothing but to send the answers where they did not get through when the time was up', async () => {
  const { sent, answers } = await openSession()
  await begin()
  const goOnline = goOffline()
  act(() => void vi.setSystemTime(Date.now() + 90 * MINUTE))
  await screen.findByText('Mohon maaf, batas waktu ujian telah berakhir')
  await tap('Tutup')
  await screen.findByText(/^Jawaban belum terkirim/)
  goOnline()
  await tap('Selesai Ujian')
  await screen.findByText('Ujian selesai')
  expect(answers()).toBeDefined()
  expect(sent()).toHaveLength(1)
})

it('sends nothing as long as there were no questions', async () => {
  const { sent } = await openSession()
  await screen.findByText('Mulai Ujian')
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (url.includes('list-soal-peserta')) throw new Error('offline')
    return answer(url, init)
  })
  await tap('Mulai Ujian')
  await tap('Mulai')
  await screen.findByText('Coba lagi')
  await tap('Kembali')
  await waitFor(() => expect(screen.queryByText('Coba lagi')).toBeNull())
  expect(sent()).toEqual([])

  vi.stubGlobal('fetch', answer)
  await tap('Mulai Ujian')
  await screen.findByText('01:30:00')
})

it('goes on when the clock of the phone is changed, and hands in from a phone without any room', async () => {
  const { sent, answers } = await openSession()
  await begin()
  const answer = fetch
  let ahead = 0
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const { status, headers, body } = await answer(url, init)
    const time = new Date(Date.now() - ahead).toUTCString()
    return new Response(body, { status, headers: { ...Object.fromEntries(headers), Date: time } })
  })
  ahead = 120 * MINUTE
  act(() => void vi.setSystemTime(Date.now() + ahead))
  await screen.findByText('00:00:00')
  await screen.findByText(/^01:(30:00|29:5\d)$/)
  expect(sent()).toEqual([])

  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  await tap('Simpul mati', 'radio')
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText('Ujian selesai')
  expect(answers()?.pg.get(1)).toBe(10)
})
