/*
 * Draws a person's post: text, pictures, the post it repeats if any, and the row of buttons. The
 * posts controller handles the taps on author and card, the long press that copies, and the
 * question whether the post is one's own.
 */
import { observer } from 'mobx-react-lite'
import { posts } from '../controllers/posts_controller'
import { TweetImage } from './image_tweet'
import { ParentTweetWidget } from './parent_tweet'
import { RepostLine } from './repost_line'
import { TrailingOptionTweet } from './trailing_option_tweet'
import type { TweetProps } from './tweet'
import { TweetFrame } from './tweet_frame'
import { TweetIconsRowHome } from './tweet_icons_row_home'
import { TweetText } from './tweet_text'

export const TweetBody = observer(function TweetBody({ model, isDetail, onComment }: TweetProps) {
  const { user, childRetwetkey } = model
  // Just undefined means an ordinary post. A repost gets two more parts: the repeated post above
  // the buttons and, below them, the line naming who reposted, taken from `model` itself.
  const isRepost = childRetwetkey !== undefined
  const c = posts()
  return (
    <TweetFrame
      name={user?.userName ?? ''}
      photo={user?.profilePic}
      createdAt={model.createdAt}
      text={model.description}
      onTapAuthor={() => c.openAuthor(model)}
      onTap={isDetail ? undefined : () => c.open(model)}
      onLongPress={() => c.copy(model)}
      menu={<TrailingOptionTweet model={model} isOwnPost={c.isOwn(model)} />}
    >
      <TweetText text={model.description} maxLines={isDetail ? undefined : 6} />
      <TweetImage images={model.imagePath} />
      {isRepost && <ParentTweetWidget repost={model} />}
      <TweetIconsRowHome model={model} onComment={onComment} />
      {isRepost && <RepostLine model={model} />}
    </TweetFrame>
  )
})
