/*
 * Checks that a decision goes through only while its subject is still what the person saw. A fake
 * subject hands out prepared answers, one for each reload. A Seen holds what was shown when it was
 * built, and its confirm loads the subject again and compares the two. What happened to a subject
 * outlives the single Seen: a change already told, or a decision whose answer was lost, affects
 * the next one built on the same subject, so the order of the calls matters.
 */
import { expect, it } from 'vitest'
import { chosenIn, leftOf, mayBeDecided, rowIn, Seen, type Subject } from '@/state/seen'

const CHANGED = 'Data sudah berubah. Silakan periksa kembali'
const PERHAPS_OWN = 'Data sudah berubah, mungkin oleh keputusan Anda sendiri. Silakan periksa kembali'

/** Something that people decide on. Each of these answers comes once, the last one from then on. */
function open<T>(first: T, ...later: T[]) {
  const subject = {
    value: first,
    error: '',
    reload: async () => {
      // With no answers left, shift gives undefined and the value stays, as for a subject that has
      // stopped changing.
      subject.value = later.shift() ?? subject.value
    },
  }
  return subject
}
/**
 * Turns the outcome into one value to compare: the message of the refusal, or undefined when the
 * decision may go out.
 */
const decide = (seen: Seen) => seen.confirm().catch(({ message }) => message)

const photo = 'https://mervosa.test/foto.png'
// The rows draw the line between a change of substance and noise. The query of a picture's address
// may differ, but that of a link may not. Counters, times and read marks are passed over, as is
// the order of rows, and null equals an empty text.
it.each([
  ['another office', { posisi: 'Ketua' }, { posisi: 'Sekretaris' }, CHANGED],
  ['another file', { foto: `${photo}?tanda=1` }, { foto: `${photo}.jpg?tanda=1` }, CHANGED],
  [
    'an address that is signed anew',
    { isi: `<img src="${photo}?a=1">` },
    { isi: `<img src="${photo}?a=2">` },
    undefined,
  ],
  [
    'a link to another meeting',
    { isi: '<a href="https://mervosa.test/rapat?id=1">' },
    { isi: '<a href="https://mervosa.test/rapat?id=2">' },
    CHANGED,
  ],
  [
    'one more reader',
    { viewCount: 1, updated_at: '08.00', is_read: false, post: { total_count: 1, followerList: [] } },
    { viewCount: 2, updated_at: '08.01', is_read: true, post: { total_count: 2, followerList: ['budi'] } },
    undefined,
  ],
  ['a new row', [{ id: 1 }], [{ id: 1 }, { id: 2 }], CHANGED],
  ['another order', [{ id: 1 }, { id: 2 }], [{ id: 2 }, { id: 1 }], undefined],
  ['an empty text', { catatan: '' }, { catatan: null }, undefined],
])('lets %s decide whether a decision still counts', async (_, before, after, told) => {
  expect(await decide(new Seen(open<unknown>(before, after)))).toBe(told)
})

it('sends nothing unseen, and lets people through who decide again', async () => {
  // The data would match here, yet the error from loading is enough to stop the decision.
  const broken = Object.assign(open({ id: 1 }), { error: 'Tidak ada koneksi internet' })
  expect(await decide(new Seen(broken))).toBe('Tidak ada koneksi internet')

  // The first try goes from 1 to 2 and is told. The second goes from 2 to 3 and passes all the
  // same, so that people are not held up for good. That uses up the leniency: 3 to 4 is told
  // again.
  const restless = open({ kode: 1 }, { kode: 2 }, { kode: 3 }, { kode: 4 }, { kode: 5 })
  expect(await decide(new Seen(restless))).toBe(CHANGED)
  expect(await decide(new Seen(restless))).toBeUndefined()
  expect(await decide(new Seen(restless))).toBe(CHANGED)

  const [gudep, kwarran, kwarcab] = ['Gudep', 'Kwarran', 'Kwarcab'].map((posisi) => ({ posisi }))
  // Here the second change, from Kwarran to Kwarcab, is told as well. Only the third try passes,
  // where the reload brings Kwarcab once more.
  const busy = open(gudep, kwarran, kwarcab, kwarcab)
  const seen = new Seen(busy)
  expect(await decide(seen)).toBe(CHANGED)
  expect(await decide(new Seen(busy))).toBe(CHANGED)
  expect(await decide(new Seen(busy))).toBeUndefined()
})

