/*
 * Writes out the conversations that exist when the sandbox begins, as lists of messages. Short
 * scripts and one generated long talk go through the same step, which derives the speaker, the
 * time and the picture of a message from the text and position of its line.
 */
import type { World } from '../world'
import { randomFrom } from './random'

type Talk = {
  /** The first one begins. They take turns, but for lines that begin with "+". */
  people: [string, string]
  /**
   * The text also steers the message: a leading "+" keeps the speaker and is cut off, and a line
   * that ends in "seperti ini" carries a photo.
   */
  lines: string[]
  /** Minutes since the last line. */
  ago: number
  /** Minutes between two lines. */
  pace?: number
}

const MINUTE = 60_000

const talks: Talk[] = [
  {
    people: ['budi', 'gudep'],
    ago: 12,
    lines: [
      'Kak, latihan Sabtu jadi jam berapa?',
      'Jam 14.00 di halaman sekolah. Tolong kabari regu Elang ya',
      'Siap Kak!',
      '+Perlu bawa tongkat dan tali?',
      'Bawa. Kita belajar membuat tandu, contohnya seperti ini',
      'Wah, keren. Nanti saya ajak semua datang tepat waktu',
    ],
  },
  {
    people: ['dewasa', 'budi'],
    ago: 190,
    lines: [
      'Budi, foto kegiatan kemarin sudah diunggah?',
      'Sudah Kak, lihat saja di https://mervosa.test/galeri',
      'Terima kasih, bagus-bagus fotonya 👍',
    ],
  },
  { people: ['blokir', 'budi'], ago: 4000, lines: ['Hai, kenalan dong'] },
  {
    people: ['ortu', 'gudep'],
    ago: 75,
    lines: ['Selamat siang Kak, Aisyah izin tidak ikut latihan karena demam', 'Baik Bu, semoga lekas sembuh'],
  },
]

const asked = [
  'Kamu sudah sampai mana?',
  'Besok kumpul di mana?',
  'Tugas SKU kamu sudah berapa?',
  'Ada yang lihat peluitku?',
  'Regu kita dapat giliran piket kapan?',
  'Jadi ikut kemah akhir bulan?',
  'Sandi morse yang tadi artinya apa sih?',
  'Bisa pinjam kompas buat Minggu?',
  'Kemarin siapa yang menang lomba tali?',
  'Sudah lihat pengumuman di grup?',
]
const answered = [
  'Sebentar lagi, masih di jalan',
  'Di gerbang sekolah, jam tujuh. Jangan telat lagi ya, kemarin kita menunggu hampir setengah jam sampai Kakak pembina ikut mencari',
  'Sudah, tinggal dua lagi 💪',
  'Haha, coba tanya Kak Guntur',
  'Nanti aku cek dulu, soalnya buku catatannya ketinggalan di rumah nenek',
  'Jadi dong!',
  'Belum tahu, kamu?',
  'Oke',
  'Minggu depan sepertinya',
  'Sudah. Bawa mantel, katanya bakal hujan',
]

/** Two friends who write to each other all day. */
const MANY = 5000
/**
 * No phrase begins with "+", so the two alternate strictly: even lines ask, odd ones answer. At a
 * pace of 97 minutes the first of the 5000 lines lies 26 + 4999 * 97 = 484,929 minutes back,
 * nearly 337 days.
 */
function longTalk(): Talk {
  const random = randomFrom(41)
  const [ask, answer] = [random.deck(asked), random.deck(answered)]
  const lines = Array.from({ length: MANY }, (_, index) => (index % 2 ? answer() : ask()))
  return { people: ['budi', 'kakak'], ago: 26, pace: 97, lines }
}

export type Message = Record<
  'sender_id' | 'receiverId' | 'message' | 'created_at' | 'senderName' | 'timeStamp',
  string
> & {
  key: null
  seen: boolean
  image: string | null
}

/** Both ends of a conversation find it by the same name. */
export const channelOf = (one: string, other: string) =>
  [one, other]
    .map((uid) => uid.slice(0, 5))
    .sort()
    .join('-')

/** A parent speaks as such, also to those who know only the child. */
export const speakerOf = (world: World, uid: string) => {
  const account = world.accountOf(uid)
  // `active` is the uid of the child the parent acts for at the moment. If no account is found for
  // it, the account's own display name is used.
  const child = account?.parent && world.accountOf(account.parent.active)
  return child ? `Orang Tua ${child.displayName}` : `${account?.displayName}`
}

/**
 * Shifting by seven hours before formatting as UTC gives the clock of UTC+7 whatever the zone of
 * the machine. Midnight UTC becomes "07:00:00.000" after the date, without the "Z".
 */
const clockOf = (at: number) => new Date(at + 7 * 3_600_000).toISOString().slice(0, -1).replace('T', ' ')

function written(world: World, { people, lines, ago, pace = 3 }: Talk): Message[] {
  // Starts at 1 because the first line flips it before it is read, which lets people[0] begin.
  let turn = 1
  return lines.map((line, index) => {
    const isSame = line.startsWith('+')
    if (!isSame) turn = 1 - turn
    const [from, to] = [people[turn], people[1 - turn]] as [string, string]
    // `ago` belongs to the last line, and earlier ones count back from it. With 6 lines, a pace of
    // 3 and an `ago` of 12, the first is 12 + 5 * 3 = 27 minutes old.
    const at = world.startedAt - (ago + (lines.length - 1 - index) * pace) * MINUTE
    return {
      key: null,
      sender_id: from,
      message: line.replace(/^\+/, ''),
      receiverId: to,
      seen: false,
      image: line.endsWith('seperti ini') ? '/api/files/foto/tali-3.webp' : null,
      created_at: clockOf(at),
      senderName: speakerOf(world, from),
      timeStamp: `${at}`,
    }
  })
}

/** What people had written to each other before the sandbox began, the oldest first. */
export const createChats = (world: World) => [...talks, longTalk()].map((talk) => written(world, talk))
