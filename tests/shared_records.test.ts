/*
 * Checks that records with the same key share one object, which takes in news without losing what
 * it knows. Posts built from JSON follow the same rule. When answers overlap, the time of asking
 * decides, not the time of arrival.
 */
import { autorun } from 'mobx'
import { expect, it } from 'vitest'
import { FeedModel } from '@/posts/models/feed_model'
import { SharedRecords } from '@/state/shared_records'

it('shows the news of a record wherever it is shown, at once', () => {
  const records = new SharedRecords<{ key: string; likes: number; text?: string }>()
  const first = records.share({ key: 'a', likes: 1, text: 'Halo' })
  const shown: string[] = []
  // Runs once at the start and again when a value it read changes. Neither the repeated 2 nor the
  // record 'b' adds a line.
  autorun(() => shown.push(`${first.text} ${first.likes}`))
  expect(records.share({ key: 'a', likes: 2, text: undefined })).toBe(first)
  records.share({ key: 'a', likes: 2 })
  records.share({ key: 'b', likes: 3 })
  expect(shown).toEqual(['Halo 1', 'Halo 2'])
})

it('keeps what it knows of a post that comes again with its key alone', () => {
  const post = FeedModel.fromJson({
    key: 'a',
    title: 'Kemah',
    likeCount: 7,
    tweetType: 'kegiatan',
    sekolah: { name: 'Coblong' },
  })
  // Only the key comes along here, so nothing else may be emptied. A null title or a count of 0,
  // as below, is news and does replace the old value.
  FeedModel.fromJson({ key: 'b', childRetwetkey: { key: 'a' } })
  expect(post).toMatchObject({ title: 'Kemah', likeCount: 7, tweetType: 'kegiatan', kwartir: { name: 'Coblong' } })
  FeedModel.fromJson({ key: 'a', title: null, likeCount: 0 })
  expect(post).toMatchObject({ title: '', likeCount: 0 })
})

it('keeps what was changed after an answer was asked for', () => {
  const records = new SharedRecords<{ key: string; text: string; likes: number }>()
  const read = (json: unknown) => records.share(json as { key: string; text: string; likes: number })
  const shown = read({ key: 'a', text: 'Halo', likes: 1 })
  // Marks the moment of asking. The text changes after it and is kept; the likes did not, so the
  // answer's 2 is taken.
  const asked = records.asked(read)
  shown.text = 'Halo semua'
  asked.fromJson({ key: 'a', text: 'Halo', likes: 2 })
  expect(shown).toMatchObject({ text: 'Halo semua', likes: 2 })
  records.asked(read).fromJson({ key: 'a', text: 'Hai', likes: 2 })
  expect(shown.text).toBe('Hai')
})

it('keeps the answer that was asked for last, whichever comes last', () => {
  const records = new SharedRecords<{ key: string; likes: number }>()
  const read = (json: unknown) => records.share(json as { key: string; likes: number })
  const shown = read({ key: 'a', likes: 3 })
  const [earlier, later] = [records.asked(read), records.asked(read)]
  // This answer changes nothing, as the likes are 3 already, but it must still outrank the earlier
  // one.
  later.fromJson({ key: 'a', likes: 3 })
  earlier.fromJson({ key: 'a', likes: 2 })
  expect(shown.likes).toBe(3)
})
