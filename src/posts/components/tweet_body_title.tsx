/*
 * Lays out a post inside TweetFrame: title if there is one, words, pictures, the row of actions
 * and, where childRetwetkey is set, a RepostLine. Taps go to the shared posts controller. On the
 * detail page the card opens nothing and the words are uncut; in a list they end after six lines
 * and a tap opens the post.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { posts } from '../controllers/posts_controller'
import { TweetImage } from './image_tweet'
import { RepostLine } from './repost_line'
import type { TweetProps } from './tweet'
import { TweetFrame } from './tweet_frame'
import { TweetIconsRowHome } from './tweet_icons_row_home'
import { TweetText } from './tweet_text'

/** What has no card of its own, such as a book or a video of the library. */
export const TweetBodyTitle = observer(function TweetBodyTitle({ model, isDetail, onComment }: TweetProps) {
  const { user, title, childRetwetkey } = model
  const c = posts()
  // The long press stays on the detail page, so the frame remains a touchable card there, too.
  return (
    <TweetFrame
      name={user?.userName ?? ''}
      photo={user?.profilePic}
      createdAt={model.createdAt}
      text={title ?? model.description}
      onTapAuthor={() => c.openAuthor(model)}
      onTap={isDetail ? undefined : () => c.open(model)}
      onLongPress={() => c.copy(model)}
    >
      {title && (
        <AppText variant="headlineMedium" numberOfLines={6}>
          {title}
        </AppText>
      )}
      <TweetText text={model.description} maxLines={isDetail ? undefined : 6} />
      <TweetImage images={model.imagePath} />
      <TweetIconsRowHome model={model} onComment={onComment} />
      {childRetwetkey && <RepostLine model={model} />}
    </TweetFrame>
  )
})
