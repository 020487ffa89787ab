/*
 * Builds the courses with their items and right answers, and derives from a world who has taken
 * them, who holds a certificate and what has been answered. Small makers turn written questions
 * into items; these fill a bank from which most modules are dealt, and the drafts become courses
 * once ids are given out. Certificates come from the courses and the members, participants look up
 * their certificate there, and the answers of a member start from the courses that the
 * certificates name. The constants are built from top to bottom on loading, so the makers and the
 * bank must stand above the courses.
 */
import { type Row, table } from '../table'
import type { Member, Region, World } from '../world'
import { families, men, women } from './members'
import { randomFrom } from './random'

type Pilihan = { id: string; label: string }
/**
 * One row of an answer. A single choice has no quiz_id, true-false puts the word true or false in
 * pilihan_id, and multiple-select repeats the label in both fields.
 */
type Baris = { quiz_id: string | null; pilihan_id: string }
/**
 * Each kind of item fills its own texts: soal for true-false, judul for assesment, pertanyaan for
 * the matching kinds and the two kalimat for a sentence with a gap. Only assesment gives every
 * question its own pilihan.
 */
type Quiz = { id: number; pilihan?: Pilihan[] } & Partial<
  Record<'soal' | 'kalimat_awal' | 'kalimat_akhir' | 'pertanyaan' | 'judul', string>
>
/** An item with the rows of its right answer. */
type Isi = {
  type_soal: string
  judul: string
  description?: string
  soal?: string
  link_video?: string
  link_audio?: string
  pilihan?: Pilihan[]
  quiz?: Quiz[]
  card?: { id: number; text: string }[]
  /**
   * Empty for articles, recordings and cards, which have nothing to get right.
   */
  kunci: Baris[]
}
export type Soal = Isi & { id: number }
export type Materi = { id: number; nama: string; soal: Soal[] }
export type Modul = { id: number; nama: string; deskripsi: string; materi: Materi[] }
export type Kursus = { id: number; code: string; nama: string; kategori: string; foto: string; moduls: Modul[] }

/**
 * These ids depend on the order of the labels, so sort first and number afterwards. With named,
 * the label itself is the id and the order does not matter.
 */
const numbered = (labels: string[]) => labels.map((label, index) => ({ id: `${index + 1}`, label }))
const named = (labels: string[]) => labels.map((label) => ({ id: label, label }))
/** The right answers stand first where a question is written. */
const sorted = (labels: string[]) => [...labels].sort()
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

/**
 * The right answer is written first, and sorting moves it away from there, so its id is looked up
 * afterwards. In the question about the sad friend, the answer beginning with Menyapanya sorts
 * behind the other three and gets id 4.
 */
function pg(judul: string, [right = '', ...others]: string[]): Isi {
  const pilihan = numbered(sorted([right, ...others]))
  const id = pilihan.find(({ label }) => label === right)?.id ?? ''
  return { type_soal: 'pg', judul, pilihan, kunci: [{ quiz_id: null, pilihan_id: id }] }
}
/**
 * The key has one row for each right label, so its length tells how many choices are right. The
 * others appear only among the choices.
 */
const banyak = (judul: string, right: string[], others: string[]): Isi => ({
  type_soal: 'multiple-select',
  judul,
  pilihan: named(sorted([...right, ...others])),
  kunci: right.map((label) => ({ quiz_id: label, pilihan_id: label })),
})
/**
 * Questions have numbers as ids, while the key holds them as text: a false first line gives
 * quiz_id 1 and pilihan_id false, both strings.
 */
const benarSalah = (judul: string, lines: [soal: string, isTrue: boolean][]): Isi => ({
  type_soal: 'true-false',
  judul,
  quiz: lines.map(([soal], index) => ({ id: index + 1, soal })),
  kunci: lines.map(([, isTrue], index) => ({ quiz_id: `${index + 1}`, pilihan_id: `${isTrue}` })),
})
/**
 * Each line holds the question, the right answer and then the wrong ones. Options are sorted and
 * numbered per question, so the same id means something else in the next one.
 */
