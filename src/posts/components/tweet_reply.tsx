/*
 * Shows a comment in the post frame and, when opened, its replies with the same component one
 * level deeper. Which replies are open is decided by the parent through showReplies and
 * onToggleReplies, while the card itself only remembers whether its long text is unfolded. Taps on
 * comment and edit go up with the model of the card they were made on.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'
import { TweetImage } from './image_tweet'
import { TrailingOptionTweet } from './trailing_option_tweet'
import { TweetFrame } from './tweet_frame'
import { TweetIconsRowHome } from './tweet_icons_row_home'
import { TweetText } from './tweet_text'

type Props = {
  /** A comment, or a reply to one: `onComment` and `onEdit` hear which. */
  model: FeedModel
  /**
   * Not handed on to the replies, so the nesting ends after one level.
   */
  showReplies?: boolean
  /** Without it, the replies have no button. */
  onToggleReplies?: () => void
  onComment: (post: FeedModel) => void
  onEdit: (post: FeedModel) => void
  /** Finds a reply on the screen. */
  refOf?: (reply: FeedModel) => Ref<View> | undefined
}

/**
 * The rest in actions is just onComment and onEdit. A prop added to Props without being picked out
 * here would reach the replies, too.
 */
export const TweetReply = observer(function TweetReply({
  model,
  showReplies,
  onToggleReplies,
  refOf,
  ...actions
}: Props) {
  const styles = useStyles()
  const { user, userId } = model
  // Both are called apart from the controller, so they must work without it as their `this`.
  const { isOwn: isMine, isBlocked } = posts()
  const isOwn = isMine(model)
  // The button for the replies counts what is left here: of three replies with one deleted and one
  // blocked, one remains and the button shows; with none left it goes. A missing list counts as
  // empty.
  const replies = (model.replyTweetKeyList ?? []).filter((reply) => !reply.isDeleted && !isBlocked(reply))
  // A comment has no page on which a long one could be read.
  const [isWhole, setWhole] = useState(false)
  // The photo and name lead nowhere on one's own comment or without a userId. The replies are
  // drawn in the reverse of the model's order, on a copy.
  return (
    <TweetFrame
      isNameTapped
      name={user?.userName ?? ''}
      photo={user?.profilePic}
      createdAt={model.createdAt}
      text={model.description}
      onTapAuthor={isOwn || !userId ? undefined : () => Nav.to('/profile-page', userId)}
      onTap={() => setWhole(!isWhole)}
      menu={<TrailingOptionTweet model={model} isOwnPost={isOwn} onEdit={() => actions.onEdit(model)} />}
    >
      <TweetText text={model.description} maxLines={isWhole ? undefined : 6} />
      <TweetImage images={model.imagePath} />
      <TweetIconsRowHome model={model} onComment={() => actions.onComment(model)} />
      {showReplies && (
        <View style={styles.replies}>
          {[...replies].reverse().map((reply) => (
            <View key={reply.key} ref={refOf?.(reply)}>
              <TweetReply model={reply} {...actions} />
            </View>
          ))}
        </View>
      )}
      {onToggleReplies && replies.length > 0 && (
        <CustomOnTap onTap={onToggleReplies} style={styles.toggle}>
          <AppText variant="labelLarge" color="primary">
            {showReplies ? 'Tutup balasan' : 'Tampilkan balasan'}
          </AppText>
        </CustomOnTap>
      )}
    </TweetFrame>
  )
})

/**
 * The toggle is only as wide as its words, so a tap beside them reaches the card.
 */
const useStyles = themed(() => ({
  replies: { gap: Sizes.size16, marginVertical: Sizes.size10 },
  toggle: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
}))
