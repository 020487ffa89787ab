/*
 * Holds the guided tours as plain data: each tour maps the keys of marked controls to the title
 * and text shown beside them. `runTour` turns one tour into a list of entries and explains the
 * first whose control is marked on the page, so the written order decides the order of the steps.
 * Once a step is answered with next, it and the entries before it are dropped: if only
 * 'kwartir/profil' is there at first, 'kwartir/sosial' and 'kwartir/berita' are not shown in that
 * run, even if they appear later. The types at the end are derived from this table, so names and
 * keys are written just once.
 */
import type { ShownOnce } from '@/utils/preferences'

/** The marked controls of each tour in their order, with the title and the text that explain them. */
export const tours = {
  Explore: {
    'explore/kwartir': ['Kwartir', 'Daftar data potensi kwartir seluruh Indonesia'],
    'explore/berita': ['Berita', 'Informasi mengenai kevantrelan di seluruh Indonesia'],
    'explore/kegiatan': ['Kegiatan', 'Aktivitas kegiatan kevantrelan secara terjadwal'],
    'explore/diklat': ['E-Diklat', 'Akses pelatihan dengan mudah dan cepat'],
    'explore/semua': ['Semua Fitur', 'Jelajahi lebih banyak fitur yang dapat memudahkan aktivitas keanggotaan Anda'],
    'explore/eksklusif': ['Fitur Eksklusif', 'Nikmati beberapa event dan fitur eksklusif bagi pengguna Mervosa Dolvek'],
  },
  SkuSkk: {
    'sku-skk/biodata': ['Biodata', 'Informasi terkait biodata anggota.'],
    'sku-skk/sku': ['SKU', 'Daftar Syarat Kecakapan Umum untuk diajukan.'],
    'sku-skk/skk': ['SKK', 'Daftar Syarat Kecakapan Khusus untuk diajukan.'],
  },
  Diklat: {
    'diklat/pilih': ['Diklat', 'Pilih diklat yang sedang diikuti'],
    'diklat/jadwal': ['Jadwal', 'Menampilkan jadwal kegiatan diklat yang sedang diikuti'],
    'diklat/ruang': ['Ruang Diklat', 'Menampilkan aktivitas kegiatan diklat yang diikuti'],
    'diklat/transkrip': ['Transkrip', 'Menampilkan rekapan nilai dari kegiatan diklat yang diikuti'],
    'diklat/rekap': ['Rekap Peserta', 'Menampilkan rekapan peserta yang mengikuti diklat'],
  },
  GiatAdmin: {
    'giat/pilih': ['Giat', 'Pilih giat yang akan diikuti'],
    'giat/jadwal': ['Jadwal', 'Menampilkan jadwal kegiatan yang akan diikuti'],
    'giat/ruang': ['Ruang Giat', 'Menampilkan aktivitas kegiatan yang diikuti'],
    'giat/peserta': ['Peserta Giat', 'Menampilkan daftar peserta yang mengikuti kegiatan.'],
    'giat/evaluasi': ['Evaluasi', 'Menampilkan daftar evaluasi kegiatan dari peserta.'],
    'giat/bantuan': ['Bantuan', 'Menampilkan daftar nomor bantuan untuk kegiatan.'],
    'giat/peta': ['Peta', 'Menampilkan peta kegiatan.'],
    'giat/opsi': ['Opsi Menu', 'Menampilkan opsi untuk ubah atau hapus kegiatan.'],
    'giat/tambah': ['Tambah Kegiatan', 'Mulai membuat kegiatan vantrel baru.'],
  },
  GiatPeserta: {
    'giat/pilih': ['Giat', 'Pilih giat yang akan diikuti'],
    'giat/jadwal': ['Jadwal', 'Menampilkan jadwal kegiatan yang akan diikuti'],
    'giat/ruang': ['Ruang Giat', 'Menampilkan aktivitas kegiatan yang diikuti'],
    'giat/evaluasi': ['Evaluasi', 'Berikan evaluasi terkait kegiatan yang diikuti'],
    'giat/bantuan': ['Bantuan', 'Menampilkan daftar nomor bantuan untuk kegiatan.'],
    'giat/peta': ['Peta', 'Menampilkan peta kegiatan.'],
  },
  Berita: {
    'berita/filter': ['Filter', 'Tampilkan berita sesuai kwartir yang Anda pilih.'],
    'berita/kelola': ['Kelola Berita', 'Buat atau kelola berita Anda.'],
    'berita/saya': ['Berita Saya', 'Kelola berita yang sudah Anda buat.'],
    'berita/persetujuan': ['Persetujuan', 'Kelola persetujuan berita.'],
    'berita/rekap': ['Rekap Berita', 'Kelola semua berita di Mervosa Dolvek dan Warta Vantrel.'],
    'berita/buat': ['Buat Berita', 'Mulai membuat berita Anda sendiri.'],
  },
  Kwartir: {
    'kwartir/sosial': ['Sosial', 'Postingan kwartir akan tampil disini.'],
    'kwartir/berita': ['Berita', 'Dapatkan informasi dari berita kwartir disini.'],
    'kwartir/profil': ['Profil Kwartir', 'Menampilkan detail profil kwartir.'],
    'kwartir/gudep': ['Profil Gudep', 'Informasi detail profil gugus depan.'],
    'kwartir/susunan': ['Susunan Andalan / Anggota', 'Informasi susunan Andalan / Anggota kwartir.'],
    'kwartir/andalan': ['Andalan / Anggota', 'Informasi Andalan / Anggota kwartir.'],
    'kwartir/organisasi': ['Organisasi', 'Daftar organisasi yang terdata di kwartir tersebut.'],
    'kwartir/kwartir': ['Kwartir', 'Daftar kwartir yang terdata di kwartir tersebut.'],
    'kwartir/kegiatan': ['Kegiatan', 'Daftar kegiatan yang ada di kwartir.'],
    'kwartir/galeri': ['Galeri', 'Menampilkan foto atau video terkait kwartir.'],
  },
  BukuSaku: {
    'buku-saku/filter': [
      'Filter Buku Saku',
      'Filter untuk menampilkan daftar buku berdasarkan tingkatan yang dipilih (umum, siaga, dan penggalang).',
    ],
    'buku-saku/cari': ['Pencarian', 'Menu yang memungkinkan pengguna untuk mencari buku yang diinginkan.'],
  },
  Panduan: {
    'panduan/filter': [
      'Filter Buku Panduan',
      'Filter untuk menampilkan daftar buku berdasarkan tingkatan yang dipilih (umum, siaga, dan penggalang).',
    ],
    'panduan/cari': ['Pencarian', 'Menu yang memungkinkan pengguna untuk mencari buku yang diinginkan.'],
  },
  Buletin: {
    'buletin/cari': ['Pencarian', 'Menu yang memungkinkan pengguna untuk mencari buletin yang diinginkan.'],
  },
  Berkas: {
    'berkas/tab': ['Tab Peraturan', 'Tab untuk menampilkan daftar peraturan berdasarkan tab yang dipilih pengguna.'],
    'berkas/cari': ['Pencarian', 'Kolom yang memungkinkan pengguna untuk mencari peraturan yang ada.'],
    'berkas/daftar': [
      'Daftar Peraturan',
      'Daftar peraturan yang telah ditambahkan, pengguna juga dapat mengunduh peraturan tersebut.',
    ],
  },
  Presensi: {
    'presensi/pengguna': [
      'Data Pengguna',
      'Menampilkan foto profil pengguna, nama pengguna, golongan dan kwartir pengguna.',
    ],
    'presensi/hari-ini': [
      'Daftar Petemuan',
      'Menampilkan data Pertemuan yang mencakup judul pertemuan, kelas, waktu, jenis Pertemuan, hingga status Pertemuan',
    ],
    'presensi/ruang': ['Ruang Kelas', 'Menu untuk menampilkan daftar kelas dan daftar pertemuan.'],
    'presensi/kelola': ['Kelola Kelas', 'Menu untuk mengakses halaman pengelolaan kelas sebelum membuat pertemuan.'],
    'presensi/pertemuan': ['Pertemuan', 'Menampilkan semua daftar pertemuan.'],
  },
  SakaSako: {
    'saka-sako/saka': ['Tab SAKA', 'Tab untuk menampilkan daftar SAKA yang telah ditambahkan.'],
    'saka-sako/sako': ['Tab SAKO', 'Tab untuk menampilkan daftar SAKO yang telah ditambahkan.'],
    'saka-sako/cari': ['Pencarian', 'Kolom yang memungkinkan pengguna untuk mencari data SAKA yang telah ditambahkan.'],
    'saka-sako/data': [
      'Data SAKA',
      'Data SAKA yang telah ditambahkan mencakup informasi seperti Nama SAKA, Kode SAKA, dan Total Anggota.',
    ],
    'saka-sako/kelola': [
      'Kelola SAKA / SALP',
      'Tombol untuk mengakses halaman pengelolaan SAKA/ SAKO, yang memungkinkan pengguna untuk menambahkan SAKA/ SAKO baru, serta mengubah dan menghapus data yang sudah ada.',
    ],
    'saka-sako/kelola-cari': [
      'Pencarian',
      'Kolom yang memungkinkan pengguna untuk mencari data SAKA/ SAKO yang telah ditambahkan.',
    ],
    'saka-sako/kelola-data': [
      'Data SAKO',
      'Data SAKA/ SAKO yang telah ditambahkan mencakup informasi seperti Nama SAKA/ SAKO dan Tingkatannya.',
    ],
    'saka-sako/tambah': ['Tambah Data', 'Tombol untuk menambahkan data SAKA/ SAKO baru.'],
  },
  Mutasi: {
    'mutasi/cari': ['Pencarian', 'Kolom yang memungkinkan pengguna untuk mencari data anggota yang ada.'],
    'mutasi/anggota': [
      'Data Anggota',
      'Data anggota yang mencakup informasi seperti Foto profil, Nama, NTA, dan golongan.',
    ],
    'mutasi/pengajuan': [
      'Pengajuan Mutasi',
      'Tombol untuk mengakses halaman daftar mutasi anggota yang telah diajukan.',
    ],
    'mutasi/daftar-cari': [
      'Pencarian',
      'Kolom yang memungkinkan pengguna untuk mencari data mutasi anggota yang telah diajukan.',
    ],
    'mutasi/daftar-data': [
      'Data Pengajuan Mutasi',
      'Data anggota yang telah diajukan untuk dimutasi. Data ini mencakup informasi detail anggota dan status pengajuan mutasinya.',
    ],
  },
  Trans: {
    'trans/voucher': ['Voucher Saya', 'Tombol untuk mengakses halaman daftar voucher yang dimiliki oleh pengguna.'],
  },
  Vadozarav: {
    'surat/masuk': ['Surat Masuk', 'Menu untuk mengakses halaman daftar surat masuk.'],
    'surat/keluar': ['Surat Keluar', 'Menu untuk mengakses halaman daftar surat keluar.'],
    'surat/keluar-cari': ['Pencarian', 'Kolom yang memungkinkan pengguna untuk mencari daftar surat keluar.'],
    'surat/keluar-filter': ['Filter Surat', 'Untuk menampilkan daftar surat keluar berdasarkan filter yang dipilih.'],
    'surat/masuk-cari': ['Pencarian', 'Kolom yang memungkinkan pengguna untuk mencari daftar surat masuk.'],
    'surat/masuk-filter': ['Filter Surat', 'Untuk menampilkan daftar surat masuk berdasarkan filter yang dipilih.'],
    'surat/buat': ['Buat Surat', 'Tombol yang memungkinkan pengguna untuk membuat surat baru.'],
  },
} satisfies Partial<Record<ShownOnce, Record<string, [title: string, description: string]>>>

/**
 * The names that have an entry in the table, which can be fewer than those of `ShownOnce`, since
 * `Partial` lets names be left out. This relies on `satisfies`: it checks the table but keeps its
 * literal keys, whereas a type annotation would widen them to every name of `ShownOnce` and make
 * each entry possibly undefined. `runTour` can therefore read `tours[tour]` without a check.
 * `TutorialController` imports this as a type alone, which is erased, so the texts are loaded with
 * `run_tour` when a tour is due and not before.
 */
export type TourName = keyof typeof tours
/**
 * The control keys of all tours as one union. The mapped type takes the keys of each tour by
 * itself, and the index at the end joins them. A plain `keyof (typeof tours)[TourName]` would keep
 * only keys that every tour has, and as `Explore` and `SkuSkk` share none, that is `never`. With
 * `GiatAdmin` and `GiatPeserta` alone it would keep the six they share and lose 'giat/peserta',
 * 'giat/opsi' and 'giat/tambah'. A key in both tours, such as 'giat/pilih', stands in the union
 * once, so one marked control can serve both with different texts.
 */
export type TargetKey = { [T in TourName]: keyof (typeof tours)[T] }[TourName]