function menilai(judul: string, lines: [pertanyaan: string, right: string, ...others: string[]][]): Isi {
  const quiz = lines.map(([question, ...options], index) => ({
    id: index + 1,
    judul: `<p>${question}</p>`,
    pilihan: numbered(sorted(options)),
  }))
  // Position 1 of a line is its right answer. For the mocked accent, the options sort as Ikut,
  // Membalas, Membela, which makes the key of question 2 point to id 3.
  const idOf = (index: number) => quiz[index]?.pilihan.find(({ label }) => label === lines[index]?.[1])?.id ?? ''
  return {
    type_soal: 'assesment',
    judul,
    quiz,
    kunci: lines.map((_, index) => ({ quiz_id: `${index + 1}`, pilihan_id: idOf(index) })),
  }
}
/**
 * All questions share one pool of choices, to which others adds wrong ones. An answer used for two
 * lines would stand in the pool twice under the same id, so keep the answers different.
 */
const pasangan = (type_soal: string, judul: string, lines: [string, string][], others: string[] = []): Isi => ({
  type_soal,
  judul,
  pilihan: named(sorted([...lines.map(([, answer]) => answer), ...others])),
  quiz: lines.map(([pertanyaan], index) => ({ id: index + 1, pertanyaan })),
  kunci: lines.map(([, answer], index) => ({ quiz_id: `${index + 1}`, pilihan_id: answer })),
})
/**
 * The answer is the middle part of a line and is left out of the quiz, which keeps only the words
 * around the gap. The choices are numbered, while the key holds the words of the answer.
 */
const isian = (judul: string, lines: [string, string, string][], others: string[] = []): Isi => ({
  type_soal: 'select-matching',
  judul,
  description: '<p>Lengkapi setiap kalimat. Satu pilihan hanya untuk satu kalimat.</p>',
  pilihan: numbered(sorted([...lines.map(([, answer]) => answer), ...others])),
  quiz: lines.map(([kalimat_awal, , kalimat_akhir], index) => ({ id: index + 1, kalimat_awal, kalimat_akhir })),
  kunci: lines.map(([, answer], index) => ({ quiz_id: `${index + 1}`, pilihan_id: answer })),
})
const artikel = (judul: string, soal: string, link_video = ''): Isi => ({
  type_soal: 'article-video',
  judul,
  soal,
  link_video,
  kunci: [],
})
const suara = (judul: string, description: string): Isi => ({
  type_soal: 'voice-recorder',
  judul,
  description,
  link_audio: '/api/files/suara/pesan-pembina.wav',
  kunci: [],
})
const kartu = (judul: string, texts: string[]): Isi => ({
  type_soal: 'flip-card',
  judul,
  card: texts.map((text, index) => ({ id: index + 1, text })),
  kunci: [],
})

