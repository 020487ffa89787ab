/*
 * Drives Lookup with a slow search and a fake clock, to check whose answer is shown when the text
 * changes on the way. Typing searches by itself only if the second constructor argument accepts
 * the text, while ask searches on demand. The outcome is read from state and value after the clock
 * is moved by hand.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Lookup } from '@/state/lookup'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Each answer comes after as many milliseconds as its text says. */
const find = vi.fn(async (text: string) => {
  await new Promise((done) => setTimeout(done, Number(text)))
  if (text === '4040') return undefined
  if (text === '5000') throw new Error('Koneksi terputus')
  return `nomor ${text}`
})

it('shows only what belongs to the number that is there now', async () => {
  const lookup = new Lookup(find, (text) => text.length === 4)
  lookup.type('300')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(find).not.toHaveBeenCalled()

  lookup.type('3000')
  await vi.advanceTimersByTimeAsync(1000)
  expect(lookup.state).toBe('asking')
  // At this moment 3000 still has 2000 ms to go, so the answer for 1000 overtakes it. The late one
  // must then change nothing, and type and ask together may send 1000 only once.
  lookup.type('1000')
  lookup.ask()
  await vi.advanceTimersByTimeAsync(1000)
  expect([lookup.state, lookup.value]).toEqual(['found', 'nomor 1000'])
  await vi.advanceTimersByTimeAsync(5000)
  expect(lookup.value).toBe('nomor 1000')
  expect(find).toHaveBeenCalledTimes(2)

  // An incomplete number must also clear the answer found before it.
  lookup.type('100')
  expect([lookup.state, lookup.value]).toEqual(['none', undefined])
})

it('asks for nothing unbidden where any number may be half typed', async () => {
  const lookup = new Lookup(find)
  lookup.type('300')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(lookup.state).toBe('none')
  lookup.ask()
  await vi.advanceTimersByTimeAsync(1000)
  expect(lookup.value).toBe('nomor 300')
})

it.each([
  ['4040', 'missing'],
  ['5000', 'failed'],
])('tells of %s that it is %s', async (text, state) => {
  // Accepting every text makes typing alone start the search.
  const lookup = new Lookup(find, () => true)
  lookup.type(text)
  await vi.advanceTimersByTimeAsync(10_000)
  expect([lookup.state, lookup.value]).toEqual([state, undefined])
})
