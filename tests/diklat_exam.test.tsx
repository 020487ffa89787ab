// @vitest-environment jsdom
import { act, cleanup, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Controllers } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { pelatihan } from '../sandbox/data/pelatihan'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandboxAs, quiet } from './sandbox'

const MINUTE = 60_000
/**
 * Read once at load, before a test sets its own zone, so that afterEach can put it back.
 */
const { TZ } = process.env

// Only Date is replaced. Timeouts and intervals stay real, because findBy and waitFor poll with
// them, while a test lets time pass by jumping the clock with setSystemTime. The start at 10:00
// carries the offset of the zone that is set here.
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
  // Hands out the live objects of the sandbox, so a change to `sesi` changes what the back end
  // answers next. `sent` and `answers` are functions because both must be read at the moment of
  // the check; `answers` gives undefined until the back end holds something from this participant.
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
  // The first tap asks for the exam, the second confirms. Waiting for the first question keeps the
  // taps that follow from looking for options that are not drawn yet.
  await tap('Mulai Ujian')
  await tap('Mulai')
  await screen.findByText('1 dari 40')
}
/** The phone is off for this long. Nothing of the app is left but what it has stored. */
function restart(minutes: number, sesi?: { id: number }) {
  // The order matters: the pages are unmounted and the controllers dropped before the clock jumps,
  // so nothing still running can react to the new time. Without `sesi` the home page opens, for
  // tests in which the session page must not be needed.
  cleanup()
  Controllers.endSession()
  vi.setSystemTime(Date.now() + minutes * MINUTE)
  if (sesi) openApp('/session-diklat-page', sesi.id)
  else openApp('/index-page')
}

/** No request gets through, or none to this path. */
function goOffline(path = '') {
  // Takes the fetch of this moment, so such wrappers can be nested, and the function returned puts
  // back exactly that one. Every address includes the empty string, which is why the default path
  // fails all requests. A failed request never reaches the fetch below, so it does not count in
  // `sent`.
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (url.includes(path)) throw new Error('offline')
    return answer(url, init)
  })
  return () => void vi.stubGlobal('fetch', answer)
}

/** Puts the clock of the phone ahead of that of the back end. */
function putForward(minutes: number) {
  // Answers of the exam's back end get a Date header that lies `minutes` behind the phone. With
  // 120 at 10:00 the phone shows 12:00 and the header still says 10:00. The fetch is replaced
  // before the clock jumps, as an answer in between would otherwise carry no matching time.
  const answer = fetch
  const ahead = minutes * MINUTE
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const { status, headers, body } = await answer(url, init)
    // The home page below asks at any time, and is not to tell first.
    const date = url.includes('e-diklat') ? new Date(Date.now() - ahead).toUTCString() : ''
    // `date` comes after the copied headers, so it wins over one that the answer already had,
    // while the content type and the others stay.
    return new Response(body, { status, headers: { ...Object.fromEntries(headers), date } })
  })
  act(() => void vi.setSystemTime(Date.now() + ahead))
}

it('goes on after the app was closed, with the answers and the time that is left, and hands in once', async () => {
  const { requests, sesi, sent, answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  await tap('Simpan Jawaban')
  // Saving moves on by itself: question 2 is announced, whose text is at index 1 because the list
  // counts from zero.
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe(`2 dari 40. ${sesi.ujian?.pg[1]?.soal}`))
  await tap('Lihat Semua Soal')
  // The first with options is answered, the first essay is not.
  await tap('Esai 1, belum dijawab')
  // The essays are numbered on after the 30 questions with options, so the first of them is 31.
  // The spaces around the text typed next are there on purpose: they must survive both the storage
  // and the hand-in.
  await screen.findByText('31 dari 40')
  await fill('Jawaban', ' Tenang dulu. ')

  restart(20, sesi)
  // One tap is enough here, without the confirmation that `begin` needs, since the exam has begun
  // already. It also returns to question 31, not to the first.
  await tap('Mulai Ujian')
  await screen.findByText('31 dari 40')
  expect(((await screen.findByLabelText('Jawaban')) as HTMLInputElement).value).toBe(' Tenang dulu. ')
  // Of 90 minutes 20 have passed with the app closed, which leaves 70, or 01:10:00. The pattern
  // allows ten seconds for the steps in between.
  screen.getByText(/^01:(10:00|09:5\d)$/)
  expect(requests.filter((request) => request.includes('start-ujian'))).toHaveLength(1)

  // The answer to the hand-in stays lost until 'Ujian selesai' has appeared, so the app has to
  // find out in another way that its answers arrived. A single entry in `sent` then shows that it
  // did not simply send them again.
  const answerAgain = loseAnswers('kirim-jawaban-ujian')
  await tap('Lihat Semua Soal')
  await tap('Selesai Ujian')
  await tap('Selesai')
  await screen.findByText('Ujian selesai')
  answerAgain()
  await tap('Tutup')
  await screen.findByText('Ujian Selesai')
  expect(sent()).toHaveLength(1)
  // `pg` maps a question to the chosen option, here question 1 to option 10, and `isian` maps an
  // essay to its text.
  expect(answers()).toMatchObject({ pg: new Map([[1, 10]]), isian: new Map([[1, ' Tenang dulu. ']]) })
})