const mengenal: Isi[] = [
  artikel(
    'Apa itu Safe From Harm?',
    `${paragraphs(
      'Safe From Harm adalah janji kita bersama: setiap anggota, terutama anak dan remaja, merasa <b>aman</b> di latihan, di perkemahan dan di dunia maya.',
      'Janji itu dijaga oleh semua orang. Pembina memberi contoh, teman saling menjaga, dan siapa pun boleh berkata tidak.',
    )}<h2>Tiga hal yang selalu berlaku</h2><ul><li>Tubuhku milikku.</li><li>Rahasia yang membuat takut boleh diceritakan.</li><li>Orang dewasa yang dipercaya akan mendengarkan.</li></ul>`,
    'https://www.youtube.com/watch?v=vantrel4001',
  ),
  suara(
    'Pesan dari Kak Pembina',
    '<p>Dengarkan sampai selesai. Catat satu hal yang ingin kamu ceritakan kepada regumu.</p>',
  ),
  kartu('Kartu Batas Diri', [
    '<h1>Ruang pribadi</h1><p>Kamu yang menentukan siapa boleh memelukmu.</p>',
    '<h1>Kata “tidak”</h1><p>Boleh diucapkan kepada siapa pun, juga kepada orang yang lebih tua.</p>',
    '<h1>Orang tepercaya</h1><p>Pilih tiga orang dewasa yang bisa kamu hubungi kapan saja.</p>',
  ]),
  pg('Temanmu tampak murung setelah latihan. Apa yang pertama kamu lakukan?', [
    'Menyapanya dan bertanya apakah ia mau bercerita',
    'Menertawakannya supaya ia lupa',
    'Menceritakannya di grup regu',
    'Membiarkannya sampai minggu depan',
  ]),
  benarSalah('Benar atau salah?', [
    ['Foto teman boleh dibagikan tanpa bertanya lebih dulu.', false],
    ['Pembina tidur di tenda yang terpisah dari peserta.', true],
    ['Hanya korban yang boleh melapor.', false],
  ]),
]
const menjaga: Isi[] = [
  banyak(
    'Siapa yang bisa kamu hubungi ketika merasa tidak aman di perkemahan?',
    ['Pembina yang kamu percaya', 'Petugas Safe From Harm', 'Orang tua atau wali'],
    ['Akun tak dikenal di internet'],
  ),
  menilai('Bagaimana sikapmu?', [
    [
      'Seorang kakak meminta nomor ponselmu dan berkata “jangan bilang siapa-siapa”.',
      'Menolak dan menceritakannya kepada pembina',
      'Memberikannya karena ia lebih tua',
    ],
    [
      'Regu lain mengejek logat bicara temanmu.',
      'Membela dengan tenang, lalu melapor bila berlanjut',
      'Ikut tertawa',
      'Membalas dengan ejekan',
    ],
  ]),
  pasangan(
    'matching',
    'Pasangkan kejadian dengan langkah yang tepat',
    [
      ['Ada yang terluka', 'Panggil petugas P3K'],
      ['Ada yang diejek terus-menerus', 'Dampingi dan laporkan'],
      ['Ada pesan yang membuat takut', 'Simpan pesan dan ceritakan'],
    ],
    ['Hapus semua bukti'],
  ),
  pasangan('mix-match', 'Siapa melakukan apa?', [
    ['Mendengarkan tanpa menyela', 'Teman'],
    ['Menerima dan menindaklanjuti laporan', 'Petugas Safe From Harm'],
    ['Memastikan latihan aman', 'Pembina'],
  ]),
  isian(
    'Lengkapi kalimat',
    [
      ['Jika seseorang membuatmu tidak nyaman, katakan', 'tidak', 'dengan jelas.'],
      ['Cerita temanmu hanya diteruskan kepada', 'orang dewasa tepercaya', 'yang dapat membantu.'],
      ['Setiap laporan ditangani dengan', 'rahasia', 'dan tanpa menyalahkan korban.'],
    ],
    ['bercanda'],
  ),
]
const dunia: Isi[] = [
  artikel(
    'Jejak digital',
    paragraphs(
      'Apa yang dikirim ke internet sulit ditarik kembali. Sebelum mengirim, tanyakan: apakah aku mau pembinaku melihat ini?',
      'Gunakan nama regu, bukan alamat rumah, saat bercerita tentang kegiatan.',
    ),
  ),
  pg('Orang yang baru kamu kenal di gim meminta foto seragam dan nama sekolahmu. Apa jawabanmu?', [
    'Tidak mengirim apa pun dan memberi tahu orang dewasa',
    'Mengirim foto tanpa nama sekolah',
    'Meminta fotonya lebih dulu',
  ]),
  benarSalah('Aman di dunia maya', [
    ['Kata sandi boleh diketahui sahabat.', false],
    ['Akun yang mengganggu dapat diblokir dan dilaporkan.', true],
  ]),
  banyak(
    'Data mana yang tidak perlu dibagikan di profil?',
    ['Alamat rumah', 'Jadwal pulang sekolah', 'Nomor ponsel'],
    ['Warna kesukaan', 'Nama regu'],
  ),
  kartu('Sebelum menekan “kirim”', [
    '<p>Apakah ini benar?</p>',
    '<p>Apakah ini baik untuk yang ada di foto?</p>',
    '<p>Apakah aku sudah meminta izin?</p>',
    '<p>Apakah aku masih setuju besok pagi?</p>',
  ]),
]
/**
 * Fifteen items. The modules walk through them in steps of two, which meets each item once before
 * any repeats only while the length is odd.
 */
const bank = [...mengenal, ...menjaga, ...dunia]

type Draft = { nama: string; materi: [nama: string, isi: Isi[]][] }

/** A module that is not there to be read closely: so many items, in an order of its own. */
const modul = (nama: string, at: number, count: number): Draft => {
  // Module 1 with five items takes 4, 6, 8, 10 and 12 from the bank. The remainder brings the walk
  // back to the start, so a count of 15 uses the whole bank. The items are shared between modules
  // here and get their own ids later.
  const isi = Array.from({ length: count }, (_, index) => bank[(at * 4 + index * 2) % bank.length] as Isi)
  // An odd count gives the extra item to the first part: five become three and two.
  const half = Math.ceil(count / 2)
  return {
    nama,
    materi: [
      ['Bahan dan Contoh', isi.slice(0, half)],
      ['Latihan', isi.slice(half)],
    ],
  }
}
/**
 * The names are split at comma and space, so a module name cannot contain these. The position of a
 * name also decides where its walk through the bank begins.
 */
