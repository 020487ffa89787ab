/*
 * Makes up the posts of the feed, with their comments, views and likes, from one stream of random
 * draws. Decks hand out the texts, a loop goes from the oldest post to the newest, and each post
 * gets its content, its readers and then its discussion. Reposts look back into the list that the
 * loop is still filling, so the loop has to run in order of time. A draw that is added or moved
 * changes what comes after it, since everything shares the one source. News posts of the world are
 * filled in place and follow the feed.
 */
import type { Account, Post, World } from '../world'
import { aboutEvent, kegiatan } from './kegiatan'
import { konten } from './konten'
import type { Random } from './random'
import {
  greetings,
  official,
  patrols,
  picture,
  places,
  remarks,
  replies,
  repostWords,
  shortPosts,
  type Theme,
  themes,
} from './texts'
import { library, polls, threads } from './titled'

type Content = Partial<Post> & { description: string }

const COUNT = 440
const MINUTE = 60_000
const themeNames = Object.keys(themes) as Theme[]
const regulars = ['budi', 'dewasa', 'gudep', 'nasional', 'privat', 'pengikut', 'kakak', 'adik', 'blokir']

/** A few months of life in the feed, quieter the longer ago. */
export function createPosts(world: World, random: Random) {
  const posts: Post[] = []
  const often = world.accounts.filter(({ uid }) => regulars.includes(uid))
  const officers = world.accounts.filter(({ member }) => member?.isPengurus)
  // Headquarters speak in their own name, and one person has yet to write at all.
  const authors = world.accounts.filter(({ uid, member }) => member?.body.level === 'pangkalan' && uid !== 'baru')
  const nextAuthor = random.deck(authors)

  const uids = random.shuffled(authors.map(({ uid }) => uid))
  // The names stand twice in a row so that a run starting near the end can go on from the
  // beginning. A run no longer than uids has nobody twice.
  const crowd = [...uids, ...uids]
  const some = (most: number) => {
    const from = random.whole(0, uids.length - 1)
    return crowd.slice(from, from + random.whole(0, most))
  }

  const parts = new Map(
    themeNames.map((name) => {
      const { mulai, isi, akhir } = themes[name]
      return [name, [mulai, isi, akhir].map((texts) => random.deck<string>(texts))] as const
    }),
  )
  const nextTheme = random.deck(themeNames)
  const nextShort = random.deck(shortPosts)
  const nextOfficial = random.deck(official)
  const nextWords = random.deck(repostWords)
  const nextGreeting = random.deck(greetings)
  const nextRemark = random.deck(remarks)
  const nextReply = random.deck(replies)

  const filled = (text: string, { member }: Account) =>
    text
      .replace('{unit}', member?.body.name ?? 'kami')
      .replace('{tempat}', random.pick(places))
      .replace('{regu}', random.pick(patrols))
      .replace('{n}', `${random.whole(12, 64)}`)
      .replace('{jam}', `0${random.whole(6, 9)}.${random.pick(['00', '15', '30'])}`)
  const pictures = (about: Theme) => {
    const first = random.whole(1, 400)
    // The whole list is built before the pick, so the inner draw is spent even when another entry
    // wins. One picture comes up in four of ten cases, five to ten pictures in one of ten.
    const many = random.pick([0, 0, 1, 1, 1, 1, 2, 3, 4, random.whole(5, 10)])
    return Array.from({ length: many }, (_, index) => picture(about, first + index))
  }

  function story(about: Theme) {
    const [begin, more, end] = parts.get(about) as [() => string, () => string, () => string]
    const extra = random.pick([
      ...['', '', '', '', '', '', ` ${themes[about].tag}`, ` ${themes[about].tag} #vantrel`],
      ` Bareng ${random.pick(authors).userName}`,
      random.chance(0.4) ? ' https://mervosa.test/kegiatan' : '',
    ])
    // Of twenty lengths, 1 to 5 give only the beginning, 6 to 13 add a middle, 14 to 19 also an
    // end, and 20 alone gives the long text with six numbered notes.
    const length = random.whole(1, 20)
    if (length <= 5) return begin() + extra
    if (length <= 13) return `${begin()} ${more()}${extra}`
    if (length <= 19) return `${begin()} ${more()} ${end()}${extra}`
    const notes = Array.from({ length: 6 }, (_, index) => `${index + 1}. ${more()}`).join('\n')
    return `${begin()}\n\nCatatan untuk yang mau mencoba:\n${notes}\n\n${end()}${extra}`
  }

  const answer = (parent: Post, text: string) => {
    // An answer uses at most nine tenths of the time since its parent, so a parent from before the
    // start of the world never gets one from after it: ten minutes old, it is answered within
    // nine.
    const later = Math.min(random.whole(1, 2500) * MINUTE, (world.startedAt - parent.createdAt) * 0.9)
    const description = random.chance(0.08) ? `${text} ${parent.author.userName}` : text
    return world.newPost({
      author: random.pick(authors),
      createdAt: parent.createdAt + later,
      description,
      parent,
      likes: some(4),
    })
  }
  function discuss(post: Post) {
    const many = random.pick([0, 0, 1, 1, 2, 2, 3, 4, 6, random.whole(7, 16)])
    post.comments = Array.from({ length: many }, () => {
      const comment = answer(post, `${nextGreeting()} ${nextRemark()}`.trim())
      if (random.chance(0.25)) comment.comments.push(answer(comment, nextReply()))
      return comment
    }).sort((one, other) => other.createdAt - one.createdAt)
  }

  const published = kegiatan(world).rows.filter(({ is_published }) => is_published)
  // Functions rather than finished posts: random pictures, counts and officers are drawn when a
  // card comes up, so a second round through the deck draws them afresh.
  const titled: (() => Content)[] = [
    ...polls.map(({ title, text, about }, index) => () => ({
      tweetType: 'polling',
      description: text,
      images: [picture(about, 41 + index)],
      detail: { title, totalPollingCount: random.whole(8, 140) },
    })),
    ...threads.map(({ title, text, about }, index) => () => ({
      tweetType: 'thread_forum',
      description: text,
      images: pictures(about),
      detail: {
        title,
        descriptionForum: `<p>${text}</p>`,
        idCategories: `${(index % 3) + 1}`,
        idTingkatanWilayah: 5,
      },
    })),
    ...published.map((event, index) => () => ({
      tweetType: index % 2 ? 'kegiatan' : 'kegiatan_revamp',
      author: random.pick(officers),
      description: event.deskripsi_kegiatan,
      images: event.foto_kegiatan,
      detail: aboutEvent(event),
    })),
    ...library.map(({ tweetType, title, text, about }, index) => () => ({
      tweetType,
      description: text,
      images: [picture(about, index + 1)],
      detail: { title },
    })),
  ]
  const nextTitled = random.deck(titled)

  function content(number: number, author: Account): Content {
    if (number % 15 === 9) return nextTitled()()
    const about = nextTheme()
    const kind = random.whole(1, 20)
    // Early on the index can fall below zero and finds nothing. A would-be repost then falls
    // through to the branch for officers, as it does when the author has locked reposts.
    const reposted = posts[posts.length - random.whole(1, 30)]
    if (kind <= 2 && reposted && !reposted.author.locks.is_repost_locked) {
      return { description: kind === 1 ? '' : nextWords(), reposted }
    }
    if (kind <= 4) {
      const officer = random.pick(officers)
      const description = filled(nextOfficial(), officer)
      return {
        tweetType: 'kwartir_tweet',
        author: officer,
        body: officer.member?.body,
        description,
        images: pictures(about),
      }
    }
    if (kind === 5) return { description: nextShort() }
    return { description: filled(story(about), author), images: pictures(about) }
  }

  let age = 0
  // Gaps grow with age: the first step back is 4 to 36 minutes, the last, with a factor of 44.9,
  // about 3 to 27 hours.
  const ages = Array.from({ length: COUNT }, (_, number) => {
    age += random.whole(4, 36) * MINUTE * (1 + number / 10)
    return age
  })
  for (const [number, age] of ages.reverse().entries()) {
    const author = random.chance(0.15) ? random.pick(often) : nextAuthor()
    const createdAt = world.startedAt - age
    const views = some(uids.length)
    // Likes are cut from the front of the views, so nobody likes a post without having seen it.
    // With 5 views there are at most 3.
    const likes = views.slice(0, random.whole(0, views.length / 2))
    // The content is spread last so that it can replace the author, as official posts and events
    // do.
    const post = world.newPost({
      author,
      createdAt,
      views,
      likes,
      shareCount: random.whole(0, 9),
      ...content(number, author),
    })
    discuss(post)
    posts.push(post)
  }

  // Somebody repeated a post that its author has taken back since.
  const quoted = posts.findLast(({ reposted, description }) => reposted && description)?.reposted
  // The repost keeps its reference to the deleted post; only the list returned below leaves it
  // out.
  if (quoted) quoted.isDeleted = true

  const news = world.berita.filter(({ urlApp }) => !urlApp).map(({ post }) => post)
  for (const post of news) {
    Object.assign(post, { views: some(uids.length), likes: some(90) })
    discuss(post)
  }
  return [...posts.filter(({ isDeleted }) => !isDeleted), ...news, ...konten(world).rows.map(({ post }) => post)]
}
