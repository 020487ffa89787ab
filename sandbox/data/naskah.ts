/*
 * Gathers articles in all states of their way to the readers: the ones in `world.berita`, which
 * count as approved, and some written here as drafts, handed in, approved or rejected. The
 * published ones are extended in place, so both lists hold the same objects and a change to one
 * shows in the other. Each article carries its steps with the latest in front. Building the table
 * also makes posts for the ones written here.
 */
import { table } from '../table'
import type { Account, Berita, Member, World } from '../world'
import { picture, type Theme } from './texts'

/**
 * 0 is a draft, 1 approved, 2 handed in and 3 rejected. The number is also the position in
 * `verbs`, so the two have to change together.
 */
export type Status = 0 | 1 | 2 | 3
/** What happened to an article, the latest first. */
export type Langkah = { status: Status; by: string; at: number }
/** An article on its way to the readers. Those who read find it in `world.berita` while it is published. */
export type Naskah = Omit<Berita, 'id'> & { status: Status; isWarta: boolean; langkah: Langkah[] }

export const verbs = ['Disimpan sebagai draf', 'Disetujui', 'Diajukan', 'Ditolak']
/**
 * Without `at` the step counts as taken now. The name is written into the text, so a later change
 * of `displayName` does not reach steps already made.
 */
export const langkahOf = (status: Status, { displayName }: Account, at = Date.now()): Langkah => ({
  status,
  by: `${verbs[status]} oleh ${displayName}`,
  at,
})

/** How it got there: what is decided was handed in before. */
function way(world: World, status: Status, author: Account, at: number) {
  // A draft and an article waiting for a decision have one step only, by the author.
  if (status === 0 || status === 2) return [langkahOf(status, author, at)]
  // The first leader decides; an author without leaders stands in. The author needs a member for
  // this.
  const [leader = author] = world.leadersOf(author.member as Member)
  // The decision comes an hour after the handing in and stands first. The rejected article at
  // index 2 was handed in 21 hours before the start and turned down 20 hours before it.
  return [langkahOf(status, leader, at + HOUR), langkahOf(2, author, at)]
}

const HOUR = 3_600_000
const written: { author: string; status: Status; about: Theme; title: string; text: string }[] = [
  {
    author: 'budi',
    status: 0,
    about: 'kemah',
    title: 'Catatan dari kemah pertama saya',
    text: 'Tenda kami bocor, kompornya mati, dan tidak seorang pun ingin pulang.',
  },
  {
    author: 'budi',
    status: 2,
    about: 'tanam',
    title: 'Regu Elang merawat taman depan sekolah',
    text: 'Setiap Jumat sore kami menyiram, memangkas, dan mencabut gulma. Bunga pertama mekar minggu ini.',
  },
  {
    author: 'budi',
    status: 3,
    about: 'masak',
    title: 'Sarapan terenak di dunia',
    text: 'Menurut saya mi instan di tepi danau. Titik.',
  },
  {
    author: 'dewasa',
    status: 2,
    about: 'p3k',
    title: 'Pelatihan P3K bersama puskesmas',
    text: 'Dua perawat mengajari kami membidai, membalut, dan menenangkan teman yang panik.',
  },
  {
    author: 'kwarcab',
    status: 1,
    about: 'lomba',
    title: 'Lomba Tingkat Regu dibuka bulan depan',
    text: 'Setiap kwarran mengirim satu regu putra dan satu regu putri. Pendaftaran melalui menu Kegiatan.',
  },
]

/** Every article that has been written. */
export const naskah = table((world: World): Naskah[] => {
  // `Object.assign` writes into the article itself and returns it, so no copies arise. Ids 1, 4, 7
  // and so on are marked as `isWarta`.
  const published = world.berita.map((berita) =>
    Object.assign(berita, {
      status: 1 as const,
      isWarta: berita.id % 3 === 1,
      langkah: [langkahOf(1, berita.post.author, berita.post.createdAt)],
    }),
  )
  const others = written.map(({ author: uid, status, about, title, text }, index) => {
    const author = world.accountOf(uid) as Account
    const thumbnail = picture(about, 330 + index)
    const createdAt = world.startedAt - (index * 9 + 3) * HOUR
    return {
      title,
      thumbnail,
      details: `<p>${text}</p>`,
      categories: [{ id: 5, name: 'sekolah' }],
      isHeadline: false,
      status,
      isWarta: false,
      langkah: way(world, status, author, createdAt),
      post: world.newPost({
        key: `naskah${index + 1}`,
        tweetType: 'berita',
        author,
        body: author.member?.body,
        createdAt,
        description: title,
        images: [thumbnail],
        detail: { title },
      }),
    }
  })
  return [...published, ...others]
})