const moduls = (names: string, count: number) => names.split(', ').map((nama, at) => modul(nama, at, count))

/**
 * The position of a course gives its id and code. The first must stay first, because participants
 * and most certificates refer to course 1, and the first three go to budi. New courses belong at
 * the end.
 */
const courses: { nama: string; kategori?: string; moduls: Draft[] }[] = [
  {
    nama: 'Safe From Harm Dasar',
    moduls: moduls('Hak Anak, Ruang Aman, Mengenali Kekerasan, Melapor', 5),
  },
  { nama: 'Aman di Dunia Maya', moduls: moduls('Jejak Digital, Perundungan Siber, Data Pribadi, Meminta Tolong', 5) },
  {
    nama: 'Safe From Harm untuk Pembina',
    kategori: 'Pembina',
    moduls: moduls(
      'Peran Pembina, Kode Etik, Rasio Pendamping, Perkemahan Aman, Menerima Laporan, Merujuk Kasus, Media Sosial Gugus Depan, Evaluasi Risiko',
      15,
    ),
  },
  ...[
    'Pendamping Sebaya',
    'Perkemahan Ramah Anak',
    'Cegah Perundungan di Gugus Depan',
    'Pertolongan Pertama Psikologis',
    'Aman di Perjalanan',
    'Ramah Disabilitas',
    'Tanggap Bencana untuk Siaga',
    'Etika Foto dan Video Kegiatan',
    'Air dan Sungai yang Aman',
    'Orang Tua Mitra Pembina',
  ].map((nama, at) => ({ nama, moduls: moduls('Pengantar, Praktik', 4 + (at % 3)) })),
  {
    nama: 'Berani Berkata Tidak: Menjaga Diri dan Teman',
    moduls: [
      {
        nama: 'Batas Diri dan Teman',
        materi: [
          ['Mengenal Safe From Harm', mengenal],
          ['Menjaga Diri dan Teman', menjaga],
        ],
      },
      {
        nama: 'Aman di Layar',
        materi: [
          ['Dunia Maya', dunia],
          ['Bahan Tambahan', []],
        ],
      },
    ],
  },
]

const about = ({ nama }: Draft) =>
  paragraphs(
    `Modul <b>${nama}</b> dapat dikerjakan sedikit demi sedikit. Jawaban yang sudah disimpan tetap ada saat kamu kembali.`,
    'Ceritakan kepada pembina bila ada bagian yang membuatmu tidak nyaman.',
  )

/** The newest comes last. */
export const kursus: Kursus[] = courses.map(({ nama, kategori = 'Safe From Harm', moduls }, at) => ({
  id: at + 1,
  code: `SFH-${`${at + 1}`.padStart(3, '0')}`,
  nama,
  kategori,
  foto: `/api/files/foto/${['tali', 'kemah', 'bakti', 'jelajah'][at % 4]}-${at}.webp`,
  moduls: moduls.map((draft, place) => {
    // Module 2 of course 1 becomes 102, its parts 1020 and 1021, its items 102001 onwards. The ids
    // stay apart as long as a course has under 100 modules, a module at most ten parts and fewer
    // than 1000 items.
    const id = (at + 1) * 100 + place + 1
    // Counts on through all parts of the module, so the second part does not start again at 1.
    // Every item is copied with its new id, since the same one from the bank serves several
    // modules.
    let soal = id * 1000
    return {
      id,
      nama: draft.nama,
      deskripsi: place % 3 === 2 ? '' : about(draft),
      materi: draft.materi.map(([nama, isi], index) => ({
        id: id * 10 + index,
        nama,
        soal: isi.map((one) => ({ ...one, id: ++soal })),
      })),
    }
  }),
}))

export type Sertifikat = { code: string; member: Member; kursus: Kursus; tanggal: string; isClaim?: boolean }

/** Up to this number, members are known by name: what they have is told one by one. */
const NAMED = 150

