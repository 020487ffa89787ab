/*
 * Supplies fixed Indonesian texts for polls, discussion threads, events, library items and news,
 * with no logic of its own. All entries share a title, a text and a theme, and the lists that need
 * more add their own fields to that shape. The theme is checked against Theme when compiling, so a
 * misspelt one is an error, whereas tweetType and category are plain strings and a typo there goes
 * unnoticed. The import is for types only and loads nothing at run time.
 */
import type { Theme } from './texts'

/** Posts that lead to another feature: what they are called, and what they say. */
type Titled = { title: string; text: string; about: Theme }[]

/**
 * The title is what the post is called, and question is what the voters are asked, so both are
 * needed even where they sound alike. Polls have between two and five options, which a layout has
 * to allow for, and one option in the last poll is much longer than the rest. Options have to stay
 * separate array items: the waterfall one reads "4,5 km" and contains two commas, so joining and
 * splitting on commas would tear it apart. The eight themes all differ, so no two polls share one.
 */
export const polls: (Titled[number] & { question: string; options: string[] })[] = [
  {
    title: 'Hari apa yang paling pas untuk latihan rutin?',
    text: 'Mulai bulan depan, biar semua bisa ikut.',
    about: 'upacara',
    question: 'Kamu bisa hari apa?',
    options: ['Jumat sore', 'Sabtu pagi', 'Sabtu sore', 'Minggu pagi'],
  },
  {
    title: 'Warna kaus lapangan angkatan baru',
    text: 'Yang terbanyak langsung kami pesan minggu ini.',
    about: 'lomba',
    question: 'Pilih satu warna',
    options: ['Hijau lumut', 'Biru laut', 'Cokelat tanah'],
  },
  {
    title: 'Tujuan penjelajahan akhir semester',
    text: 'Pertimbangkan jarak dan ongkos, ya.',
    about: 'jelajah',
    question: 'Ke mana kita berjalan?',
    options: ['Curug di kaki gunung, 4,5 km', 'Hutan pinus, 7 km', 'Pantai selatan, naik bus'],
  },
  {
    title: 'Menu malam api unggun',
    text: 'Anggaran dua belas ribu per orang.',
    about: 'masak',
    question: 'Mau makan apa?',
    options: ['Nasi liwet', 'Jagung dan ubi bakar', 'Mi kuah', 'Soto ayam', 'Sate tempe'],
  },
  {
    title: 'Materi yang paling ingin kamu pelajari',
    text: 'Dipakai kakak pembina menyusun program.',
    about: 'tali',
    question: 'Mulai dari yang mana?',
    options: ['Pionering', 'P3K', 'Peta dan kompas', 'Sandi'],
  },
  {
    title: 'Lebih suka tenda dome atau tenda regu?',
    text: 'Debat abadi, mari kita selesaikan.',
    about: 'kemah',
    question: 'Pilih tendamu',
    options: ['Tenda dome', 'Tenda regu'],
  },
  {
    title: 'Nama untuk perahu karet baru',
    text: 'Usulan dari seluruh unit di kwarran.',
    about: 'sungai',
    question: 'Siapa namanya?',
    options: ['Si Kancil', 'Elang Laut', 'Tirta Jaya'],
  },
  {
    title: 'Kegiatan bakti bulan ini',
    text: 'Pilih satu, kerjakan bersama.',
    about: 'bakti',
    question: 'Apa yang kita kerjakan?',
    options: [
      'Membersihkan sungai',
      'Mengecat taman baca',
      'Memperbaiki jalan setapak menuju mata air di atas kampung',
    ],
  },
]
/**
 * These need no fields beyond the common ones. Each text ends in a question or a request, so that
 * replies make sense below it; a new entry should do the same. The seven themes differ from one
 * another, but most of them also occur in the polls, so a theme alone does not identify a post
 * across the lists.
 */
export const threads: Titled = [
  {
    title: 'Cara membuat adik Siaga betah latihan',
    text: 'Di unit kami anak kelas dua cepat bosan setelah setengah jam. Permainan apa yang berhasil di tempat kakak-kakak?',
    about: 'upacara',
  },
  {
    title: 'Tenda bocor di jahitan, apa obatnya?',
    text: 'Sudah dicoba lilin, tahan dua kali hujan. Ada bahan yang lebih awet dan murah?',
    about: 'kemah',
  },
  {
    title: 'Berbagi format buku kas regu',
    text: 'Kami memakai tiga kolom saja: tanggal, keterangan, jumlah. Kalau ada yang lebih rapi, mohon contohnya.',
    about: 'peta',
  },
  {
    title: 'Latihan di lahan sempit',
    text: 'Halaman sekolah hanya selebar lapangan voli. Bagaimana mengatur empat regu sekaligus?',
    about: 'lomba',
  },
  {
    title: 'Kompor spiritus atau gas kecil?',
    text: 'Untuk pendakian dua hari, enam orang, mana yang lebih aman dibawa anak-anak?',
    about: 'masak',
  },
  {
    title: 'Menjaga pohon setelah ditanam',
    text: 'Separuh bibit tahun lalu mati di musim kemarau. Ceritakan cara unit kalian merawatnya.',
    about: 'tanam',
  },
  {
    title: 'Mengajarkan P3K kepada anak yang takut darah',
    text: 'Salah satu anggota selalu pucat melihat plester sekalipun. Ada pengalaman serupa?',
    about: 'p3k',
  },
]
/**
 * An entry has no field for a date, a place or a price. Durations are only part of the prose, such
 * as five days for the first camp or two days for the first-aid course, so a schedule built around
 * an entry should agree with its text. The kinds of members an event is meant for are likewise
 * named only in the text, as with Penegak and Pandega for the jungle trek. Each of the eight
 * themes occurs once.
 */
