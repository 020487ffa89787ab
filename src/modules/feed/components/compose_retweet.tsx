/*
 * Shows a framed preview of the post being written about: its author, up to six lines of small
 * text, and its pictures if it has some.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { ParentAuthor } from '@/posts/components/parent_tweet'
import { TweetText } from '@/posts/components/tweet_text'
import type { FeedModel } from '@/posts/models/feed_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The post that somebody writes about. */
export const ComposeRetweet = observer(function ComposeRetweet({ model }: { model: FeedModel }) {
  const styles = useStyles()
  // Zero until the first layout reports the real width; the pictures are then drawn again to fit.
  // The height follows at 0.6 of it, so a width of 300 gives 180. The measured View has no width
  // from the pictures' size to rely on, only from the frame around it.
  const [width, setWidth] = useState(0)
  const { description, imagePath } = model
  return (
    <View style={styles.frame}>
      <ParentAuthor model={model} />
      <TweetText text={description} maxLines={6} isSmall />
      {imagePath.length > 0 && (
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <CustomMultipleImage images={imagePath} width={width} height={width * 0.6} />
        </View>
      )}
    </View>
  )
})

const useStyles = themed((colors) => ({
  frame: {
    gap: Sizes.size8,
    padding: Sizes.size15,
    borderWidth: 1,
    borderRadius: Sizes.radiusSmall,
    borderColor: colors.outline,
  },
}))
