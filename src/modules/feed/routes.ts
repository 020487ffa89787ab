/*
 * Ties the addresses of the feed to their pages, which are imported only when asked for. The four
 * compose addresses share one page and differ in the fixed type; the two detail addresses share
 * another, where focusComment puts the cursor into the comment field.
 */
import type { PickedFile } from '@/platform/files'
import { custom, required, text } from '@/state/record'
import { page } from '@/utils/route'
import { ComposeTypeTweet } from './models/compose_type_tweet'

/**
 * The keys repeat the names that ComposeTweetController and PostsController hand to
 * definePermissions, so a renamed right has to change in both places.
 */
export const feedRoutes = {
  '/tweet-compose': page(() => import('./views/compose_tweet_page'), {
    key: 'create-feed-post',
    // A picture that the app has made. No address holds one.
    takes: custom((): PickedFile | undefined => undefined),
    fixed: { type: ComposeTypeTweet.Tweet },
  }),
  '/command-compose': page(() => import('./views/compose_tweet_page'), {
    key: 'create-feed-comment',
    takes: required(text()),
    fixed: { type: ComposeTypeTweet.Command },
  }),
  '/retweet-compose': page(() => import('./views/compose_tweet_page'), {
    key: 'create-feed-repost',
    takes: required(text()),
    fixed: { type: ComposeTypeTweet.Retweet },
  }),
  '/edit-compose': page(() => import('./views/compose_tweet_page'), {
    key: 'update-feed',
    takes: required(text()),
    fixed: { type: ComposeTypeTweet.EditTweet },
  }),
  '/feed-detail-page': page(() => import('./views/feed_detail_page'), {
    for: 'guest',
    key: 'view-feed-detail',
    takes: required(text()),
  }),
  '/feed-detail-comment-page': page(() => import('./views/feed_detail_page'), {
    key: 'create-feed-comment',
    takes: required(text()),
    fixed: { focusComment: true },
  }),
}