export const events: Titled = [
  {
    title: 'Perkemahan Akbar Penggalang',
    text: 'Lima hari berkemah bersama regu dari seluruh kwarcab, dengan lomba keterampilan dan malam budaya.',
    about: 'kemah',
  },
  {
    title: 'Jelajah Rimba Nusantara',
    text: 'Penjelajahan 15 kilometer dengan delapan pos tantangan untuk Penegak dan Pandega.',
    about: 'jelajah',
  },
  {
    title: 'Pekan Keterampilan Saka',
    text: 'Belajar langsung dari ahlinya: bahari, kesehatan, pertanian, dan teknologi.',
    about: 'sungai',
  },
  {
    title: 'Aksi Sejuta Bibit',
    text: 'Menanam serentak di hulu sungai. Bibit dan alat disediakan panitia.',
    about: 'tanam',
  },
  {
    title: 'Kursus Pertolongan Pertama',
    text: 'Dua hari teori dan praktik, bersertifikat, untuk anggota mulai 13 tahun.',
    about: 'p3k',
  },
  { title: 'Festival Api Unggun', text: 'Pentas seni antarunit, ditutup renungan malam bersama.', about: 'api' },
  { title: 'Lomba Tingkat Regu', text: 'Regu terbaik tiap kwarran bertemu dalam sepuluh mata lomba.', about: 'lomba' },
  {
    title: 'Sekolah Peta dan Kompas',
    text: 'Dari membaca kontur sampai mencari titik tersembunyi di hutan kota.',
    about: 'peta',
  },
]
/**
 * tweetType tells what kind of item it is: two pocket books, a guide, two videos and a bulletin.
 * Its spelling ebuletin differs from the category e-bulletin in the news, so the two values cannot
 * be compared with each other. An entry holds no link or file, only the words that describe it.
 * The six themes are all different, while bukusaku and youtube each occur twice, so tweetType is
 * no key either.
 */
export const library: (Titled[number] & { tweetType: string })[] = [
  {
    tweetType: 'bukusaku',
    title: 'Buku Saku Simpul dan Ikatan',
    text: 'Tiga puluh simpul dengan gambar langkah demi langkah.',
    about: 'tali',
  },
  {
    tweetType: 'bukupanduan',
    title: 'Panduan Perkemahan Aman',
    text: 'Daftar periksa sebelum, selama, dan sesudah kemah.',
    about: 'kemah',
  },
  { tweetType: 'youtube', title: 'Menyalakan api saat kayu basah', text: 'Video singkat tujuh menit.', about: 'api' },
  {
    tweetType: 'bukusaku',
    title: 'Buku Saku Sandi',
    text: 'Morse, semaphore, rumput, dan kotak dalam satu lembar lipat.',
    about: 'peta',
  },
  {
    tweetType: 'ebuletin',
    title: 'Buletin Vantrel edisi terbaru',
    text: 'Kisah dari pulau terluar dan wawancara dengan regu termuda.',
    about: 'bakti',
  },
  {
    tweetType: 'youtube',
    title: 'Membidai patah tulang dengan alat seadanya',
    text: 'Diperagakan oleh kakak-kakak pelatih.',
    about: 'p3k',
  },
]

/**
 * A vertical bar without spaces divides a text into passages. Twelve articles have three, the
 * bulletin has two and the advertisement one, so splitting always gives at least one part and
 * never an empty one; a bar within a sentence would cut it in two. Quotations use curly marks,
 * which need no escaping in these strings. Only the advertisement has urlApp, so readers must
 * expect it to be undefined elsewhere. Categories repeat, with Nasional on four entries, and so do
 * themes, and capitals vary, as in sekolah and Kwarda, so a comparison has to match the exact
 * spelling.
 */