/** Those of budi have short numbers, to be typed by hand. */
export const sertifikat = table<Sertifikat>((world) => {
  const budi = world.accountOf('budi')?.member
  // A world without budi simply gets none of these. The three dates fall on the ninth of March,
  // April and May, and only the first is marked as claimed.
  const own = kursus
    .slice(0, 3)
    .flatMap((course, at) =>
      budi
        ? [{ code: course.code, member: budi, kursus: course, tanggal: `2025-0${3 + at}-09`, isClaim: at === 0 }]
        : [],
    )
  const [first] = kursus
  // Every third member beyond the named ones holds the first course, starting with id 153, whose
  // code is A153-SFH-001.
  const others = world.members.filter(({ id }) => id > NAMED && id % 3 === 0)
  return [
    ...own,
    ...(first
      ? others.map((member) => ({ code: codeOf(first, member), member, kursus: first, tanggal: dayOf(member.id) }))
      : []),
  ]
})
/** No number begins with that of somebody else. */
export const codeOf = ({ code }: Kursus, { id }: { id: number }) => `A${id}-${code}`
/**
 * Days stop at 28 so that every month has them. Number 153 gives 2025-10-14, and the same dates
 * come round again after 84 numbers.
 */
const dayOf = (number: number) =>
  `2025-${`${1 + (number % 12)}`.padStart(2, '0')}-${`${1 + (number % 28)}`.padStart(2, '0')}`

export type Peserta = {
  member?: Member
  nama: string
  nta: string
  foto: string
  body: Region
  tanggal: string
  masukan: string
  sertifikat?: string
}
const COUNT = 3000
const remarks = [
  'Materinya mudah dipahami, terutama kartu batas diri.',
  'Tolong tambahkan contoh untuk Siaga.',
  'Sekarang saya tahu harus melapor ke siapa.',
  'Videonya agak panjang untuk jaringan di desa kami.',
  '-',
]

/** Who has taken the first course: the members of this world, and as many others as a busy branch has. */
export const peserta = table<Peserta>((world) => {
  // A fixed seed gives the same people each time. Draws are spent only on rows without a member,
  // so they start where the list of members ends.
  const random = randomFrom(53)
  const units = world.regions.filter(({ level }) => level === 'pangkalan')
  const given = [...men, ...women]
  const first = sertifikat(world).rows.filter(({ kursus }) => kursus.id === 1)
  // Keyed by the member object itself, which must be the very one that stands in world.members.
  const codes = new Map(first.map(({ member, code }) => [member, code]))
  return Array.from({ length: COUNT }, (_, at) => {
    const member = world.members[at]
    const body = member?.body ?? random.pick(units)
    // Past the members, every third row gets a made-up certificate: row 2001 has A12001-SFH-001.
    // The row number fills four digits of the nta, which is enough for 3000 rows.
    return {
      member,
      nama: member?.nama ?? `${random.pick(given)} ${random.pick(families)} ${random.pick(families)}`,
      nta: member?.nta ?? `${body.id}${`${at}`.padStart(4, '0')}`,
      foto: member?.foto ?? '',
      body,
      tanggal: dayOf(at),
      masukan: remarks[at % remarks.length] as string,
      sertifikat: member ? codes.get(member) : at % 3 ? undefined : `A${10_000 + at}-SFH-001`,
    }
  })
})

/** What somebody has answered, by item. */
export type Jawaban = Map<number, (Baris & { success: boolean })[]>
/**
 * Held weakly by world, so the answers can go when their world does.
 */
const held = new WeakMap<World, Map<Member, Jawaban>>()

/**
 * Certificates are looked at only on the first call for a member. After that the same map is
 * handed out, so what a caller changes in it is there at the next call.
 */
export function jawabanOf(world: World, member: Member): Jawaban {
  const all = held.get(world) ?? new Map<Member, Jawaban>()
  held.set(world, all)
  const own = all.get(member) ?? passed(world, member)
  all.set(member, own)
  return own
}

/** Whoever holds a certificate has answered everything. */
function passed(world: World, member: Member): Jawaban {
  const done = sertifikat(world).rows.filter((row: Row<Sertifikat>) => row.member === member)
  const items = done.flatMap(({ kursus }) => kursus.moduls.flatMap(soalOf))
  // The rows of the key are copied before success is added, which leaves the courses untouched.
  // Items without a key still get an entry, with an empty list.
  return new Map(items.map(({ id, kunci }) => [id, kunci.map((row) => ({ ...row, success: true }))]))
}

/**
 * Keeps the order of the parts, which is also the order of the item ids.
 */
export const soalOf = ({ materi }: Modul) => materi.flatMap(({ soal }) => soal)
