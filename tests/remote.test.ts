/*
 * Checks how `Remote` settles requests that overlap, fail or are repeated, and how it gets on with
 * a `Form` that its loader fills. Promises whose resolvers are kept in an array let a test choose
 * the order in which answers arrive. The rule behind the cases is that the newest request decides
 * the value, and that a late or repeated answer never overwrites what somebody has typed.
 */
import { when } from 'mobx'
import { expect, it, vi } from 'vitest'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { pause } from '@/utils/utility'

it('waits for the answer that counts, whoever has asked before', async () => {
  const answers: ((value: string) => void)[] = []
  const remote = new Remote(() => new Promise<string>((answer) => answers.push(answer)))
  const told: string[] = []
  const first = remote.certain().then((value) => told.push(value))
  const second = remote.certain().then((value) => told.push(value))
  // Two callers share one request. The reload then starts a second, and 'old' must satisfy nobody,
  // not even those who asked before the reload.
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

it('reports a fault in the code, and tells people no more of it than that', async () => {
  // The fault is reported through `Promise.reject`. The spy records it and returns a resolved
  // promise, as a real rejection without a handler would fail the run.
  const report = vi.spyOn(Promise, 'reject').mockResolvedValue(undefined as never)
  const fault = new TypeError('this.list is not a function')
  const remote = new Remote(async () => {
    throw fault
  })
  await remote.reload()
  expect([remote.error, report.mock.calls]).toEqual(['Terjadi kesalahan, silahkan coba lagi', [[fault]]])
  report.mockRestore()
})

it('fills a form again as long as nobody has changed it', async () => {
  let stored = 'satu'
  class Alamat {
    readonly form = new Form({ jalan: new Field('Jalan', '') })
    readonly isi = new Remote(async () => {
      // The pause puts `fill` after the `set` further down, so the last refresh finds a form that
      // was changed while it was under way.
      await pause(0)
      this.form.fill({ jalan: stored })
      return stored
    })
  }
  const { form, isi } = Controllers.put(Alamat)
  await isi.reload()
  stored = 'dua'
  await isi.refresh()
  expect(form.values.jalan).toBe('dua')
  stored = 'tiga'
  const refreshed = isi.refresh()
  form.fields.jalan.set('milik sendiri')
  await refreshed
  // The value still moves on to 'tiga', but the form keeps the typed text, and another refresh
  // returns nothing to wait for.
  expect([isi.value, form.values.jalan, isi.refresh()]).toEqual(['tiga', 'milik sendiri', undefined])
})

it('keeps what was typed when the older of two first answers comes last', async () => {
  const answers: (() => void)[] = []
  class Rumah {
    readonly form = new Form({ jalan: new Field('Jalan', '') })
    readonly isi = new Remote(async () => {
      const jalan = `jawaban ${answers.length}`
      await new Promise<void>((answer) => answers.push(answer))
      this.form.fill({ jalan })
      return jalan
    })
  }
  const { form, isi } = Controllers.put(Rumah)
  isi.start()
  isi.refresh()
  when(
    () => !!isi.value,
    () => form.fields.jalan.set('milik sendiri'),
  )
  // Request 1 is answered before request 0. The last turn does nothing if promise 1 is already
  // settled, but completes the run if that request started late.
  for (const turn of [1, 0, 1]) {
    answers[turn]?.()
    await pause(0)
  }
  expect([isi.value, form.values.jalan]).toEqual(['jawaban 1', 'milik sendiri'])
})
