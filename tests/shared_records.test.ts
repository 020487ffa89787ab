import { autorun } from 'mobx'
import { expect, it } from 'vitest'
import { SharedRecords } from '@/state/shared_records'

it('shows the news of a record wherever it is shown, at once', () => {
  const records = new SharedRecords<{ key: string; likes: number; text?: string }>()
  const first = records.share({ key: 'a', likes: 1, text: 'Halo' })
  const shown: string[] = []
  autorun(() => shown.push(`${first.text} ${first.likes}`))
  expect(records.share({ key: 'a', likes: 2, text: undefined })).toBe(first)
  records.share({ key: 'a', likes: 2 })
  records.share({ key: 'b', likes: 3 })
  expect(shown).toEqual(['Halo 1', 'Halo 2'])
})
