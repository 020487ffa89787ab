/*
 * Plays through the end of the app and its next start, to see what comes back of half-written
 * forms. A Map takes the place of the phone's storage, and start() loads the modules anew, so
 * whatever a later start knows must have gone through that Map. The tests fill in a form, have the
 * controllers put away with putAway(true), start again and compare the values. Putting away has to
 * come before the next start, as the registry in memory is gone after it.
 */
import { beforeEach, expect, it, vi } from 'vitest'

/**
 * The mock factory below is hoisted above ordinary declarations, so the Map has to be created in
 * vi.hoisted to exist by then.
 */
const phone = vi.hoisted(() => new Map<string, string>())
vi.mock('@/platform/last_store', () => ({
  lastStore: {
    getItem: (key: string) => phone.get(key) ?? null,
    setItem: (key: string, text: string) => phone.set(key, text),
    removeItem: (key: string) => phone.delete(key),
  },
  // Plays a phone on which one picture has vanished. The added bytes mark a file that was fetched
  // again, so the tests can tell it from the bare record that was stored.
  fileAgain: (file: { name: string }) => (file.name === 'hilang.jpg' ? undefined : { ...file, bytes: 'as before' }),
}))
beforeEach(() => phone.clear())

/** The app begins anew on this phone, and this person opens a form. */
async function start(userId = 'budi') {
  // Without this the imports below would return the modules of the last start, with their forms
  // still in memory. Form is handed back as well, since each start has a class of its own.
  vi.resetModules()
  const [{ Field, Form }, { Controllers }, { Preferences }] = await Promise.all([
    import('@/state/form'),
    import('@/state/registry'),
    import('@/utils/preferences'),
  ])
  // Has to come before the controller is put in place, because what is kept belongs to one user.
  Preferences.addUserId(userId)
  class ThreadController {
    readonly form = new Form(
      {
        judul: new Field('Judul', ''),
        hari: new Field<Date | undefined>('Hari', undefined),
        foto: new Field<object[]>('Foto', []),
        soal: new Field<object[]>('Soal', []),
      },
      { together: [['judul', 'hari']] },
    )
    readonly account = new Form({ password: new Field('Password', '') }, { isSecret: true })
  }
  const { form, account } = Controllers.put(ThreadController)
  return { form, account, Form, Controllers }
}
type Started = Awaited<ReturnType<typeof start>>

const written = { judul: 'Apel pagi', hari: new Date(2027, 0, 2), foto: [{ uri: 'file:///a.jpg', name: 'a.jpg' }] }
/**
 * What is to come back of write(): the vanished picture is missing, the other has its bytes, and
 * the row that holds a form has been dropped.
 */
const found = { ...written, foto: [{ ...written.foto[0], bytes: 'as before' }], soal: [] }
const nothing = { judul: '', hari: undefined, foto: [], soal: [] }

function write({ form, account, Form }: Started) {
  const { judul, hari, foto, soal } = form.fields
  judul.set(written.judul)
  hari.set(written.hari)
  foto.set([...written.foto, { uri: 'file:///b.jpg', name: 'hilang.jpg' }])
  soal.set([{ form: new Form({}) }])
  account.fields.password.set('Rahasia1')
}

it.each<[string, object, (app: Started) => unknown, string?]>([
  ['keeps what was being written when the phone ends the app', found, () => {}],
  ['keeps it for its writer alone', nothing, () => {}, 'dewasa'],
  ['forgets it once the person is back', nothing, ({ Controllers }) => Controllers.putAway(false)],
  ['forgets what arrives while another app is open', nothing, ({ form }) => form.keep()],
  ['starts with a text that is damaged', nothing, () => phone.set('MervosaBox.Written', '[{')],
])('%s', async (_, values, happen, next) => {
  // The columns are the title, the expected values, what happens after the first putting away, and
  // who starts the app next, which is 'budi' if left out.
  const app = await start()
  write(app)
  app.Controllers.putAway(true)
  happen(app)
  const { form, account } = await start(next)
  // The secret form is compared in each case too, and its password has to be blank even where the
  // rest comes back.
  expect([form.values, account.values]).toEqual([values, { password: '' }])
})

it('keeps it also when the session has ended before the app does, and never a password', async () => {
  const app = await start()
  write(app)
  app.Controllers.breakOff('budi')
  app.Controllers.endSession()
  // By now the session and its forms are gone. This later putting away must not overwrite what
  // breakOff() has kept.
  app.Controllers.putAway(true)
  expect([...phone.values()].join()).not.toContain('Rahasia1')
  const { form } = await start()
  expect(form.values).toEqual(found)
})

it('goes on with an edit as others have left the record', async () => {
  const files = (...names: string[]) => names.map((file) => ({ file }))
  const stored = { judul: 'Apel', hari: new Date(2027, 0, 2), foto: files('a.jpg', 'b.jpg') }
  const { form, Controllers } = await start()
  form.fill(stored)
  form.fields.judul.set('Apel pagi')
  form.fields.foto.set(files('a.jpg'))
  Controllers.putAway(true)
  // Between the two starts somebody else has added c.jpg. The removal of b.jpg is applied to the
  // new list: a, b, c without b gives a and c, and the edited title stays.
  const next = (await start()).form
  next.fill({ ...stored, foto: files('a.jpg', 'b.jpg', 'c.jpg') })
  expect(next.values).toMatchObject({ ...stored, judul: 'Apel pagi', foto: files('a.jpg', 'c.jpg') })
})

it('gives back rows that have forms of their own', async () => {
  const open = async () => {
    const { Controllers } = await start()
    // Imported after start(), so that the controller shares the freshly loaded registry and form
    // classes. Imported at the top, it would belong to an older load.
    const { FormSoalController } = await import('@/modules/rekomendasi_soal/controllers/form_soal_controller')
    return { ...Controllers, form: Controllers.put(FormSoalController) }
  }
  const soal = { pernyataan_soal: 'Obat luka lecet?', jawaban_soal: '' }
  const { form, putAway } = await open()
  form.addSoal(soal)
  putAway(true)
  const next = (await open()).form.form
  // Here the rows do come back, unlike in the plain form above: each has a form again, with the
  // values that addSoal() was given.
  expect(next.values.soal.map(({ form }) => form.values)).toEqual([soal])
})
