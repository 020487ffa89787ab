import { pagesOfPosts, posts } from '@/posts/controllers/posts_controller'
import { alsoAs, type RecordOf, record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'
import { openMember } from '@/utils/open_member'

type Icon = Notices[string]['icon']

/** What a post said then: its likes and comments may be old, and have no place among the posts that the app shows. */
const Post = record({ key: alsoAs(text(), '_id'), tweetType: text(''), description: text() })

/** The page of a post goes by its kind. That of plain posts says when one is gone. */
const post = {
  model: Post,
  load: (key: string) => posts().load(key),
  open: (key: string, post?: RecordOf<typeof Post>) =>
    Nav.to(pagesOfPosts[post?.tweetType ?? ''] ?? '/feed-detail-page', post?.key ?? key),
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
    open: (userId) => openMember({ userId }),
  }),
  NOTIFICATION_MESSAGE: notice({
    icon: 'notice-message',
    line: (_, { users }) => ({ title: `${namesOf(users)} mengirim pesan baru` }),
    open: (key) => Nav.to('/chat-page', key),
  }),
} satisfies Notices
