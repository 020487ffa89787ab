import type { ComponentType } from 'react'
import type { FeedModel } from '../models/feed_model'
import { TweetBerita } from './tweet_berita'
import { TweetBody } from './tweet_body'
import { TweetBodyKwartir } from './tweet_body_kwartir'
import { TweetBodyTitle } from './tweet_body_title'
import { TweetForum } from './tweet_forum'
import { TweetKegiatan } from './tweet_kegiatan'
import { TweetKegiatanRevamp } from './tweet_kegiatan_revamp'
import { TweetPolling } from './tweet_polling'

export type TweetProps = {
  model: FeedModel
  /** The card stands on the post's own page: it is shown whole, and a tap on it does nothing. */
  isDetail?: boolean
  /** Names the kind of the post, such as "Polling", above it. */
  showCategory?: boolean
  /** What the comment button does in place of opening the comments. */
  onComment?: () => void
}

const bodies: Record<string, ComponentType<TweetProps>> = {
  tweet: TweetBody,
  kwartir_tweet: TweetBodyKwartir,
  polling: TweetPolling,
  thread_forum: TweetForum,
  kegiatan: TweetKegiatan,
  kegiatan_revamp: TweetKegiatanRevamp,
  berita: TweetBerita,
}

/** A post of any kind, in every list that shows posts. */
export function Tweet(props: TweetProps) {
  const Body = bodies[props.model.tweetType] ?? TweetBodyTitle
  return <Body {...props} />
}
