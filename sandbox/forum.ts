/*
 * Serves the forum: its categories, the searchable list of threads, single threads, and writing
 * them. A thread is an ordinary post in world.posts, told apart by its tweetType, with the forum's
 * own fields in detail. Adding and editing share write, which checks the input, fills the thread
 * and puts it into world.posts if it is not there yet. The categories are built once when the
 * module loads.
 */
import { type BackEnd, Envelope, filesOf, found, pageOf, Refusal } from './core'
import { isBlocked, postOf } from './shapes'
import type { Account, Post } from './world'

type Category = {
  _id: string
  name: string
  children: Category[]
  id_parent: string | number
  id_root: string
  icon: string
}

const subjects: [name: string, parts: string[]][] = [
  ['Kegiatan', ['Perkemahan', 'Penjelajahan', 'Bakti masyarakat']],
  ['Latihan', ['Siaga', 'Penggalang', 'Penegak dan Pandega']],
  ['Perlengkapan', ['Tenda dan tali', 'Dapur lapangan']],
  ['Obrolan bebas', []],
]
const categories = subjects.map(([name, parts], index): Category => {
  const _id = `${index + 1}`
  // A part's id is the id of its category followed by its own place: the third part of the second
  // category is `23`. This stays unique while there are fewer than ten categories.
  const part = (name: string, place: number) => ({ _id: `${_id}${place + 1}`, name, id_parent: _id, id_root: _id })
  const children = parts.map((name, place) => ({ ...part(name, place), children: [], icon: '' }))
  return { _id, name, children, id_parent: 0, id_root: _id, icon: '' }
})
/**
 * Searches categories and their parts alike. Ids are compared strictly as strings, so the number 1
 * finds nothing, and write takes a missing name as an invalid category.
 */
const nameOf = (id: unknown) =>
  categories.flatMap((category) => [category, ...category.children]).find(({ _id }) => _id === id)?.name

/**
 * A thread with 10 likes, 4 comments and 50 views scores 30 + 8 + 5 = 43.
 */
const popularity = ({ likes, comments, views }: Post) => likes.length * 3 + comments.length * 2 + views.length / 10
const orders: Record<string, (thread: Post) => number> = {
  terbaru: ({ createdAt }) => createdAt,
  // Takes the first comment as the latest, which holds because new comments are put at the head of
  // the list. A thread without comments counts by its own date.
  aktif: ({ comments, createdAt }) => comments[0]?.createdAt ?? createdAt,
  populer: popularity,
}

/** Threads are posts of their own kind, which everybody reads. */
export function forum(back: BackEnd) {
  const { world } = back
  const threads = () => world.posts.filter(({ tweetType }) => tweetType === 'thread_forum')
  const show = (thread: Post) => ({
    ...postOf(world, thread),
    categoryname_name: nameOf(thread.detail?.idCategories),
    wilayah_name: world.regionOf(thread.detail?.idWilayah)?.name,
  })

  back.open('GET', 'tweet/listthread', ({ query, userId }) => {
    // May be undefined, in which case the filter below leaves out the test for blocked authors.
    const me = world.accountOf(userId)
    const search = query.search?.toLowerCase() ?? ''
    const order = orders[query.kategory ?? ''] ?? popularity
    // This local list hides the imported `found` within this handler; the next endpoint uses the
    // import.
    const found = threads()
      .filter(
        ({ author, detail }) => `${detail?.title}`.toLowerCase().includes(search) && !(me && isBlocked(me, author)),
      )
      .sort((one, other) => order(other) - order(one))
    return { data: pageOf(found, query).map(show) }
  })
  back.open('GET', 'tweet/getthread/:key', ({ params }) => show(found(threads().find(({ key }) => key === params.key))))
  back.on('GET', 'forum/get_forum', () => categories)

  const write = (thread: Post, body: Record<string, unknown>) => {
    const { title, descriptionForum, idCategories, idTingkatanWilayah, idWilayah } = body
    // Checked before anything is assigned, so a rejected edit leaves the thread as it was and a
    // rejected new thread never enters world.posts. The answer is a returned envelope, not a
    // thrown refusal.
    if (!nameOf(idCategories) || !world.regionOf(idWilayah)) {
      return new Envelope({ meta: { message: 'Kategori atau wilayah tidak valid' } }, 202)
    }
    Object.assign(thread, {
      description: `${title}`,
      images: filesOf(body['imagePath[]']).map((file) => back.keep(file)),
      detail: { title, descriptionForum, idCategories, idTingkatanWilayah, idWilayah },
    })
    // A new thread goes to the front, while an edited one keeps its place and is not entered
    // twice.
    if (!world.posts.includes(thread)) world.posts.unshift(thread)
  }
  // Looks among threads alone, so the key of an ordinary post cannot be edited through the forum.
  const own = (me: Account, key: unknown) => {
    const thread = found(threads().find((thread) => thread.key === key))
    if (thread.author !== me) throw new Refusal(403, 'Anda tidak memiliki akses')
    return thread
  }
  const begin = (author: Account) => world.newPost({ tweetType: 'thread_forum', author, description: '' })
  back.on('POST', 'tweet/addthread', ({ me, body }) => write(begin(me), body), 'create-forum')
  back.on('POST', 'tweet/editThread', ({ me, query, body }) => write(own(me, query.key), body), 'update-forum')
}