it('tells after a lost answer whether the decision has arrived, and lets it count for no other office', async () => {
  // Plays a decision that was sent but got no answer: confirm takes the first reload, leaveOpen
  // marks the outcome as unknown, and the last reload shows what became of it.
  const lose = async <T>(subject: Subject<T>, part?: (value: T) => unknown) => {
    const seen = new Seen(subject, part)
    await seen.confirm()
    seen.leaveOpen()
    await subject.reload()
  }
  const [ketua, sekretaris] = [{ posisi: 'Ketua' }, { posisi: 'Sekretaris' }]
  // The second part builds a new object at each call, so the comparison has to go by content.
  for (const part of [undefined, ({ posisi }: typeof ketua) => ({ posisi })]) {
    const arrived = open(ketua, ketua, sekretaris)
    await lose(arrived, part)
    expect(await decide(new Seen(arrived, part))).toBe(PERHAPS_OWN)
    expect(mayBeDecided(arrived, part)).toBe(true)
  }

  // Nothing has changed after the lost answer, so the decision did not show up and may be sent
  // again.
  const lost = open(ketua)
  await lose(lost)
  expect(await decide(new Seen(lost))).toBeUndefined()

  // A decision on one thing says nothing of the next.
  const badges = open({ api: 1, tali: 3 }, { api: 1, tali: 3 }, { api: 2, tali: 3 })
  // Only api moves, from 1 to 2. The open decision on it must not cast doubt on tali, which is
  // still 3.
  const [api, tali] = [({ api }: typeof badges.value) => api, ({ tali }: typeof badges.value) => tali]
  await lose(badges, api)
  expect(await decide(new Seen(badges, tali))).toBeUndefined()
  expect(await decide(new Seen(badges, api))).toBe(PERHAPS_OWN)
  expect([api, tali].map((part) => mayBeDecided(badges, part))).toEqual([true, false])
})

it('looks at the row alone on which somebody decides, and at what the question names of it', async () => {
  const [budi, rani] = [
    { id: 1, nama: 'Budi', foto: 'lama' },
    { id: 2, nama: 'Rani', foto: 'lama' },
  ]
  // Built anew for each check, because a reload uses up the prepared answer.
  const list = () =>
    open(
      [budi, rani],
      [
        { ...budi, foto: 'baru' },
        { ...rani, nama: 'Rina' },
      ],
    )
  expect(await decide(rowIn(list(), budi, 'nama'))).toBeUndefined()
  expect(await decide(rowIn(list(), rani, 'nama'))).toBe(CHANGED)
  // The back end refuses by itself.
  expect(await decide(rowIn(open([budi, rani], [budi]), rani, 'nama'))).toBeUndefined()
  // The choice is made again from the reloaded rows. Budi's photo differs there, but only the
  // number of chosen rows is compared, and that is 1 both times.
  const rows = list()
  expect(
    await decide(
      new Seen(
        chosenIn(rows, () => rows.value.slice(0, 1)),
        (chosen) => chosen.length,
      ),
    ),
  ).toBeUndefined()
})

it('leaves of many those that still are as they were', () => {
  const rows = (...states: string[]) => states.map((status, id) => ({ id, status }))
  const shown = rows('tunggu', 'tunggu')
  // Row 0 still waits, row 1 has been refused in the meantime, and row 2 was never shown, so it
  // must not slip in.
  expect(leftOf(shown, rows('tunggu', 'ditolak', 'tunggu'), 'id', 'status')).toEqual([shown[0]])
  expect(() => leftOf(shown, rows('ditolak'), 'id', 'status')).toThrow(CHANGED)
})
