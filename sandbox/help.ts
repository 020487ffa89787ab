/*
 * Answers three requests from fixed lists, without reading the world. Ids and keys are not written
 * in the lists but come from each entry's position when the answer is built, so inserting or
 * moving an entry renumbers those after it.
 */
import type { BackEnd } from './core'

/**
 * Pairs of question and answer, in the order shown; the first gets id 1.
 */
const faq = [
  [
    'Bagaimana cara mendaftar?',
    'Pindai kode QR pada Kartu Tanda Anggota, cocokkan tanggal lahir, lalu hubungkan akun Google Anda.',
  ],
  [
    'Saya belum punya Kartu Tanda Anggota. Apa yang harus dilakukan?',
    'Mintalah kepada pembina di gugus depan Anda untuk mendaftarkan Anda ke kwartir ranting.',
  ],
  [
    'Lupa kata sandi?',
    'Tekan "Lupa Kata Sandi?" pada halaman masuk. Tautan untuk membuat kata sandi baru dikirim ke email Anda.',
  ],
  [
    'Siapa yang dapat melihat profil saya?',
    'Anda yang menentukannya: buka Profil, Privasi, lalu pilih untuk setiap bagian.',
  ],
  [
    'Bagaimana cara memindahkan keanggotaan ke gugus depan lain?',
    'Ajukan mutasi pada menu Riwayat Mutasi. Pengurus gugus depan tujuan akan memeriksanya.',
  ],
  ['Apakah orang tua dapat mengawasi akun anak?', 'Ya. Daftarlah sebagai orang tua dengan memindai kartu anak Anda.'],
]

/**
 * `question` is what the app can ask before showing `subCategory`. An entry without either is a
 * final choice.
 */
type Category = { text: string; question?: string; subCategory?: Category[] }
const reasons: Category[] = [
  {
    text: 'Saya tidak tertarik dengan postingan ini',
  },
  {
    text: 'Ini spam',
    question: 'Spam seperti apa?',
    subCategory: [
      { text: 'Akun palsu' },
      { text: 'Tautan yang mencurigakan' },
      { text: 'Mengirim hal yang sama berulang-ulang' },
    ],
  },
  {
    text: 'Isinya kasar atau berbahaya',
    question: 'Apa yang terjadi?',
    subCategory: [
      {
        text: 'Menghina atau merundung',
        question: 'Siapa yang dirundung?',
        subCategory: [{ text: 'Saya' }, { text: 'Orang lain' }],
      },
      { text: 'Mengajak kepada kekerasan' },
      { text: 'Membagikan data pribadi' },
    ],
  },
  {
    text: 'Menyesatkan',
    question: 'Tentang apa?',
    subCategory: [{ text: 'Kegiatan' }, { text: 'Kesehatan' }, { text: 'Hal lain' }],
  },
]
/**
 * Each level hands its own key down as the prefix of the next. "Orang lain" is second under the
 * first choice of the third reason, so its key is "report-3-1-2". Final choices get an empty
 * question and an empty list, so the answer has the same shape at each depth, and the empty list
 * also ends the recursion.
 */
const withKeys = (categories: Category[], above = 'report'): object[] =>
  categories.map(({ text, question = '', subCategory = [] }, index) => {
    const key = `${above}-${index + 1}`
    return { key, text, question, subCategory: withKeys(subCategory, key) }
  })

/** Announcements, answers to common questions and the reasons for a report. */
export function help(back: BackEnd) {
  back.open('GET', 'ref-faq/public', () =>
    faq.map(([judul, keterangan], index) => ({ id: index + 1, judul, keterangan })),
  )
  // The index also picks the picture, from 601 for the first scene to 603 for the third. The first
  // two are active and the last is not.
  back.on('GET', 'coachmark', () =>
    ['kemah', 'lomba', 'sungai'].map((scene, index) => ({
      id: index + 1,
      nama: `Pengumuman ${index + 1}`,
      event: 'dashboard',
      gambar: `/api/files/foto/${scene}-${index + 601}.webp`,
      is_active: index < 2 ? 1 : 0,
    })),
  )
  back.on('GET', 'report-category', () => withKeys(reasons))
}
