/*
 * Checks that `SavedOnce` leaves no second record behind when a save fails without telling whether
 * it was written. In these tests arrays or mocks play the back end: `create` may add a row and
 * then throw, as if only the answer were lost, and `findNew` or `findAll` lets the next save look
 * for that row. The tests then compare the rows, the ids and the message from `told` with what a
 * person should end up with.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { RequestError } from '@/services/repository/request'
import { UnsureError } from '@/services/repository/unanswered'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { isTimeKnown } from '@/utils/clock'
import { Preferences } from '@/utils/preferences'

// With `spy` the module keeps its real functions, and only `isTimeKnown` is overridden.
vi.mock('@/utils/clock', { spy: true })
// Set before each test because one below changes it to false. `void` matters: the mock is itself a
// function, and Vitest would call a function returned from this hook as a cleanup.
beforeEach(() => void vi.mocked(isTimeKnown).mockReturnValue(true))

const lost = new UnsureError('Koneksi terputus')

// `there` is what the failed save has written, `left` what remains after saving "dua". A 500
// counts as unsure like a lost answer, so the row found is corrected. A 422 is a clear no, so a
// matching row is somebody else's and stays.
it.each([
  { after: 'a lost answer', error: lost, there: ['satu'], left: ['dua'] },
  { after: 'a fault behind the write', error: new RequestError('Server Error', 500), there: ['satu'], left: ['dua'] },
  { after: 'a lost request', error: lost, there: [], left: ['dua'] },
  // The one that is there belongs to somebody else.
  { after: 'a refusal', error: new RequestError('Sudah ada', 422), there: ['satu'], left: ['satu', 'dua'] },
])('makes no second record after $after', async ({ error, there, left }) => {
  const rows: string[] = []
  const saved = new SavedOnce<string, number>(undefined, {
    async create(text) {
      if (text !== 'satu') return rows.push(text)
      rows.push(...there)
      throw error
    },
    edit: async (id, text) => rows.splice(id, 1, text),
    // The id is the position in the array, so the first row has the id 0, which must count as
    // found. From ["satu"] the edit at 0 makes ["dua"].
    findNew: async (text) => (rows.includes(text) ? [rows.indexOf(text)] : []),
  })
  await expect(saved.save('satu')).rejects.toBe(error)
  await saved.save('dua')
  expect(rows).toEqual(left)
})

it('means the record that is on its way when its page was left and opened again', async () => {
  // Keeps the resolvers, so the test decides when a creation is answered.
  const answers: ((created: { id: number }) => void)[] = []
  const create = vi.fn(() => new Promise<{ id: number }>((resolve) => void answers.push(resolve)))
  // A new instance with the same `keptAs` is what a page makes when it is opened again.
  const open = () =>
    new SavedOnce<string, number, { id: number }>(undefined, {
      create,
      idOf: ({ id }) => id,
      findNew: async () => [],
      keptAs: 'tagihan',
    })
  const both = [open().save('satu'), open().save('satu')]
  await vi.waitFor(() => expect(create).toHaveBeenCalled())
  // Only one creation is answered. Had the second instance begun its own, its promise would stay
  // open and the next line would never finish.
  answers[0]?.({ id: 7 })
  expect(await Promise.all(both)).toEqual([7, 7])
  // After the answer the same text means a new record. This save is not awaited, because nobody
  // answers it.
  open().save('satu')
  await vi.waitFor(() => expect(create).toHaveBeenCalledTimes(2))
})

it('keeps the id of what it has created, and says so where nobody can change that', async () => {
  // Only the first call fails. Nothing is found after it, so the second save creates again and
  // gets 7.
  const create = vi.fn(async (nama: string) => ({ id: 7, nama })).mockRejectedValueOnce(lost)
  const saved = new SavedOnce<string, number, { id: number }>(undefined, {
    create,
    idOf: ({ id }) => id,
    findNew: async () => [],
  })
  await expect(saved.save('satu')).rejects.toBe(lost)
  expect([await saved.save('satu'), saved.told('Terkirim')]).toEqual([7, 'Terkirim'])
  // There is no `edit`, so "dua" cannot be written: the message must differ, and the count stays
  // at the two calls made for "satu".
  expect([await saved.save('dua'), saved.told('Terkirim')]).not.toContain('Terkirim')
  expect(create).toHaveBeenCalledTimes(2)
})

it('changes what it has created when the form is sent again, also where nobody tells the id', async () => {
  const edit = vi.fn(async () => {})
  // `create` returns nothing and there is no `idOf`, so the id 3 can only come from `findNew`.
  const saved = new SavedOnce<string, number>(undefined, { create: async () => {}, edit, findNew: async () => [3] })
  await saved.save('satu')
  await saved.save('dua')
  expect(edit).toHaveBeenCalledWith(3, 'dua')
})

it('takes no record for its own that was there before, and says what an edit leaves as it was', async () => {
  const rows = [{ id: 1, nama: 'Tenda', jumlah: '7' }]
  type Barang = { nama: string; jumlah: string }
  const saved = new SavedOnce<Barang, number>(undefined, {
    async create(barang) {
      // Stores "7" for the "07" that was sent, as a back end that reads numbers does. The space
      // after the name stays, and `isAsSent` has to see past both.
      rows.push({ ...barang, jumlah: '7', id: rows.length + 1 })
      if (rows.length < 3) throw lost
    },
    edit: async (id, { jumlah }) => Object.assign(rows[id - 1] ?? {}, { jumlah }),
    fixed: ['nama'],
    // Finds rows 1 and 2 alike after the lost answer. Row 1 was there before the save, so 2 is
    // taken and its amount becomes 8, while the fixed name cannot follow to "Tikar".
    findAll: async (barang) => rows.filter((row) => isAsSent(row, barang)).map(({ id }) => id),
  })
  await expect(saved.save({ nama: 'Tenda ', jumlah: '07' })).rejects.toBe(lost)
  expect(await saved.save({ nama: 'Tikar', jumlah: '8' })).toBe(2)
  expect(rows.map(({ jumlah }) => jumlah)).toEqual(['7', '8'])
  expect(saved.told('Tersimpan')).not.toBe('Tersimpan')
})

it('knows the new record also where nobody has told the time', async () => {
  vi.mocked(isTimeKnown).mockReturnValue(false)
  // As a phone has it whose clock is fast.
  const rows = [{ id: 1, text: 'satu', at: 0 }]
  const saved = new SavedOnce<string, number>(undefined, {
    async create(text) {
      // Two minutes behind the local clock: a search from the local time of the save would miss
      // this row.
      rows.unshift({ id: rows.length + 1, text, at: Date.now() - 120_000 })
      throw lost
    },
    findNew: async (text, since) => rows.filter((row) => row.text === text && row.at >= +since).map(({ id }) => id),
  })
  await expect(saved.save('satu')).rejects.toBe(lost)
  // The 2 rules out both mistakes: 1 would be the old row with the same text, 3 a second creation.
  expect(await saved.save('satu')).toBe(2)
})

it('saves another wish as a record of its own, says so where the first may be there, and finds that again', async () => {
  const rows: { id: number; nama: string; jumlah: string }[] = []
  type Barang = { nama: string; jumlah: string }
  const saved = new SavedOnce<Barang, number>(undefined, {
    async create(barang) {
      rows.push({ ...barang, id: rows.length + 1 })
      if (rows.length < 2) throw lost
    },
    edit: async (id, barang) => Object.assign(rows[id - 1] ?? {}, barang),
    // The name tells one wish from another: "Tikar" after "Tenda" gets its own row, while a new
    // amount for "Tenda" corrects the first.
    wish: ({ nama }) => nama,
    // Searches by name alone, since the amount may have changed from 7 to 8 between the saves.
    findAll: async ({ nama }) => rows.filter((row) => isAsSent(row, { nama })).map(({ id }) => id),
  })
  await expect(saved.save({ nama: 'Tenda', jumlah: '7' })).rejects.toBe(lost)
  await saved.save({ nama: 'Tikar', jumlah: '2' })
  expect(saved.told('Tersimpan')).toContain('Periksa apakah keduanya diperlukan')
  await saved.save({ nama: 'Tenda ', jumlah: '8' })
  expect(saved.told('Tersimpan')).toBe('Tersimpan')
  // Trimmed because the edit has stored the name with the space it was typed with.
  expect(rows.map(({ nama, jumlah }) => nama.trim() + jumlah)).toEqual(['Tenda8', 'Tikar2'])
})

// A step is a name and how its save ends: "lost", "refused" or, with nothing behind it, well.
// "leave" opens the page again. `says` tells whether the last message must warn of another record.
it.each([
  { after: 'its correction failed, too', steps: ['Tenda lost', 'Tenda lost', 'Tikar'], rows: 2, says: true },
  {
    after: 'what was tried instead was refused',
    steps: ['Tenda lost', 'Tikar refused', 'Tenda'],
    rows: 1,
    says: false,
  },
  { after: 'its page was left', steps: ['Tenda lost', 'Tikar refused', 'leave', 'Tenda'], rows: 1, says: false },
])('knows what else is there once $after', async ({ steps, rows, says }) => {
  Preferences.addUserId('budi')
  const there: string[] = []
  let answer: string | undefined
  const send = async (write: () => void) => {
    if (answer === 'refused') throw new RequestError('Ditolak', 422)
    // A lost save writes only while nothing is there. So in the first case the second "Tenda lost"
    // changes nothing, and "Tikar" then makes the second row.
    if (!answer || there.length === 0) write()
    if (answer) throw lost
  }
  const open = () =>
    new SavedOnce<string, number>(undefined, {
      create: (nama) => send(() => there.push(nama)),
      edit: (id, nama) => send(() => there.splice(id, 1, nama)),
      wish: (nama) => nama,
      findNew: async (nama) => (there.includes(nama) ? [there.indexOf(nama)] : []),
      keptAs: 'barang',
    })
  let saved = open()
  for (const step of steps) {
    const [nama = '', how] = step.split(' ')
    answer = how
    // The new instance must still know of the lost "Tenda" through `keptAs`, or the last step
    // would add a second one.
    if (step === 'leave') saved = open()
    else await saved.save(nama).catch(() => {})
  }
  expect([there.length, saved.told('Tersimpan') !== 'Tersimpan']).toEqual([rows, says])
})
