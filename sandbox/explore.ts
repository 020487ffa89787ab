/*
 * Registers the endpoints for sponsors, news articles and suggested people on the given back end,
 * and builds the record of a single article. Sponsors are a fixed list in the code, while articles
 * and people are read from the shared world on every request. Both of those are filtered first and
 * cut by pageOf afterwards, so a page holds entries that passed the filter.
 */
import { type BackEnd, isTrue, pageOf } from './core'
import { isBlocked, personOf, registered, timeText } from './shapes'
import type { Berita, World } from './world'

/** The record of an article, as lists and its page read it. */
export function beritaOf(world: World, { post, ...berita }: Berita) {
  const { author, body } = post
  // Stays falsy for an author without a member, so the region names in the record come out
  // undefined instead of failing.
  const names = author.member && registered(world, author.member)
  return {
    id: berita.id,
    id_document_tweet: post.key,
    tweetType: 'berita',
    title: berita.title,
    slug: berita.title.toLowerCase().replace(/\W+/g, '-'),
    url_link: `https://mervosa.test/berita/${berita.id}`,
    url_app: berita.urlApp,
    thumbnail: berita.thumbnail,
    details: berita.details,
    is_published: 1,
    is_headline: berita.isHeadline ? 1 : 0,
    tanggal_utc: timeText(post.createdAt),
    user: {
      id: author.uid,
      name: author.displayName,
      sekolah: { id: `${body?.sekolahId}`, name: body?.name, photo: `/api/files/lambang/${body?.sekolahId}.webp` },
    },
    categories: berita.categories,
    tingkatanWilayah: [],
    kwarda: names?.kwarda,
    kwarcab: names?.kwarcab,
    kwarran: names?.kwarran,
    sekolah: names?.pangkalan,
  }
}

/** The first tab: sponsors, news and people to get to know. */
export function explore(back: BackEnd) {
  const { world } = back

  back.on('GET', 'sponsor', () =>
    [
      ['kemah', 'Perlengkapan kemah untuk regu', 'https://mervosa.test/toko'],
      ['api', 'Malam budaya dan hiburan', 'transmedia'],
      ['tanam', 'Satu anggota, satu pohon', 'https://mervosa.test/tanam'],
    ].map(([scene, nama, link], index) => ({
      id: index + 1,
      nama,
      link,
      gambar: `/api/files/foto/${scene}-${index + 501}.webp`,
      is_active: 1,
    })),
  )
  back.on('GET', 'article', ({ query }) => {
    // An article passes when its own flag equals the one asked for, so a request gets either
    // headlines or other articles, never both.
    const articles = world.berita.filter(({ isHeadline }) => isHeadline === isTrue(query.is_headline))
    return pageOf(articles, query).map((berita) => beritaOf(world, berita))
  })
  back.on('GET', 'user/v2/recommended-users', ({ me, query }) => {
    const { following, member } = me
    const strangers = world.accounts.filter(
      (other) => other.member && other !== me && !following.has(other.uid) && !isBlocked(me, other),
    )
    // The comparison counts as 1 or 0, so people of the viewer's own body come first and the rest
    // keep their order, as sort is stable. filter has made a new array, so sorting in place leaves
    // world.accounts alone.
    const near = strangers.sort(
      (one, other) => Number(other.member?.body === member?.body) - Number(one.member?.body === member?.body),
    )
    const followersOf = (uid: string) =>
      world.accounts.filter((other) => other.following.has(uid)).map((other) => other.uid)
    return {
      data: pageOf(near, query).map((account) => {
        // Follows are looked up on the follower's side, which takes a pass through all accounts.
        // It runs after paging, so just for the people on this page.
        const followers = followersOf(account.uid)
        return { ...personOf(account), followers: followers.length, followingList: followers }
      }),
    }
  })
}
