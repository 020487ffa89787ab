/*
 * Keeps polls as rows beside the posts that carry them, and serves reading, voting, creating and
 * editing. The table callback seeds a row for each polling post with a repeatable random spread of
 * votes, and swaps the post's detail for one whose count is read live from the row. Requests then
 * go through the undeleted rows, mostly narrowed to what the asker may read, and are shaped into
 * records on the way out. The ids in those records are what a vote sends back to name its poll and
 * option.
 */
import { type BackEnd, Envelope, filesOf, found, pageOf, Refusal } from './core'
import { tellOfPost } from './data/notices'
import { randomFrom } from './data/random'
import { polls } from './data/titled'
import { mayRead, postOf } from './shapes'
import { type Row, table } from './table'
import { peoplePage } from './users'
import type { Account, Post, World } from './world'

type Body = Record<string, unknown>
type Polling = {
  post: Post
  pertanyaan: string
  pilihan: { answer: string; votes: string[] }[]
  ends: number
  lasts: string
}

const HOUR = 3_600_000
const DAY = 24 * HOUR
const units: Record<string, number> = { hour: HOUR, day: DAY }
/** How many of the newest are still open. */
const OPEN = 6

/** A poll lasts so long from the moment it was made, also where that is changed later. */
function timeIn(text: unknown, { createdAt }: Post) {
  // "3 hour" gives 3 × 3,600,000 ms after createdAt. Anything else, "2 days" included, leaves unit
  // empty and is refused.
  const [, count = '', unit = ''] = /^(\d+) (hour|day)$/.exec(`${text}`) ?? []
  if (!unit) throw new Refusal(422, 'Waktu selesai tidak valid')
  return { lasts: `${text}`, ends: createdAt + Number(count) * (units[unit] ?? 0) }
}

const votesOf = ({ pilihan }: Polling) => pilihan.flatMap(({ votes }) => votes)
/** A post counts the votes of its poll. */
const countVotes = (polling: Polling) =>
  Object.assign(polling.post, {
    detail: {
      title: polling.post.detail?.title,
      // A getter, so later votes show up without touching the post. It sits inside detail because
      // Object.assign would read a getter at the top level once and store the plain number.
      get totalPollingCount() {
        return votesOf(polling).length
      },
    },
  })

export const polling = table((world: World): Polling[] => {
  // The fixed seed repeats the same votes as long as the order of the random calls below stays the
  // same.
  const random = randomFrom(37)
  const voters = world.accounts.filter(({ uid, member }) => member && uid !== 'budi' && uid !== 'gudep')
  const posts = world.posts.filter(({ tweetType }) => tweetType === 'polling')
  return posts.map((post, index) => {
    // Read before countVotes replaces detail: the seeded number decides how many voters are drawn,
    // and afterwards the count comes from the votes themselves.
    const { title, totalPollingCount } = post.detail as { title: string; totalPollingCount: number }
    const { question = '', options = [] } = polls.find((poll) => poll.title === title) ?? {}
    const pilihan = options.map((answer) => ({ answer, votes: [] as string[] }))
    for (const { uid } of random.shuffled(voters).slice(0, totalPollingCount)) random.pick(pilihan).votes.push(uid)
    // A post made 3.5 days before the start gets 3 + 2 = 5 days and so stays open 1.5 days more.
    // Later indexes get two days from their creation.
    const days = index < OPEN ? Math.floor((world.startedAt - post.createdAt) / DAY) + 2 : 2
    const row = { post, pertanyaan: question, pilihan, ...timeIn(`${days} day`, post) }
    countVotes(row)
    return row
  })
})

