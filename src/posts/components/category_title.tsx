import { AppText } from '@/components/label/app_text'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import type { FeedModel } from '../models/feed_model'

const categories: Record<string, string> = {
  thread_forum: 'Forum',
  kegiatan: 'Kegiatan',
  kegiatan_revamp: 'Kegiatan',
  polling: 'Polling',
  berita: 'Berita',
}

type Props = { model: FeedModel; showCategory?: boolean; isHeadquarters?: boolean }

/** Who made something, below the name of its kind. */
export function CategoryTitle({ model, showCategory, isHeadquarters }: Props) {
  const { tweetType, kwartir, user, createdAt } = model
  const ago = useAgo(DateTimeUtils.getChatTimeText, createdAt)
  const name = isHeadquarters ? kwartir.name : user?.userName
  return (
    <>
      {showCategory && (
        <AppText role="heading" variant="headlineLarge">
          {categories[tweetType]}
        </AppText>
      )}
      <AppText color="surface">{[`Dibuat oleh ${name ?? ''}`, ago].filter(Boolean).join(' · ')}</AppText>
    </>
  )
}