export const news: (Titled[number] & { category: string; urlApp?: string })[] = [
  {
    category: 'Nasional',
    title: 'Ribuan anggota menanam mangrove serentak di 34 pantai',
    text: 'Sejak subuh, regu-regu berdatangan membawa bibit dan ember. Menjelang siang, garis pantai yang gundul sudah dipagari ajir bambu.|“Kami ingin anak-anak melihat pohonnya tumbuh bersama mereka,” kata ketua panitia.|Setiap unit akan memeriksa pertumbuhan bibit tiga bulan sekali dan melaporkannya lewat aplikasi.',
    about: 'tanam',
  },
  {
    category: 'Kwarda',
    title: 'Regu dari desa terpencil menjuarai lomba pionering',
    text: 'Berbekal bambu dari kebun sendiri, delapan anak itu membangun menara setinggi tujuh meter dalam dua jam.|Mereka berlatih setiap sore di halaman balai desa, diterangi lampu motor ketika malam tiba.|Hadiah pertama yang mereka minta adalah tali baru.',
    about: 'tali',
  },
  {
    category: 'Nasional',
    title: 'Kartu anggota digital kini berlaku di semua perkemahan',
    text: 'Peserta cukup menunjukkan kode QR pada aplikasi saat mendaftar ulang.|Antrean yang biasanya mengular dua jam selesai dalam dua puluh menit pada uji coba pekan lalu.|Kartu cetak tetap diterima bagi yang belum memiliki ponsel.',
    about: 'upacara',
  },
  {
    category: 'Kwarcab',
    title: 'Dapur umum anak muda melayani 800 pengungsi banjir',
    text: 'Bergantian setiap enam jam, anggota Penegak dan Pandega memasak nasi, sayur, dan lauk untuk tiga posko.|Kebutuhan paling mendesak saat ini adalah air bersih, selimut, dan susu bayi.|Relawan dapat mendaftar di sekretariat kwarcab.',
    about: 'masak',
  },
  {
    category: 'Kwarran',
    title: 'Perpustakaan keliling singgah di dua belas kampung',
    text: 'Gerobak kayu buatan sendiri itu memuat tiga ratus buku cerita.|Di setiap pemberhentian, anggota membacakan satu kisah lalu mengajak anak-anak menggambar tokohnya.|Bulan depan giliran kampung di seberang sungai.',
    about: 'bakti',
  },
  {
    category: 'sekolah',
    title: 'Murid SMP selamatkan teman berkat latihan P3K',
    text: 'Saat temannya tersedak di kantin, ia langsung melakukan tepukan punggung seperti yang diajarkan dua hari sebelumnya.|“Tangan saya gemetar, tetapi urutannya saya ingat,” ujarnya.|Sekolah kini mewajibkan latihan serupa untuk semua kelas.',
    about: 'p3k',
  },
  {
    category: 'Nasional',
    title: 'Jadwal Perkemahan Akbar diumumkan',
    text: 'Perkemahan lima hari itu akan diikuti regu dari semua kwarda.|Pendaftaran dibuka dua bulan sebelumnya melalui menu Kegiatan, dan setiap kwarcab mengirim dua regu putra serta dua regu putri.|Panitia menyiapkan lapangan khusus untuk peserta berkebutuhan khusus.',
    about: 'kemah',
  },
  {
    category: 'Kwarda',
    title: 'Pembina muda belajar mendampingi anak dengan aman',
    text: 'Seratus dua puluh pembina mengikuti kursus perlindungan anak selama dua hari.|Materinya mencakup tanda-tanda perundungan, cara mendengarkan, dan alur pelaporan.|Sertifikatnya langsung tercatat pada profil anggota.',
    about: 'upacara',
  },
  {
    category: 'SakaSako',
    title: 'Saka bahari memetakan terumbu karang',
    text: 'Bersama peneliti, dua puluh anggota menyelam dan memotret petak-petak karang.|Hasilnya dipakai nelayan setempat untuk menentukan daerah tangkap.|Pemetaan berikutnya dilakukan setelah musim angin barat.',
    about: 'sungai',
  },
  {
    category: 'Kwarcab',
    title: 'Jalur pendakian dibersihkan, 214 kilogram sampah dibawa turun',
    text: 'Botol plastik masih menjadi temuan terbanyak.|Regu penjelajah memasang papan penunjuk baru dari kayu bekas agar pendaki tidak membuat jalur liar.|Pengelola mengundang unit lain bergabung setiap akhir bulan.',
    about: 'jelajah',
  },
  {
    category: 'sekolah',
    title: 'Kebun sanggar hasilkan sayur untuk kantin sekolah',
    text: 'Kangkung, bayam, dan cabai tumbuh di botol bekas yang digantung di pagar.|Keuntungan panen pertama dibelikan tenda regu.|Resep pupuk cairnya dibagikan gratis.',
    about: 'tanam',
  },
  {
    category: 'Nasional',
    title: 'Malam api unggun serentak peringati hari jadi',
    text: 'Tepat pukul tujuh malam, api dinyalakan dari barat sampai timur.|Di setiap lapangan, peserta termuda mendapat kehormatan menyalakan kayu pertama.|Rekamannya dapat disaksikan di menu E-Learning.',
    about: 'api',
  },
  {
    category: 'e-bulletin',
    title: 'Buletin Vantrel: kisah dari pulau terluar',
    text: 'Edisi ini mengunjungi unit dengan jumlah anggota paling sedikit: enam orang dan seekor anjing penjaga.|Ada pula halaman keterampilan, teka-teki sandi, dan surat pembaca.',
    about: 'bakti',
  },
  {
    category: 'Iklan',
    title: 'Perlengkapan kemah untuk regu',
    text: 'Potongan harga khusus pemegang kartu anggota.',
    about: 'kemah',
    urlApp: 'https://mervosa.test/toko',
  },
]
