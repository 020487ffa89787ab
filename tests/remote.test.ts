import { expect, it } from 'vitest'
import { Remote } from '@/state/remote'

it('waits for the answer that counts, whoever has asked before', async () => {
  const answers: ((value: string) => void)[] = []
  const remote = new Remote(() => new Promise<string>((answer) => answers.push(answer)))
  const told: string[] = []
  const first = remote.certain().then((value) => told.push(value))
  const second = remote.certain().then((value) => told.push(value))
  expect(answers).toHaveLength(1)
  const third = remote.reload().then(() => told.push(`${remote.value}`))
  answers[0]?.('old')
  await new Promise(setImmediate)
  expect(told).toEqual([])
  answers[1]?.('new')
  await Promise.all([first, second, third])
  expect(told).toEqual(['new', 'new', 'new'])
})

it('asks again after a failure, and tells what went wrong', async () => {
  let fails = true
  const remote = new Remote(async () => {
    if (fails) throw new Error('Tidak ada')
    return 'here'
  })
  await expect(remote.certain()).rejects.toThrow('Tidak ada')
  fails = false
  expect(await remote.certain()).toBe('here')
})