it('knows that the answers have arrived, also where the look at the session has failed at the start', async () => {
  const { answers } = await openSession()
  await screen.findByText('Mulai Ujian')
  // The session page has loaded by now, so only the look at the session during the start fails.
  // The path answers again before the hand-in, whose own answer is lost.
  const goOnline = goOffline('ruang-detail-sesi')
  await begin()
  await quiet()
  goOnline()
  await tap('Simpul mati', 'radio')
  loseAnswers('kirim-jawaban-ujian')
  // Leaving an exam hands it in: 'Kembali' asks and 'Keluar' confirms. Many of the tests below use
  // these two taps as the shortest way to a hand-in.
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText('Ujian selesai')
  expect(answers()?.pg.get(1)).toBe(10)
})

it('keeps what was handed in without a connection, and sends it once that is back, whichever page opens', async () => {
  const { sesi, sent, answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  const goOnline = goOffline()
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText(/^Jawaban belum terkirim, tetapi tersimpan di ponsel ini/)
  await screen.findByText('Kirim Jawaban')
  expect(answers()).toBeUndefined()
  // Nobody could hand in, so the exam is to be held once more.
  if (sesi.ujian) sesi.ujian.tanggal = '2027-01-05'
  goOnline()

  // Opens the home page, not the session, and the exam has meanwhile moved to the next day. The
  // stored answers must go out all the same, once.
  restart(5)
  await screen.findByText('Jawaban ujian terkirim')
  expect(sent()).toHaveLength(1)
  expect(answers()?.pg.get(1)).toBe(10)
})

it('says that answers are lost where their exam has been replaced', async () => {
  const { sesi, sent } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  // What is stored belongs to the old exam id. Once the back end names 9999 instead, the answers
  // have no exam to go to, and the person is told so.
  if (sesi.ujian) sesi.ujian.id = 9999
  restart(5)
  await screen.findByText('Jawaban ujian tidak dapat dikirim karena ujiannya sudah dihapus')
  expect(sent()).toEqual([])
})

it('sends no answers to the exam that has replaced theirs while they waited for a connection', async () => {
  const { sesi, sent } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  const goOnline = goOffline()
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText('Kirim Jawaban')
  // Lets the failed attempts come to an end before the exam is replaced and the connection
  // returns. Otherwise one of them could still get through and blur what the tap on 'Kirim
  // Jawaban' does.
  await quiet()
  if (sesi.ujian) sesi.ujian.id = 9999
  goOnline()
  await tap('Kirim Jawaban')
  await screen.findByText('Jawaban ujian tidak dapat dikirim karena ujiannya sudah dihapus')
  await screen.findByText('Mulai Ujian')
  expect(sent()).toEqual([])
})

it('gives the time that an exam has now, not the one that its page knew before', async () => {
  const { sesi } = await openSession()
  await screen.findByText('90 Menit')
  // Changed only after the page has shown 90 minutes, so a countdown from 01:30:00 would reveal
  // that the old value was kept.
  if (sesi.ujian) sesi.ujian.durasi = 60
  openApp('/session-diklat-page', sesi.id)
  await screen.findByText('60 Menit')
  await begin()
  await screen.findByText(/^(01:00:00|00:59:5\d)$/)
})

it('says when little time is left, sends the answers at once when it is up, and takes no more', async () => {
  const { answers } = await openSession()
  await begin()
  await tap('Simpul mati', 'radio')
  // After 80.5 of 90 minutes 9.5 are left, just below the mark of the warning. The next jump of
  // 9.5 minutes lands exactly on the end.
  act(() => void vi.setSystemTime(Date.now() + 80.5 * MINUTE))
  await waitFor(() => expect(screen.getByRole('status').textContent).toContain('Sisa waktu ujian 10 menit'))
  act(() => void vi.setSystemTime(Date.now() + 9.5 * MINUTE))
  await screen.findByText('Mohon maaf, batas waktu ujian telah berakhir')
  // Checked before 'Tutup' is tapped: the answers leave when the time is up and do not wait for
  // the message to be closed.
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
  // No confirmation follows here, unlike when somebody ends early. Nothing was answered in this
  // exam, yet the empty hand-in has to reach the back end too.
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
  // Without questions, going back asks nothing and hands nothing in. An empty hand-in at this
  // point would use up the exam.
  await tap('Kembali')
  await waitFor(() => expect(screen.queryByText('Coba lagi')).toBeNull())
  expect(sent()).toEqual([])

  vi.stubGlobal('fetch', answer)
  await tap('Mulai Ujian')
  // The clock has not moved, so the full 90 minutes are still there, and a single tap leads back
  // in.
  await screen.findByText('01:30:00')
})

it('goes on when the clock of the phone is changed, and hands in from a phone without any room', async () => {
  const { sent, answers } = await openSession()
  await begin()
  await quiet()
  // 120 minutes exceed the 90 of the exam, so the countdown falls to zero at first. The Date
  // header of the back end then corrects it to about 01:30:00, and nothing may be sent in between.
  putForward(120)
  await screen.findByText('00:00:00')
  await screen.findByText(/^01:(30:00|29:5\d)$/)
  expect(sent()).toEqual([])

  // From here on storing anything throws. The answer chosen next exists only in memory and must
  // still be handed in.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  await tap('Simpul mati', 'radio')
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText('Ujian selesai')
  expect(answers()?.pg.get(1)).toBe(10)
})

it('hands in nothing as long as only the clock of the phone tells that the time is up', async () => {
  const { sent } = await openSession()
  await begin()
  putForward(120)
  // Offline no header can correct the clock that was put forward, so the page believes that the
  // time is up. Only the attempt to send, once the connection is back, brings the time of the back
  // end and reopens the exam.
  const goOnline = goOffline()
  await screen.findByText('Mohon maaf, batas waktu ujian telah berakhir')
  await tap('Tutup')
  await screen.findByText(/^Jawaban belum terkirim/)
  goOnline()
  await tap('Selesai Ujian')
  await screen.findByText('Waktu ujian masih ada. Silakan lanjutkan')
  await screen.findByText(/^01:(30:00|29:5\d)$/)
  expect(sent()).toEqual([])
})

/** The back end refuses what is asked of this path. */
function refuse(path: string, message: string) {
  // Unlike `goOffline`, this gives a proper answer with status 422 and a message, which the app
  // shows in its own place. The function returned ends the refusal.
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.includes(path) ? Response.json({ meta: { message } }, { status: 422 }) : answer(url, init),
  )
  return () => void vi.stubGlobal('fetch', answer)
}

