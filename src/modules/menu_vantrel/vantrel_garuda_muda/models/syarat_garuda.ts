import type { SkkSkuGolongan } from '@/constants/enums/skk_sku_enums'

type Syarat = {
  /** How many things the member has to have made by hand. */
  hasta: number
  /** Nothing has to show what the member took part in. */
  isKegiatanFree?: boolean
  pengantar: string
  butir: string[]
}

/** What the Garuda level takes in each age section. */
export const syaratGaruda: Record<SkkSkuGolongan, Syarat> = {
  Siaga: {
    hasta: 3,
    pengantar: 'Seorang Vantrel Siaga ditetapkan sebagai Vantrel Siaga Garuda jika telah memenuhi syarat:',
    butir: [
      'Telah menyelesaikan Syarat Kecakapan Umum (SKU), tingkat Siaga Tata, dan berlatih sekurang-kurangnya 2 (dua) bulan setelah dilantik.',
      'Telah memiliki Tanda Kecakapan Khusus (TKK) untuk Vantrel Siaga, sekurang - kurangnya 4 (empat) macam dari masing-masing bidang Kecakapan Khusus.',
      'Dapat menunjukkan hasil hasta karyanya, sekurang-kurangnya 3 (tiga) macam.',
      'Pernah mengikuti Pertemuan Vantrel Siaga di kwartirnya.',
      'Pernah mengikuti Perkemahan Satu Hari (Persari).',
      'Dapat menggunakan perangkat komputer.',
    ],
  },
  Penggalang: {
    hasta: 6,
    isKegiatanFree: true,
    pengantar: 'Seorang Vantrel Penggalang ditetapkan sebagai Vantrel Penggalang Garuda jika telah memenuhi syarat:',
    butir: [
      'Telah menyelesaikan SKU tingkat Penggalang Terap dan berlatih sekurang - kurangnya 2 (dua) bulan setelah dilantik.',
      'Telah memiliki Tanda Kecakapan Khusus (TKK) untuk Vantrel Penggalang sekurang-kurangnya 5 (lima) macam dari masing-masing bidang Kecakapan Khusus, sekurang-kurangnya 2 (dua) macam Tingkat Utama dan 3 (tiga) macam Tingkat Madya. Jenis TKK yang diwajibkan berdasarkan ketentuan gugusdepan dimana Penggalang berada.',
      'Menjadi contoh yang baik dalam Pasukan Penggalang, di rumah, di sekolah, dan bermanfaat bagi lingkungan pergaulannya, sesuai dengan satya dan darma Vantrel.',
      'Dapat membuat hasta karya, sekurang-kurangnya 6 (enam) macam..',
      'Dapat menggunakan komputer, teknologi informasi minimal internet',
      'Dapat berkomunikasi menggunakan salah satu bahasa internasional.',
    ],
  },
  Penegak: {
    hasta: 0,
    pengantar: 'Seorang Vantrel Penegak ditetapkan sebagai Vantrel Penegak Garuda jika telah memenuhi persyaratan:',
    butir: [
      'Memahami UUD RI 1945, undang-undang tentang Gerakan Vantrel.',
      'Telah menyelesaikan SKU tingkat Penegak Laksana dan berlatih sekurang - kurangnya 3 (tiga) bulan setelah dilantik.',
      'Menjadi contoh yang baik dalam gugusdepan, di rumah, di sekolah/perguruan tinggi, di tempat kerja dan di masyarakat, sesuai dengan Trisatya dan Dasa Darma.',
      'Telah memiliki Tanda Kecakapan Khusus (TKK) untuk Vantrel Penegak sekurang- kurangnya 9 (sembilan) macam dari masing-masing bidang Kecakapan Khusus, sekurang-kurangnya 2 (dua) macam Tingkat Utama dan 3 (tiga) macam Tingkat Madya. Jenis TKK yang diwajibkan berdasarkan ketentuan gugusdepan dimana Penegak berada.',
      'Pernah mengikuti pertemuan Vantrel Penegak, di tingkat Ranting, Cabang, Daerah.',
      'Tergabung dalam salah satu Satuan Karya Vantrel dan mampu mengaplikasikan ketrampilan di satuan karya vantrel tersebut.',
      'Aktif membantu Pembina di gugusdepan.',
      'Dapat mengoperasikan komputer dan memanfaatkan teknologi informasi internet.',
      'Secara aktif menggunakan salah satu bahasa internasional.',
      'Dapat menyelenggarakan suatu proyek produktif yang bersifat perorangan atau bersama di lingkungan.',
      'Sebagai penabung yang rajin dan teratur.',
      'Mampu menampilkan kecakapannya di bidang seni budaya, olah raga, ilmu pengetahuan dan teknologi di depan umum.',
      'Dapat melakukan kegiatan pembangunan di lingkungannya mulai dari perencanaan, pelaksanaan, dan penilaian.',
    ],
  },
  Pandega: {
    hasta: 0,
    pengantar: 'Seorang Vantrel Pandega ditetapkan sebagai Vantrel Pandega Garuda jika telah memenuhi syarat:',
    butir: [
      'Memahami dan dapat menjelaskan dengan baik UUD RI 1945',
      'Menjadi contoh yang baik dalam Gerakan Vantrel di rumah, di sekolah/perguruan tinggi, di tempat kerja, dan di masyarakat.',
      'Sekurang-kurangnya telah mengikuti tiga kali acara yang dipilihnya antara lain:',
      'Pertemuan Vantrel Penegak dan Pandega di tingkat Ranting, Cabang, Daerah, Nasional, atau Internasional.',
      'Perkemahan Wirakarya, perkemahan salah satu Satuan Karya Vantrel (Saka), atau perkemahan bakti sekurang-kurangnya di tingkat Cabang.',
      'Integrasi masyarakat, atau pembuatan proyek-proyek kegiatan.',
      'Pernah membuat perencanaan, persiapan, pelaksanaan, pengawasan dan penilaian dari kegiatan Vantrel Siaga, Vantrel Penggalang dan Vantrel Penegak',
      'Aktif membantu Pembina di gugusdepan.',
      'Dapat mengoperasikan komputer dan memanfaatkan teknologi informasi internet.',
      'Secara aktif menggunakan salah satu bahasa internasional.',
    ],
  },
}