/** Polls, which everybody reads, and their votes. */
export function pollingEndpoints(back: BackEnd) {
  const { world } = back
  const rows = () => polling(world).rows.filter(({ post }) => !post.isDeleted)
  const recordOf = (row: Row<Polling>) => ({
    ...postOf(world, row.post),
    pertanyaan: row.pertanyaan,
    waktu_selesai: new Date(row.ends).toISOString(),
    waktu_input: row.lasts,
    total_count: votesOf(row).length,
    pollingList: votesOf(row),
    polling: row.pilihan.map(({ answer, votes }, index) => ({
      key: `${row.id}-${index}`,
      tweetKey: `tanya-${row.id}`,
      answer,
      userList: votes,
      userCount: votes.length,
    })),
  })

  const openTo = (userId: string) => {
    const me = world.accountOf(userId)
    // Without an account, what counts is whether the author's feed is locked; with one, mayRead
    // decides.
    const isOpen = ({ author }: Post) => (me ? mayRead(world, me, author) : !author.locks.is_profile_feed_locked)
    return rows().filter(({ post }) => isOpen(post))
  }
  back.open('GET', 'polling', ({ query, userId }) => pageOf(openTo(userId), query).map(recordOf))
  back.on('GET', 'polling/mypolling', ({ me, query }) =>
    pageOf(
      rows().filter(({ post }) => post.author === me),
      query,
    ).map(recordOf),
  )
  back.open('GET', 'polling/detail/:key', ({ params, userId }) =>
    openTo(userId)
      .filter(({ post }) => post.key === params.key)
      .map(recordOf),
  )
  back.on('GET', 'polling/viewpollinguser', ({ me, query }) => {
    // pollingId holds the key of the post, not the id of the row. Voters of every option come
    // together, in the order of world.accounts.
    const voters = votesOf(found(openTo(me.uid).find(({ post }) => post.key === query.pollingId)))
    return peoplePage(
      world.accounts.filter(({ uid }) => voters.includes(uid)),
      query,
    )
  })

  // Whatever stands between two commas is an option.
  const optionsIn = (answer: unknown) =>
    `${answer}`.split(',').map((text) => ({ answer: text.trim(), votes: [] as string[] }))
  const picturesIn = (body: Body) => filesOf(body['imagePath[]']).map((file) => back.keep(file))

  const create = (author: Account, body: Body) => {
    const post = world.newPost({
      tweetType: 'polling',
      author,
      description: `${body.description}`,
      images: picturesIn(body),
      detail: { title: body.title },
    })
    // The post has to exist first, as timeIn counts from its createdAt.
    const row = {
      post,
      pertanyaan: `${body.pertanyaan}`,
      pilihan: optionsIn(body.answer),
      ...timeIn(body.waktu_selesai, post),
    }
    // The getter is bound to the row that add returns, since votes are later pushed to rows taken
    // from the table.
    countVotes(polling(world).add(row))
    world.posts.unshift(post)
    tellOfPost(world, post)
  }
  back.on('POST', 'polling', ({ me, body }) => create(me, body), 'post-polling')
  back.on('POST', 'polling/answer', ({ me, body }) => {
    // For row 12, "tanya-12" finds the poll and the answer key "12-1" its second option, matching
    // what recordOf hands out.
    const row = found(openTo(me.uid).find(({ id }) => `tanya-${id}` === body.keyPertanyaan))
    const chosen = found(row.pilihan[Number(`${body.answerKey}`.split('-')[1])])
    // Having voted is tested before the end, so a voter in a closed poll is told of the earlier
    // vote. Neither case throws: the message goes out with status 202.
    const refusal = votesOf(row).includes(me.uid) ? 'Anda sudah memilih' : row.ends < Date.now() && 'Polling berakhir'
    if (refusal) return new Envelope({ meta: { message: refusal } }, 202)
    chosen.votes.push(me.uid)
  })
  back.on(
    'POST',
    'polling/:key',
    ({ me, params, body }) => {
      const row = found(rows().find(({ post }) => post.key === params.key))
      if (row.post.author !== me) throw new Refusal(403, 'Anda tidak memiliki akses')
      const { title, description, pertanyaan, answer, waktu_selesai } = body
      Object.assign(row.post, { description, images: picturesIn(body) })
      // Changes the title inside detail, because a new detail object would lose the live count.
      if (row.post.detail) row.post.detail.title = title
      if (waktu_selesai) Object.assign(row, timeIn(waktu_selesai, row.post))
      // New options start with empty vote lists, so question and options stay fixed once somebody
      // has voted.
      if (pertanyaan && !votesOf(row).length) Object.assign(row, { pertanyaan, pilihan: optionsIn(answer) })
    },
    'post-polling',
  )
}