it('goes on with an exam whose questions were refused, and closes where its answers are', async () => {
  await openSession()
  const answerAgain = refuse('list-soal-peserta', 'Soal belum siap')
  await tap('Mulai Ujian')
  await tap('Mulai')
  await screen.findByText('Soal belum siap')
  answerAgain()
  await tap('Coba lagi')
  await tap('Simpul mati', 'radio')
  // Waits until the choice is drawn as checked before the clock jumps to the end of the exam.
  await screen.findByRole('radio', { name: 'Simpul mati', checked: true })

  refuse('kirim-jawaban-ujian', 'Ujian sudah ditutup')
  act(() => void vi.setSystemTime(Date.now() + 90 * MINUTE))
  await screen.findByText('Mohon maaf, batas waktu ujian telah berakhir')
  await tap('Tutup')
  await screen.findByText('Ujian sudah ditutup')
  // The session below asks once more.
  refreshShown()
  await waitFor(() => expect(screen.queryByText('Waktu Ujian')).toBeNull())
})

it('counts answers as handed in that the back end had before the app was closed', async () => {
  const { sent, answers } = await openSession()
  await begin()
  // The back end stores the answers, but its reply is held and never released, as if the app had
  // been closed while waiting. After the restart `sent` must stay at one: the app learns that they
  // arrived and does not repeat them.
  holdAnswers('kirim-jawaban-ujian')
  await tap('Kembali')
  await tap('Keluar')
  await waitFor(() => expect(answers()).toBeDefined())
  restart(1)
  await screen.findByText('Jawaban ujian terkirim')
  expect(sent()).toHaveLength(1)
})

