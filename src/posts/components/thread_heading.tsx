/*
 * Draws the top of a discussion page: the pictures across the page, then the title and a line with
 * the author and the time. A missing or empty display name becomes "-", and an empty time is
 * dropped together with its dot.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { useScreenSize } from '@/platform/screen'
import { getPostTime2 } from '@/utils/date_helper'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { FeedModel } from '../models/feed_model'

/**
 * Asks for four fields and no whole post, so other data of that shape will do.
 */
type Props = { thread: Pick<FeedModel, 'imagePath' | 'title' | 'user' | 'createdAt'> }

/** Opens the page of what people discuss: its pictures, what it is called, and who began it. */
export const ThreadHeading = observer(function ThreadHeading({ thread }: Props) {
  const styles = useStyles()
  const { imagePath, title, user, createdAt } = thread
  // The margin is taken off on both sides: a screen of 400 with margins of 20 gives pictures of
  // 360 by 216.
  const width = useScreenSize().width - 2 * Sizes.paddingHorizontalPage
  return (
    <>
      <CustomMultipleImage isDotIndicator images={imagePath} width={width} height={width * 0.6} />
      <View style={styles.heading}>
        <AppText role="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText color="inverseSurface">
          {[`Dibuat oleh ${user?.displayName || '-'}`, getPostTime2(createdAt)].filter(Boolean).join(' • ')}
        </AppText>
      </View>
    </>
  )
})

const useStyles = themed(() => ({
  heading: { gap: Sizes.size4 },
  title: { fontSize: FontSize.size20, fontWeight: '700' },
}))
