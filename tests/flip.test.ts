/*
 * Checks how flip brings a switch to the state a person last tapped, against a back end that can
 * only toggle. Such a back end makes a request too many as wrong as one too few. open() keeps what
 * the back end holds apart from what is shown, and queues each request until the test answers,
 * loses or refuses it. The tests compare both states and count the requests.
 */
import { expect, it } from 'vitest'
import { RequestError } from '@/services/repository/request'
import { flip } from '@/state/flip'
import { observed } from '@/state/observed'
import { Remote } from '@/state/remote'
import { overlay } from '@/utils/overlay'

/**
 * A timer runs only after the waiting promise callbacks, so flip has reacted to an answer by then.
 */
const settle = () => new Promise((done) => setTimeout(done))
const lost = new RequestError('putus')

/** A back end that only toggles, and answers when the test says so. */
function open() {
  const held = { isOn: false }
  const shown = observed({ isOn: false })
  const asked: { answer: () => void; lose: () => void; refuse: () => void }[] = []
  const what = {
    key: 'ikuti',
    isOn: () => shown.isOn,
    show: (isOn: boolean) => {
      shown.isOn = isOn
    },
    send: () =>
      new Promise<void>((done, fail) => {
        // The back end changes when the request is settled, not when it is sent.
        const take = () => {
          held.isOn = !held.isOn
        }
        asked.push({
          answer: () => done(take()),
          // The toggle has happened, only its answer is lost; sending it again would undo it.
          lose() {
            take()
            fail(lost)
          },
          refuse: () => fail(new RequestError('Ditolak', 422)),
        })
      }),
    ask: async () => held.isOn,
  }
  return { held, shown, asked, what }
}

it('ends with what the last tap asked for, however late the answers are', async () => {
  const { held, shown, asked, what } = open()
  // The taps ask for on, off, on and off. Only the first is sent at once; after its answer the
  // back end is on, so one more toggle reaches off, and two requests serve four taps.
  const taps = [flip(what), flip(what), flip(what), flip(what)]
  expect([shown.isOn, asked.length]).toEqual([false, 1])
  asked[0]?.answer()
  await settle()
  asked[1]?.answer()
  expect(await Promise.all(taps)).toEqual([false, false, false, false])
  expect([held.isOn, shown.isOn, asked.length]).toEqual([false, false, 2])
})

it('takes a refused change back and says why', async () => {
  const { shown, asked, what } = open()
  const tap = flip(what)
  expect(shown.isOn).toBe(true)
  asked[0]?.refuse()
  expect(await tap).toBe(false)
  expect([shown.isOn, overlay.message?.text]).toEqual([false, 'Ditolak'])
})

it('asks what holds when an answer is lost, and sends nothing before that is known', async () => {
  const { held, shown, asked, what } = open()
  const tap = flip(what)
  asked[0]?.lose()
  expect(await tap).toBe(true)
  expect([shown.isOn, overlay.message]).toEqual([true, undefined])

  // Here asking fails too, so the display stays at the last known state, on, although the back end
  // is already off.
  const offline = flip({ ...what, ask: () => Promise.reject(lost) })
  asked[1]?.lose()
  await offline
  expect([held.isOn, shown.isOn]).toEqual([false, true])
  // The second argument is the state wanted. flip asks first, finds it already off and sends no
  // third request.
  expect(await flip(what, false)).toBe(false)
  expect([held.isOn, shown.isOn, asked.length]).toEqual([false, false, 2])
})

it('stays as it was tapped when an older answer arrives', async () => {
  const { shown, asked, what } = open()
  let answer = () => {}
  const profile = new Remote(async () => {
    await new Promise<void>((done) => {
      answer = done
    })
    shown.isOn = false
  })
  // This load begins before the tap and ends after it, so the "off" it brings is out of date.
  profile.start()
  const tap = flip(what)
  asked[0]?.answer()
  await tap
  answer()
  await settle()
  expect(shown.isOn).toBe(true)
})
