import { beforeEach, expect, it, vi } from 'vitest'

const phone = vi.hoisted(() => new Map<string, string>())
vi.mock('@/platform/last_store', () => ({
  lastStore: {
    getItem: (key: string) => phone.get(key) ?? null,
    setItem: (key: string, text: string) => phone.set(key, text),
    removeItem: (key: string) => phone.delete(key),
  },
}))
beforeEach(() => phone.clear())

/** The app begins anew on this phone, and this person opens a form. */
async function start(userId: string) {
  vi.resetModules()
  const [{ Field, Form }, { Controllers }, { Preferences }] = await Promise.all([
    import('@/state/form'),
    import('@/state/registry'),
    import('@/utils/preferences'),
  ])
  Preferences.addUserId(userId)
  class ThreadController {
    readonly form = new Form({ judul: new Field('Judul', ''), hari: new Field<Date | undefined>('Hari', undefined) })
    readonly account = new Form({ password: new Field('Password', '') }, { isSecret: true })
  }
  return { ...Controllers.put(ThreadController), putAway: Controllers.putAway }
}

it.each([
  ['keeps what was being written when the phone ends the app', 'budi', [true], 'Apel pagi'],
  ['keeps it for its writer alone', 'dewasa', [true], ''],
  ['forgets it once the person is back', 'budi', [true, false], ''],
])('%s', async (_, next, ways, found) => {
  const { form, account, putAway } = await start('budi')
  form.fields.judul.set('Apel pagi')
  form.fields.hari.set(new Date())
  account.fields.password.set('Rahasia1')
  for (const isAway of ways) putAway(isAway)
  expect([...phone.values()].join()).not.toContain('Rahasia1')
  const { form: nextForm, account: nextAccount } = await start(next)
  expect([nextForm.values, nextAccount.values]).toEqual([
    { judul: found, hari: found ? expect.any(Date) : undefined },
    { password: '' },
  ])
})
