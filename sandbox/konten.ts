/*
 * Answers reads of the library, the news, the file categories and the regulations, and keeps no
 * state of its own. A library list is filtered by type, level and title in `library`, cut to a
 * page and shaped by `recordOf`; a single item goes from its post key through `kontenOf` to the
 * same function. News comes from the published list or, for one headquarters, from the editors'
 * table, and goes out through `newsOf`.
 */
import { type BackEnd, found, pageOf } from './core'
import { type Konten, kategori, konten, kontenOf, peraturan } from './data/konten'
import { naskah } from './data/naskah'
import { beritaOf } from './explore'
import { isReadable } from './meja_berita'
import { dateText, timeText } from './shapes'
import type { Row } from './table'
import type { Account, Berita, World } from './world'

/**
 * From the category in the request to the `tweetType` of the items. Another category gives
 * undefined, which matches no item that has a type.
 */
const collections: Record<string, string> = {
  'buku saku': 'bukusaku',
  'buku panduan': 'bukupanduan',
  'e-bulletin': 'ebuletin',
}
/**
 * An empty search is found in every text, so it filters nothing.
 */
const holds = (text: string, search = '') => text.toLowerCase().includes(search.toLowerCase())

/** An item of the library as its page reads it. `key` is the post from which it was opened. */
const recordOf = ({ post, level, video, ...item }: Row<Konten>, key = post.key) => ({
  id: item.id,
  id_document_tweet: key,
  tweetType: item.tweetType,
  url_link: `https://mervosa.test/pustaka/${item.id}`,
  title: item.title,
  slug: item.title.toLowerCase().replace(/\W+/g, '-'),
  thumbnail: item.thumbnail,
  ...(video ? { url_video: video } : { attachment: item.attachment }),
  details: item.details,
  is_published: 1,
  is_headline: 0,
  created_at: dateText(timeText(post.createdAt)),
  shareLinkList: [],
  shareLinkCount: 0,
  user: { id: 1, name: post.author.displayName },
  categories: [{ id: 1, name: level }],
  tingkatanWilayah: [],
})

/** Whether an article was written in the headquarters of this level to which somebody belongs. */
function isOfOwn(world: World, { post }: Berita, me: Account | undefined, tingkatan = '') {
  // The request says `sekolah` where `regionAt` knows the level as `pangkalan`.
  const level = tingkatan === 'sekolah' ? 'pangkalan' : (tingkatan as 'kwarda' | 'kwarcab' | 'kwarran')
  // The body of the post goes first; the author's own is used only if the post has none.
  const [own, other] = [me?.member?.body, post.body ?? post.author.member?.body]
  // Without a level every article passes. With one, both sides need a body, so a guest gets none.
  return !tingkatan || (!!own && !!other && world.regionAt(level, own) === world.regionAt(level, other))
}

/** The news and the library, which people without an account read, too. */
export function kontenEndpoints(back: BackEnd) {
  const { world } = back
  // Hands on the requested key, so that the record names the post from which it was opened.
  const itemAt = (key = '') => recordOf(found(kontenOf(world, world.postOf(key))), key)
  const library = (tweetType: string | undefined, level: string | undefined, query: Record<string, string>) => {
    const items = konten(world).rows.filter(
      (item) => item.tweetType === tweetType && (!level || item.level === level) && holds(item.title, query.search),
    )
    // The arrow is needed: `map(recordOf)` would pass the index as `key`.
    return pageOf(items, query).map((item) => recordOf(item))
  }
  back.open('GET', 'page', ({ query, queries }) => {
    // The same parameter comes twice: first the collection, then the level.
    const [collection = '', level] = queries['category[]'] ?? []
    return library(collections[collection], level, query)
  })
  back.open('GET', 'video', ({ query }) => library('youtube', query.category, query))
  for (const path of ['page', 'video']) back.open('GET', `${path}/doc/:key`, ({ params }) => itemAt(params.key))

  // Needs a row in the `naskah` table with the same id, also for published news.
  const newsOf = (berita: Berita) => ({
    ...beritaOf(world, berita),
    is_published: Number(world.berita.includes(berita)),
    ...(naskah(world).find(berita.id).isWarta && { warta_url: `https://mervosa.test/warta/${berita.id}` }),
  })
  back.open('GET', 'v2/article', ({ query, queries, userId }) => {
    // Gathers the values of every parameter whose name begins with `category`, so `category[0]`
    // and `category[1]` count together.
    const wanted = Object.keys(queries).flatMap((key) => (key.startsWith('category') ? (queries[key] ?? []) : []))
    const me = world.accountOf(userId)
    // The editors of one headquarters ask for its drafts, too.
    const all: Berita[] =
      query.area && !query.is_published ? naskah(world).rows.filter((row) => isReadable(world, me, row)) : world.berita
    // Hides the imported `found` within this handler. `id_berita` leaves out one article, and
    // joining `wanted` makes a lone empty category count as no filter.
    const found = all.filter(
      (berita) =>
        !berita.urlApp &&
        berita.post.key !== query.id_berita &&
        (!query.area || berita.post.body?.sekolahId === Number(query.area)) &&
        (!wanted.join('') || berita.categories.some(({ name }) => wanted.includes(name))) &&
        holds(berita.title, query.search) &&
        isOfOwn(world, berita, me, query.tingkatan),
    )
    return pageOf(found, query).map(newsOf)
  })
  back.open('GET', 'v2/article/doc/:key', ({ params }) =>
    newsOf(found(world.berita.find(({ post }) => post.key === params.key))),
  )

  back.open('GET', 'kategori-berkas', () => kategori)
  // Without `kategori_id` the number is NaN, which equals nothing, so the list is empty.
  back.open('GET', 'ref-peraturan', ({ query }) =>
    pageOf(
      peraturan.filter(
        ({ kategori, nama_peraturan }) =>
          kategori?.id === Number(query.kategori_id) && holds(nama_peraturan, query.search),
      ),
      query,
    ),
  )
}
