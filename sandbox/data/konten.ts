/*
 * Builds the reading library: items taken over from `library` come first, then those titled here,
 * each with a picture, a level and an article put together from the texts of its theme. Each item
 * also gets a post through `world.newPost`, so building the table changes the world too.
 * `kontenOf` leads back from a post to its item, by the post itself or by the title that both
 * carry. The regulations further down stand apart from this and are plain lists made from `files`.
 */
import { type Row, table } from '../table'
import type { Post, World } from '../world'
import { randomFrom } from './random'
import { picture, type Theme, themes } from './texts'
import { library } from './titled'

type Kind = 'bukusaku' | 'bukupanduan' | 'ebuletin' | 'youtube'
/** An item of the reading library. Its post carries it into the feed. */
export type Konten = {
  tweetType: Kind
  title: string
  /** The level of members that it is for. */
  level: string
  details: string
  thumbnail: string
  attachment?: string
  video?: string
  post: Post
}

/**
 * The order of kinds and titles counts, as the position of an item sets its level, picture, key
 * and date. A title added at the end of the last kind leaves the others as they are.
 */
const titles: Record<Kind, [title: string, about: Theme][]> = {
  bukusaku: [
    ['Buku Saku Semaphore', 'upacara'],
    ['Buku Saku Membaca Langit', 'jelajah'],
    ['Buku Saku P3K Regu', 'p3k'],
    ['Buku Saku Lagu dan Tepuk', 'api'],
    ['Buku Saku Menaksir Tinggi dan Lebar', 'peta'],
    ['Buku Saku Tanaman yang Boleh Dimakan', 'tanam'],
    ['Buku Saku Masakan Sekali Panci', 'masak'],
    ['Buku Saku Permainan Lapangan', 'lomba'],
    ['Buku Saku Jejak dan Tanda Alam', 'jelajah'],
    ['Buku Saku Pionering', 'tali'],
    ['Buku Saku Menyeberang Sungai', 'sungai'],
  ],
  bukupanduan: [
    ['Panduan Pembina Siaga', 'upacara'],
    ['Panduan Dapur Umum', 'masak'],
    ['Panduan Bakti Masyarakat', 'bakti'],
    ['Panduan Jelajah Malam', 'jelajah'],
    ['Panduan Menanam dan Merawat Pohon', 'tanam'],
    ['Panduan Api Unggun', 'api'],
    ['Panduan Lomba Tingkat', 'lomba'],
  ],
  ebuletin: [
    ['Buletin Vantrel: sungai dan orang-orangnya', 'sungai'],
    ['Buletin Vantrel: seratus resep lapangan', 'masak'],
    ['Buletin Vantrel: regu termuda', 'kemah'],
  ],
  youtube: [
    ['Simpul pangkal dalam satu menit', 'tali'],
    ['Mendirikan tenda saat hujan', 'kemah'],
    ['Membaca garis kontur', 'peta'],
    ['Menolong teman yang tersedak', 'p3k'],
    ['Nasi liwet tanpa gosong', 'masak'],
    ['Baris-berbaris untuk pemula', 'upacara'],
    ['Menyaring air sungai', 'sungai'],
    ['Kompos dari sisa dapur', 'tanam'],
    ['Menara bambu tiga kaki', 'tali'],
  ],
}
const levels = ['Umum', 'Siaga', 'Penggalang', 'Penegak', 'Pandega']
const DAY = 24 * 3_600_000

function article(about: Theme, random: ReturnType<typeof randomFrom>) {
  const { isi, akhir } = themes[about]
  // After shuffling, the first text opens the article, the second becomes the reminder and the
  // rest become the steps. A theme needs at least three texts, or the list of steps stays empty.
  const [first, second, ...steps] = random.shuffled(isi)
  const items = steps.map((step) => `<li>${step}</li>`).join('')
  return [
    `<p>${first}</p><h3>Sebelum mulai</h3><p><strong>Ingat:</strong> ${second}</p>`,
    `<img src="${picture(about, random.whole(1, 400))}" alt="" style="max-width:100%;width:900px">`,
    `<h3>Langkah demi langkah</h3><ol>${items}</ol><blockquote>${random.pick(akhir)}</blockquote>`,
  ].join('')
}

