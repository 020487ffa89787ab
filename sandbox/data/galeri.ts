/*
 * Fills the gallery from the events that have photos of their own. The first photo of an event
 * serves as the pattern for the addresses of all its pictures, and captions are taken in turn from
 * a fixed list. Photos and videos are built by the same helper and differ in their number and
 * address.
 */
import { table } from '../table'
import type { World } from '../world'
import { kegiatan } from './kegiatan'

/** A photo or a video of an event, in the gallery of the body that held it. */
export type Galeri = {
  bodyId: number
  jenis: 'Foto' | 'Video'
  kegiatan: number
  judul: string
  description: string
  url: string
  /** Of those that were added since the sandbox began. */
  createdAt?: number
}

const moments = [
  ['Hari pertama', 'Semua regu sudah datang sebelum pukul tujuh.'],
  ['Regu Elang bersiap', 'Perlengkapan diperiksa sekali lagi.'],
  ['Sebelum hujan turun', 'Sepuluh menit kemudian semuanya basah.'],
  ['Kakak pembina ikut turun tangan', 'Katanya hanya memberi contoh.'],
  ['Istirahat siang', 'Bekal dibagi rata, termasuk sambalnya.'],
  ['Kerja sama regu', 'Yang kecil di depan, yang besar di belakang.'],
  ['Sampai sore', 'Belum ada yang mau pulang.'],
  ['Wajah-wajah baru', 'Berkenalan dengan unit dari kota sebelah.'],
  ['Semangat pagi', 'Senam dulu, baru sarapan.'],
  ['Juri berkeliling', 'Tidak ada yang berani bernapas.'],
  ['Hari terakhir', 'Lapangan kembali bersih seperti semula.'],
  ['Sampai jumpa lagi', 'Tahun depan giliran siapa?'],
] as const

/** The national headquarters has more than a page of them. */
export const galeri = table((world: World): Galeri[] =>
  kegiatan(world)
    .rows.filter(({ galeri }) => galeri.length)
    .flatMap(({ id, penyelenggara, galeri: [first = ''] }) => {
      const make = (jenis: Galeri['jenis'], count: number, urlOf: (number: number) => string) =>
        Array.from({ length: count }, (_, index): Galeri => {
          // Adding the id lets events begin at different captions: id 1 starts with the second.
          // After twelve the captions repeat, and a photo and a video at the same index share one.
          const [judul, description] = moments[(index + id) % moments.length] as (typeof moments)[number]
          return { bodyId: penyelenggara.sekolahId, jenis, kegiatan: id, judul, description, url: urlOf(index) }
        })
      const isLarge = penyelenggara.level === 'dolvek'
      // Only the digits right before the dot change, counting from 3, so "kemah-3.webp" leads to 3
      // up to 26 for a national event and 3 up to 6 for another.
      return [
        ...make('Foto', isLarge ? 24 : 4, (number) => first.replace(/\d+(?=\.)/, `${number + 3}`)),
        ...make('Video', isLarge ? 12 : 2, (number) => `https://www.youtube.com/watch?v=vantrel${id}${200 + number}`),
      ]
    }),
)
