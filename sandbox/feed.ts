/*
 * Serves the feed: reading posts and comments, publishing, editing, deleting, liking and sharing.
 * Top-level posts stand in world.posts, comments in the comments of their parent. Handlers that
 * read or react to one post get it through readable, and editing and deleting go through ownPost,
 * so permission is settled before anything changes. New posts, reposts and comments all end in
 * publish, which stores the post, gives credit, sends notices and returns what the client shows.
 */
import { allOf, type BackEnd, filesOf, found, isTrue, pageOf, Refusal } from './core'
import { tellOfLike, tellOfPost } from './data/notices'
import { credit } from './level'
import { isBlocked, mayRead, postOf } from './shapes'
import { peoplePage } from './users'
import type { Account, Post } from './world'

/** Posts, comments and what people do with them. */
export function feed(back: BackEnd) {
  const { world } = back
  const show = (post: Post) => postOf(world, post)
  const picturesIn = (files: unknown) => filesOf(files).map((file) => back.keep(file))
  // A post with a body is open to every account that asks for it; for the others mayRead decides
  // by the author. A refusal is thrown, so callers can use the result without a check.
  const readable = (me: Account, key: unknown) => {
    const post = found(world.postOf(key))
    if (!post.body && !mayRead(world, me, post.author)) throw new Refusal(404, 'Postingan tidak ditemukan')
    return post
  }
  const commentsFor = (me: Account, { comments }: Post) => comments.filter(({ author }) => !isBlocked(me, author))
  // Adds one level of replies to a comment, with blocked authors left out on both levels for this
  // reader.
  const withReplies = (me: Account) => (comment: Post) => ({
    ...show(comment),
    comments: commentsFor(me, comment).map(show),
  })
  // Walks the tree of replies to its end: the comments of a post come first, then whatever hangs
  // below them. The posts passed in are not part of the result.
  const allComments = (posts: Post[]): Post[] =>
    posts.flatMap(({ comments }) => [...comments, ...allComments(comments)])
  // Sorts the array it is given, so pass a fresh one, as both callers do with the result of a
  // filter; world.posts itself would be reordered.
  const newestFirst = (posts: Post[]) => posts.sort((one, other) => other.createdAt - one.createdAt)

  back.on('GET', 'feed/get-feed', ({ me, query }) => {
    // Muting hides posts of both kinds. Beyond that, a post with a body is dropped when its author
    // is blocked, while any other needs mayRead.
    const wanted = ({ author, body }: Post) =>
      !me.muted.has(author.uid) && (body ? !isBlocked(me, author) : mayRead(world, me, author))
    return pageOf(world.posts.filter(wanted), query).map(show)
  })
  back.on('GET', 'feed', ({ me, query }) => {
    const post = readable(me, query.key)
    // Enters a reader once, however often the post is opened.
    if (!post.views.includes(me.uid)) post.views.push(me.uid)
    return [show(post), { listCommand: commentsFor(me, post).map(withReplies(me)) }]
  })
  back.on('GET', 'feed/comments', ({ me, query }) =>
    pageOf(commentsFor(me, readable(me, query.key)), query).map(withReplies(me)),
  )
  back.on('GET', 'feed/get-by-profile', ({ me, query }) => {
    const author = world.actorOf(found(world.accountOf(query.userId)))
    // A profile that may not be read gives an empty list here, not the refusal that readable
    // throws.
    if (!mayRead(world, me, author)) return []
    const byAuthor = (posts: Post[]) => posts.filter((post) => post.author === author && !post.body)
    const posts = byAuthor(world.posts)
    // The filter `semua` lists posts alone, so the walk through all comments is spared.
    const comments = query.filter === 'semua' ? [] : newestFirst(byAuthor(allComments(world.posts)))
    const withPictures = () => newestFirst([...posts, ...comments].filter(({ images }) => images.length))
    // The lists are functions so that pictures are gathered when asked for. A missing or unknown
    // filter falls back to the posts.
    const lists: Record<string, () => Post[]> = { komentar: () => comments, galery: withPictures }
    return pageOf(lists[query.filter ?? '']?.() ?? posts, query).map(show)
  })
  back.on('GET', 'feed/get-feed-kwartir', ({ query }) => {
    const body = world.regionOf(query.sekolahId)
    // The first test matters when regionOf gives undefined: without it, every post that has no
    // body would match.
    return pageOf(
      world.posts.filter((post) => post.body && post.body === body),
      query,
    ).map(show)
  })

  const audiences: Record<string, (post: Post) => string[]> = {
    'get-like-users': ({ likes }) => likes,
    'get-view-users': ({ views }) => views,
    'get-retweet': (post) => world.repostsOf(post).map(({ author }) => author.uid),
  }
  for (const [path, uidsOf] of Object.entries(audiences)) {
    back.on('GET', `feed/${path}`, ({ me, query }) => {
      const uids = uidsOf(readable(me, query.feedId))
      // People come in the order of world.accounts, not of their likes or views, and someone who
      // reposted twice appears once.
      return peoplePage(
        world.accounts.filter(({ uid }) => uids.includes(uid)),
        query,
      )
    })
  }

  // `more` is spread last and comes from the handlers, not from the request, so a client cannot
  // set the parent, body or type of a post. A comment goes to the head of its parent's comments,
  // anything else to the head of world.posts.
  const publish = (
    author: Account,
    { description = '', ...body }: Record<string, unknown>,
    more: Partial<Post> = {},
  ) => {
    const images = picturesIn([...allOf(body['imagePath[]']), ...allOf(body.imagePath)])
    const post = world.newPost({ author, description: `${description}`, images, ...more })
    const among = post.parent?.comments ?? world.posts
    among.unshift(post)
    credit(author, 'record_postingan')
    tellOfPost(world, post)
    return show(post)
  }
  back.on('POST', 'feed/post', ({ me, body }) => publish(me, body), 'create-feed-post')
  back.on(
    'POST',
    'feed/post-kwartir-tweet',
    ({ me, body }) => {
      if (!me.member?.isPengurus) throw new Refusal(403, 'Anda bukan pengurus')
      // The body comes from the member, so a pengurus can publish for their own body and no other.
      return publish(me, body, { tweetType: 'kwartir_tweet', body: me.member.body })
    },
    'create-feed-post',
  )
  back.on(
    'POST',
    'feed/repost',
    ({ me, body }) => {
      const reposted = readable(me, body.keyRepostParent)
      // Has to come before publish, which changes the world at once.
      refuseLocked(me, reposted, 'is_repost_locked', 'Postingan ini tidak dapat direpost')
      return publish(me, body, { reposted })
    },
    'create-feed-repost',
  )
  back.on(
    'POST',
    'feed/comment',
    ({ me, body }) => {
      const parent = readable(me, body.keyReplyParent)
      refuseLocked(me, parent, 'is_komentar_locked', 'Postingan ini tidak dapat dikomentari')
      return publish(me, body, { parent })
    },
    'create-feed-comment',
  )

  // Lets the author through, and a pengurus whose body is that of the post. The test of post.body
  // comes first so that a personal post is never matched by two missing bodies.
  const ownPost = ({ uid, member }: Account, key: unknown) => {
    const post = found(world.postOf(key))
    const isOfOwnBody = post.body && member?.isPengurus && post.body === member.body
    if (post.author.uid !== uid && !isOfOwnBody) throw new Refusal(403, 'Anda tidak memiliki akses')
    return post
  }
  const change = (post: Post, { description, ...body }: Record<string, unknown>) => {
    post.description = `${description}`
    // The pictures are replaced as a whole by those of this request, not added to the earlier
    // ones.
    post.images = picturesIn(body['imagePath[]'])
    return show(post)
  }
  back.on('POST', 'feed/edit', ({ me, query, body }) => change(ownPost(me, query.key), body), 'update-feed')
  back.on('DELETE', 'feed', ({ me, query }) => world.remove(ownPost(me, query.key)), 'delete-feed')

  // Sets a state instead of toggling it, so a repeated request changes nothing. With likes of a
  // and b, a like by c leaves 2 others out of 2 and sends a notice; the same like again finds 2
  // others out of 3 and sends none.
  const like = (post: Post, me: Account, isLiked: boolean) => {
    const others = post.likes.filter((other) => other !== me.uid)
    if (isLiked && others.length === post.likes.length) tellOfLike(world, post, me)
    post.likes = isLiked ? [...others, me.uid] : others
  }
  const share = (post: Post, me: Account) => {
    // The count grows with every share, while shares holds a person once: two shares by one person
    // add 2 to the count and at most one uid to the list.
    post.shareCount++
    if (!post.shares.includes(me.uid)) post.shares.push(me.uid)
    credit(me, 'record_share_post')
  }
  const liked = 'update-feed-like'
  back.on('POST', 'feed/like', ({ me, body }) => like(readable(me, body.feedKey), me, isTrue(body.like)), liked)
  back.on('POST', 'feed/share-link', ({ me, query }) => share(readable(me, query.feedKey), me), 'update-feed-share')
}

/**
 * A lock belongs to the author and so covers all their posts. The author and admins pass in spite
 * of it.
 */
function refuseLocked(me: Account, { author }: Post, lock: string, message: string) {
  if (author.locks[lock] && author !== me && !me.isAdmin) throw new Refusal(403, message)
}