export const konten = table<Konten>((world: World) => {
  const random = randomFrom(47)
  // The first admin writes everything. Without one an account is drawn, which uses up a draw and
  // so shifts all later ones.
  const author = world.accounts.find(({ isAdmin }) => isAdmin) ?? random.pick(world.accounts)
  const known = library.map(({ tweetType, title, about }) => [tweetType as Kind, title, about] as const)
  // Brings the titles into the same shape as `known`, with the kind in front: bukusaku, Buku Saku
  // Semaphore, upacara.
  const more = (Object.keys(titles) as Kind[]).flatMap((kind) => titles[kind].map((one) => [kind, ...one] as const))
  // The index runs on through both lists. Index 5, for example, gets the level Umum, picture 705,
  // the key konten6, a date 70 days before the start and no attachment, as 5 % 7 is 5. In the
  // names of attachments each run of characters other than ASCII letters, digits and underscores
  // becomes one underscore.
  return [...known, ...more].map(([tweetType, title, about], index) => {
    // Counting from 700 keeps these numbers apart from those that `article` draws, which it asks
    // for between 1 and 400.
    const thumbnail = picture(about, 700 + index)
    // Drawn before `article` draws from the same generator, so swapping the two would change the
    // texts of all items.
    const text = `${random.pick(themes[about].isi)}`
    return {
      tweetType,
      title,
      level: levels[index % levels.length] as string,
      details: article(about, random),
      thumbnail,
      attachment:
        tweetType === 'youtube' || index % 7 === 5 ? undefined : `/api/files/pdf/${title.replace(/\W+/g, '_')}.pdf`,
      video: tweetType === 'youtube' ? `https://www.youtube.com/watch?v=${`vantrel${1000 + index}`}` : undefined,
      post: world.newPost({
        key: `konten${index + 1}`,
        tweetType,
        author,
        createdAt: world.startedAt - (40 + index * 6) * DAY,
        description: text,
        images: [thumbnail],
        detail: { title },
      }),
    }
  })
})

/** Also by the post of somebody else who shared it. */
export const kontenOf = (world: World, post?: Post): Row<Konten> | undefined =>
  konten(world).rows.find((item) => item.post === post || item.title === post?.detail?.title)

/**
 * The order of the keys numbers the categories, and `peraturan` finds its category by the same
 * position. An empty list still gives a category, only one without regulations.
 */
const files = {
  'Anggaran Dasar': ['Anggaran Dasar', 'Anggaran Rumah Tangga', 'Penjelasan Anggaran Dasar'],
  Petunjuk: [
    ...['Seragam', 'Tanda Kecakapan', 'Perkemahan', 'Gugus Depan', 'Dewan Kerja', 'Keuangan', 'Administrasi'],
    ...['Perlindungan Anak', 'Upacara', 'Satuan Karya', 'Kursus Pembina', 'Lomba Tingkat', 'Lambang', 'Kehumasan'],
    ...['Musyawarah', 'Penghargaan', 'Hubungan Luar Negeri'],
  ].map((about) => `Petunjuk Penyelenggaraan ${about}`),
  'Surat Edaran': [],
}

/** The regulations of the movement, and the categories in which they are filed. */
export const kategori = Object.keys(files).map((nama, index) => ({ id: index + 1, no: index + 1, nama }))
/**
 * Each category has a hundred ids to itself, counted from zero, while the categories count from 1.
 * The first regulation under Petunjuk is therefore 101, in the category with id 2. More than a
 * hundred names in one category would run into the ids of the next.
 */
export const peraturan = Object.values(files).flatMap((names, category) =>
  names.map((nama, index) => ({
    id: category * 100 + index + 1,
    no: index + 1,
    nama_peraturan: nama,
    kategori: kategori[category],
    url_doc: `/api/files/pdf/${nama.replaceAll(' ', '_')}.pdf`,
  })),
)
