/*
 * Checks that a choice outlives answers that are older than it or disagree with it, and is dropped
 * once a later one agrees.
 */
import { expect, it } from 'vitest'
import { UnsureError } from '@/services/repository/unanswered'
import { Choices } from '@/state/choices'

it('keeps a choice that is set back to what is shown until it is known what has arrived', async () => {
  const choices = new Choices<string>()
  // One millisecond back, so that this moment lies before the choice even within the same tick of
  // the clock.
  const before = Date.now() - 1
  choices.choose(1, 'Hadir', 'Alfa')
  const lost = new UnsureError('Koneksi terputus')
  await expect(choices.send(() => Promise.reject(lost))).rejects.toBe(lost)
  choices.choose(1, 'Alfa', 'Alfa')
  choices.settle(1, 'Alfa', before)
  expect(choices.get(1)).toBe('Alfa')
  // This answer is new enough but still shows the other value, so the choice stays.
  choices.settle(1, 'Hadir', Date.now())
  expect(choices.get(1)).toBe('Alfa')
  choices.settle(1, 'Alfa', Date.now())
  expect(choices.size).toBe(0)
})

it('keeps a choice when the answer to an earlier question comes late', () => {
  const choices = new Choices<string>()
  const before = Date.now() - 1
  choices.choose(1, 'Alfa')
  choices.settle(1, 'Alfa', before)
  expect(choices.get(1)).toBe('Alfa')
})
