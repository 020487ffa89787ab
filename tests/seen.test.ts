import { expect, it } from 'vitest'
import { chosenIn, rowIn, Seen } from '@/state/seen'

const CHANGED = 'Data sudah berubah. Silakan periksa kembali, lalu putuskan'

/** Something that people decide on. Each of these answers comes once, the last one from then on. */
function open<T>(first: T, ...later: T[]) {
  const subject = {
    value: first,
    error: '',
    reload: async () => {
      subject.value = later.shift() ?? subject.value
    },
  }
  return subject
}
const decide = (seen: Seen) => seen.confirm().catch(({ message }) => message)

const photo = 'https://mervosa.test/foto.png'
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
    'one more reader',
    { viewCount: 1, updated_at: '08.00', is_read: false, post: { total_count: 1, followerList: [] } },
    { viewCount: 2, updated_at: '08.01', is_read: true, post: { total_count: 2, followerList: ['budi'] } },
    undefined,
  ],
  ['a new row', [{ id: 1 }], [{ id: 1 }, { id: 2 }], CHANGED],
  ['a row that is out of view', [{ id: 1 }, { id: 2 }], [{ id: 1 }], undefined],
])('lets %s decide whether a decision still counts', async (_, before, after, told) => {
  expect(await decide(new Seen(open<unknown>(before, after)))).toBe(told)
})

it('sends nothing unseen, and lets people through who decide again', async () => {
  const broken = Object.assign(open({ id: 1 }), { error: 'Tidak ada koneksi internet' })
  expect(await decide(new Seen(broken))).toBe('Tidak ada koneksi internet')

  const restless = open({ kode: 1 }, { kode: 2 }, { kode: 3 }, { kode: 4 }, { kode: 5 })
  expect(await decide(new Seen(restless))).toBe(CHANGED)
  expect(await decide(new Seen(restless))).toBeUndefined()
  expect(await decide(new Seen(restless))).toBe(CHANGED)

  const [gudep, kwarran, kwarcab] = ['Gudep', 'Kwarran', 'Kwarcab'].map((posisi) => ({ posisi }))
  const busy = open(gudep, kwarran, kwarcab, kwarcab)
  const seen = new Seen(busy)
  expect(await decide(seen)).toBe(CHANGED)
  expect(await decide(new Seen(busy))).toBe(CHANGED)
  expect(await decide(seen)).toBeUndefined()
})

it('takes the own decision of a moment ago for no change by somebody else', async () => {
  const letter = open({ posisi: 'Ketua' }, { posisi: 'Ketua' }, { posisi: 'Sekretaris' })
  const seen = new Seen(letter)
  await seen.confirm()
  seen.settle(true)
  expect(await decide(new Seen(letter))).toBeUndefined()
})

it('looks at the row alone on which somebody decides', async () => {
  const [budi, rani] = [
    { id: 1, nama: 'Budi' },
    { id: 2, nama: 'Rani' },
  ]
  const list = () => open([budi, rani], [{ ...budi }, { ...rani, nama: 'Rina' }])
  expect(await decide(rowIn(list(), budi))).toBeUndefined()
  expect(await decide(rowIn(list(), rani))).toBe(CHANGED)
  // Only a list of many pages may leave it out unchanged.
  const without = () => open([budi, rani], [budi])
  expect(await decide(rowIn(without(), rani))).toBe(CHANGED)
  const paged = without()
  expect(await decide(rowIn(Object.assign(paged, { look: paged.reload }), rani))).toBeUndefined()
  const rows = list()
  expect(await decide(new Seen(chosenIn(rows, () => rows.value.slice(0, 1))))).toBeUndefined()
})
