/*
 * Makes notices in two ways: `socialNotices` derives them afterwards from likes, comments, reposts
 * and follows that the world already holds, while `tell` and its callers send one when something
 * happens. A notice about a post carries `model` as a function, so the post is looked at when the
 * notice is shown, and gives undefined once it is deleted.
 */
import { isBlocked, personOf, postOf } from '../shapes'
import type { Account, Notice, Post, World } from '../world'

const DAY = 24 * 3_600_000

/** What others had done to a person's posts, and who had followed. */
export function socialNotices(world: World, account: Account): Notice[] {
  // An empty list vanishes in `flatMap`, which drops both the person themselves and uids without
  // an account.
  const peopleOf = (uids: string[]) => uids.flatMap((uid) => (uid === account.uid ? [] : (world.accountOf(uid) ?? [])))
  // Posts made in the name of a body are left out.
  const own = world.posts.filter(({ author, body }) => author === account && !body).slice(0, 12)
  const social = own.flatMap((post) => {
    // The time of the notice is that of the first comment left. Without one it is 0, but then
    // `from` is empty too and the notice is dropped below.
    const comments = post.comments.filter(({ author }) => author !== account)
    const about = { key: post.key, model: () => (post.isDeleted ? undefined : postOf(world, post)) }
    return [
      { ...about, kind: 'NOTIFICATION_LIKE', from: peopleOf(post.likes), at: post.createdAt + 1 },
      {
        ...about,
        kind: 'NOTIFICATION_COMMENT',
        from: [...new Set(comments.map(({ author }) => author))],
        at: comments[0]?.createdAt ?? 0,
      },
      {
        ...about,
        kind: 'NOTIFICATION_REPOST',
        from: world.repostsOf(post).map(({ author }) => author),
        at: post.createdAt + 2,
      },
    ]
  })
  const followers = world.accounts.filter(({ following }) => following.has(account.uid)).slice(0, 5)
  // Dated 3, 6, 9, 12 and 15 days before the start, so only the first two fall within the seven
  // days that count as new.
  const follows = followers.map((follower, index) => ({
    kind: 'NOTIFICATION_FOLLOW',
    key: follower.uid,
    model: () => personOf(follower),
    from: [follower],
    at: world.startedAt - (index + 1) * 3 * DAY,
  }))
  // Each post yields three notices whether or not anything happened, so those from nobody have to
  // go here.
  return [...social, ...follows]
    .filter(({ from }) => from.length)
    .map((notice) => ({ ...notice, isNew: notice.at > world.startedAt - 7 * DAY }))
}

/**
 * Nothing is sent to those who act on their own post, nor where `isBlocked` holds between the two.
 */
const tell = (world: World, kind: string, post: Post, from: Account, to: Account | undefined = post.author) => {
  if (to === from || (to && isBlocked(to, from))) return
  const model = () => (post.isDeleted ? undefined : postOf(world, post))
  world.notify(to, `NOTIFICATION_${kind}`, { key: post.key, model, from: [from] })
}
export const tellOfLike = (world: World, post: Post, from: Account) => tell(world, 'LIKE', post, from)
/** Tells whom a new post answers, repeats or names. */
export function tellOfPost(world: World, post: Post) {
  const { author, parent, reposted, description } = post
  if (parent) tell(world, 'COMMENT', parent, author)
  if (reposted) tell(world, 'REPOST', reposted, author)
  // The set tells a person once even if named twice. Without a name `match` gives null, which
  // makes an empty set.
  for (const name of new Set(description.match(/@\w+/g))) {
    const named = world.accounts.find(({ userName }) => userName === name)
    if (named) tell(world, 'MENTION', post, author, named)
  }
}
