/*
 * Checks how a form joins three versions of its values: what was last loaded, what the person made
 * of it, and what the back end holds now. form.fill lays down the loaded values, set changes them,
 * and renew fills in the latest ones and merges the person's changes back in. mergeRows does the
 * same for lists, and the tests also call it directly.
 */
import { expect, it } from 'vitest'
import { Field, Form } from '@/state/form'
import { mergeRows } from '@/state/merged_rows'

type Person = { id: number }
const people = (...ids: number[]): Person[] => ids.map((id) => ({ id }))

const stored = { nama: 'Jambore', tempat: 'Cibubur', titik: '1,1', mulai: 5, selesai: 6, panitia: people(1, 2) }
function formOf() {
  const form: Form<typeof stored> = new Form(
    {
      nama: new Field('Nama', ''),
      tempat: new Field('Tempat', ''),
      titik: new Field('Titik', ''),
      mulai: new Field('Mulai', 0),
      selesai: new Field('Selesai', 0, (day) => (day < form.values.mulai ? 'Selesai mendahului mulai' : undefined)),
      panitia: new Field<Person[]>('Panitia', []),
    },
    { together: [['tempat', 'titik']] },
  )
  form.fill(stored)
  return form
}

it('sends what the person has changed, and the rest as others have left it', async () => {
  const form = formOf()
  // tempat and titik belong together, so changing one keeps both: titik stays "1,1" though others
  // made it "2,2".
  form.fields.tempat.set('Cibubur, gerbang 2')
  // From 1 and 2 the person took out 2 and added 3, while others took out 1 and added 4. Both
  // changes hold, which leaves 3 and 4.
  form.fields.panitia.set(people(1, 3))
  const now = { ...stored, nama: 'Jambore Daerah', titik: '2,2', panitia: people(2, 4) }
  await form.renew(async () => form.fill(now))
  expect(form.values).toEqual({ ...stored, nama: now.nama, tempat: 'Cibubur, gerbang 2', panitia: people(3, 4) })

  // It was sent, nobody has answered, and the person sets it back: out goes who was added, in comes who was taken out.
  form.fields.tempat.set('Cibubur')
  form.fields.panitia.set(people(4, 1))
  // 3 is the person's own earlier addition, now taken out, so it goes; 5 came from others and
  // stays.
  await form.renew(async () => form.fill({ ...now, tempat: 'Cibubur, gerbang 2', panitia: people(3, 4, 5) }))
  expect([form.values.tempat, form.values.panitia]).toEqual(['Cibubur', people(4, 1, 5)])
})

it.each([
  { what: 'adds to', own: ['a', 'b', 'x'], now: ['a', 'b', 'c'], sent: ['a', 'b', 'x', 'c'] },
  { what: 'takes one out of', own: ['a'], now: ['a', 'b', 'c'], sent: ['a', 'c'] },
  { what: 'replaces', own: ['x'], now: ['c'], sent: ['x'] },
])('keeps the documents of others where the person $what them', ({ own, now, sent }) => {
  const picked = { name: 'x', uri: 'blob:x' }
  const files = (names: string[], signed: string) =>
    names.map((name) => (name === 'x' ? picked : { file: `/files/${name}?${signed}` }))
  // The arguments are the person's list, the loaded one and the latest one. Files match by address
  // without the query, and the latest address is the one kept.
  const merged = mergeRows(files(own, 'old'), files(['a', 'b'], 'old'), files(now, 'new'))
  // An address may hold for an hour only.
  expect(merged).toEqual(files(sent, 'new'))
})

it('knows a text again, whatever blanks stand around it, and leaves it as it is stored', () => {
  const sent = ['Setuju sekali ', 'Tidak']
  // "Setuju sekali " equals the stored text but for a blank, so it is not added a second time.
  expect(mergeRows(sent, ['Setuju', 'Tidak '], ['Setuju sekali', 'Tidak '], sent)).toEqual(['Setuju sekali', 'Tidak '])
})

it('sends nothing where the own change does not go with those of others', async () => {
  const form = formOf()
  form.fields.selesai.set(7)
  // 7 was fine with a start on 5, but others have moved the start to 8.
  await expect(form.renew(async () => form.fill({ ...stored, mulai: 8 }))).rejects.toThrow('Selesai mendahului mulai')
  expect(form.fields.selesai.error).toBe('Selesai mendahului mulai')
})
