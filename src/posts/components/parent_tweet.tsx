/*
 * Shows the post that a repost repeats, or a notice when it cannot be had. `posts().repeatedBy`
 * finds it from the repost; its `tweetType` then chooses a card from the table, or the compact
 * form for the rest. The compact form and `ParentAuthor` read from the repeated post, not from the
 * repost around it.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'
import { TweetImage } from './image_tweet'
import { RepostLine } from './repost_line'
import type { TweetProps } from './tweet'
import { TweetBerita } from './tweet_berita'
import { TweetForum } from './tweet_forum'
import { Byline } from './tweet_frame'
import { TweetKegiatan } from './tweet_kegiatan'
import { TweetPolling } from './tweet_polling'
import { TweetText } from './tweet_text'
import { UnavailableTweet } from './unavailable_tweet'

/**
 * Kinds missing here, such as 'tweet' and 'kwartir_tweet', fall to `Compact`. The table of `Tweet`
 * cannot simply be shared: it imports `TweetBody`, which imports this module, so that would close
 * a circle of imports.
 */
const cards: Record<string, ComponentType<TweetProps>> = {
  polling: TweetPolling,
  thread_forum: TweetForum,
  kegiatan: TweetKegiatan,
  berita: TweetBerita,
}

/** The post that a repost repeats, in a frame. */
export const ParentTweetWidget = observer(function ParentTweetWidget({ repost }: { repost: FeedModel }) {
  const styles = useStyles()
  const model = posts().repeatedBy(repost)
  // This notice stands without the frame, which is drawn just around a post that was found.
  if (!model) return <UnavailableTweet />
  const Card = cards[model.tweetType]
  return <View style={styles.frame}>{Card ? <Card model={model} showCategory /> : <Compact model={model} />}</View>
})

/**
 * Does not draw the post that its own post may repeat, so this form ends the nesting. One with
 * neither text nor pictures would look empty; it gets a `RepostLine` instead.
 */
const Compact = observer(function Compact({ model }: { model: FeedModel }) {
  const styles = useStyles()
  return (
    <CustomOnTap
      role="article"
      aria-label={model.description}
      accessible={false}
      onTap={() => posts().open(model)}
      style={styles.compact}
    >
      <ParentAuthor model={model} />
      <TweetText text={model.description} maxLines={6} isSmall />
      <TweetImage images={model.imagePath} />
      {!model.description && !model.imagePath.length && <RepostLine model={model} />}
    </CustomOnTap>
  )
})

/** Who wrote a post that stands inside another. */
export const ParentAuthor = observer(function ParentAuthor({ model }: { model: FeedModel }) {
  const styles = useStyles()
  const { user, kwartir, createdAt } = model
  const isOrganisation = model.tweetType === 'kwartir_tweet'
  // An organisation with a blank name is shown as 'unamed', as `||` also replaces an empty string.
  // A person without a user name gets an empty name instead.
  const name = isOrganisation ? kwartir.name || 'unamed' : (user?.userName ?? '')
  const photo = isOrganisation ? kwartir.image_url : user?.profilePic
  return (
    <View style={styles.header}>
      <CustomPhotoProfileUrl photoUrl={photo} size={Sizes.size30} isOrganisation={isOrganisation} />
      <Byline name={name} isOrganisation={isOrganisation} createdAt={createdAt} />
    </View>
  )
})

const useStyles = themed((colors) => ({
  frame: { padding: Sizes.size15, borderWidth: 1, borderRadius: Sizes.radiusSmall, borderColor: colors.outline },
  compact: { gap: Sizes.size8 },
  header: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
}))
