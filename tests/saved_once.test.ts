import { expect, it } from 'vitest'
import { RequestError } from '@/services/repository/request'
import { UnsureError } from '@/services/repository/unanswered'
import { SavedOnce } from '@/state/saved_once'

const lost = new UnsureError('Koneksi terputus')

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
    find: async (text) => (rows.includes(text) ? rows.indexOf(text) : undefined),
  })
  await expect(saved.save('satu')).rejects.toBe(error)
  await saved.save('dua')
  expect(rows).toEqual(left)
})
