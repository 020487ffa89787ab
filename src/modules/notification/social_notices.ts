import { pagesOfPosts, posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'

type Icon = Notices[string]['icon']

/** The page of a post goes by its kind. That of plain posts says when one is gone. */
const post = {
  model: FeedModel,
  load: (key: string) => posts().load(key),
  open: (key: string, post?: FeedModel) => Nav.to(pagesOfPosts[post?.tweetType ?? ''] ?? '/feed-detail-page', key),
}

const reaction = (icon: Icon, verb: string) =>
  notice({
    ...post,
    icon,
    line: ({ description }, { users }) => ({ title: `${namesOf(users)} ${verb} postingan Anda`, text: description }),
  })

export const socialNotices = {
  NOTIFICATION_LIKE: reaction('notice-like', 'menyukai'),
  NOTIFICATION_COMMENT: reaction('notice-comment', 'membalas'),
  NOTIFICATION_REPOST: reaction('notice-repost', 'merepost'),
  NOTIFICATION_MENTION: notice({
    ...post,
    icon: 'notice-mention',
    line: (_, { users }) => ({ title: `${namesOf(users.slice(0, 1))} menyebut Anda dalam postingan` }),
  }),
  NOTIFICATION_FOLLOW: notice({
    icon: 'notice-follow',
    line: (_, { users }) => ({ title: `${namesOf(users)} mulai mengikuti Anda` }),
    open: (key) => Nav.to('/profile-page', key),
  }),
  NOTIFICATION_MESSAGE: notice({
    icon: 'notice-message',
    line: (_, { users }) => ({ title: `${namesOf(users)} mengirim pesan baru` }),
    open: (key) => Nav.to('/chat-page', key),
  }),
} satisfies Notices