it('takes over what another window of the browser has answered, and closes once that has handed it in', async () => {
  const { sesi } = await openSession()
  await begin()
  const key = `MervosaBox.ujian/${Preferences.getActor()}/${sesi.ujian?.id}`
  // A browser tells only the other windows of a change in the storage, never the one that made it.
  // The test writes from the same window, so it has to raise the event itself.
  const hear = () => act(() => void window.dispatchEvent(new StorageEvent('storage', { key })))
  await tap('Lihat Semua Soal')
  await tap('Esai 1, belum dijawab')
  const essay = (await screen.findByLabelText('Jawaban')) as HTMLInputElement
  const kept = JSON.parse(localStorage.getItem(key) ?? '')
  // A Map does not survive JSON, so the essays are stored as pairs of number and text. The other
  // fields are kept as the app wrote them.
  localStorage.setItem(key, JSON.stringify({ ...kept, isian: [[1, 'Tenang']] }))
  hear()
  await waitFor(() => expect(essay.value).toBe('Tenang'))
  // The entry disappearing is the sign that the other window has handed in, upon which this page
  // closes.
  localStorage.removeItem(key)
  hear()
  await waitFor(() => expect(screen.queryByText('Waktu Ujian')).toBeNull())
})

it('hands in what a parent has answered for one child as that of this child alone', async () => {
  const { back, requests } = await openSandboxAs('ortu')
  const [training] = pelatihan(back.world).rows
  const sesi = training?.sesi.find(({ status }) => status === 1)
  if (!sesi) throw new Error('There is no exam')
  const turnTo = async (name: RegExp) => {
    Nav.to('/switch-kta-page')
    await tap('Ganti')
    await screen.findByText(name)
  }
  openApp('/session-diklat-page', sesi.id)
  await begin()
  await tap('Simpul mati', 'radio')
  const goOnline = goOffline('kirim-jawaban')
  await tap('Kembali')
  await tap('Keluar')
  await waitFor(() => expect(screen.queryByText('Waktu Ujian')).toBeNull())
  // The back end turns to the other child at once, but the app does not hear of it yet. In this
  // gap the app still takes itself for the first child, while a request would count for the
  // second.
  const letGo = holdAnswers('switch-akun')
  // Not awaited here, since it cannot finish before `letGo` releases the answer.
  const turned = turnTo(/^Beralih ke /)
  await waitFor(() => expect(back.world.accountOf('ortu')?.parent?.active).toBe('kakak'))
  goOnline()
  // The session would send them, for the other child by now.
  LoadingUtils.leave()
  Nav.to('/session-diklat-page', sesi.id)
  refreshShown()
  await quiet()
  letGo()
  await turned
  Nav.to('/session-diklat-page', sesi.id)
  await screen.findByText('Mulai Ujian')
  expect(requests.filter((request) => request.includes('kirim-jawaban-ujian'))).toEqual([])

  await turnTo(/^Beralih ke /)
  await screen.findByText('Jawaban ujian terkirim')
  // Picks out those who chose option 10 for question 1, and only the child who sat the exam may be
  // among them.
  const given = [...sesi.jawaban].filter(([, { pg }]) => pg.get(1) === 10)
  expect(given.map(([{ member }]) => member)).toEqual([back.world.accountOf('adik')?.member])
})

it('keeps what a parent has answered for one child while another phone has turned to the other', async () => {
  const { back } = await openSandboxAs('ortu')
  const [training] = pelatihan(back.world).rows
  const sesi = training?.sesi.find(({ status }) => status === 1)
  const parent = back.world.accountOf('ortu')?.parent
  if (!sesi || !parent) throw new Error('There is no exam')
  openApp('/session-diklat-page', sesi.id)
  await begin()
  await tap('Simpul mati', 'radio')
  const goOnline = goOffline('kirim-jawaban')
  await tap('Kembali')
  await tap('Keluar')
  await screen.findByText('Kirim Jawaban')
  cleanup()
  Controllers.endSession()
  goOnline()
  // Turned directly in the back end, as another phone would do it. With 'auth/me-v2' held, the
  // restarted app still believes in the first child and must not send the answers under the
  // second.
  parent.active = 'kakak'
  const letGo = holdAnswers('auth/me-v2')
  restart(1, sesi)
  await quiet()
  letGo()
  await waitFor(() => expect(Preferences.getIdAnggota()).toBe(`${back.world.accountOf('kakak')?.member?.id}`))
  // Back to the first child. That the answers are sent now proves that they were kept through the
  // whole detour.
  parent.active = 'adik'
  restart(1)
  await screen.findByText('Jawaban ujian terkirim')
})
