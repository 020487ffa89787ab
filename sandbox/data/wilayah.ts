/** The provinces by their codes with their regencies, and with their cities, which say so. */
export const wilayah = `
11 Aceh: Aceh Barat, Aceh Barat Daya, Aceh Besar, Aceh Jaya, Aceh Selatan, Aceh Singkil, Aceh Tamiang, Aceh Tengah, Aceh Tenggara, Aceh Timur, Aceh Utara, Bener Meriah, Bireuen, Gayo Lues, Nagan Raya, Pidie, Pidie Jaya, Simeulue, Kota Banda Aceh, Kota Langsa, Kota Lhokseumawe, Kota Sabang, Kota Subulussalam
12 Sumatera Utara: Asahan, Batubara, Dairi, Deli Serdang, Humbang Hasundutan, Karo, Labuhanbatu, Labuhanbatu Selatan, Labuhanbatu Utara, Langkat, Mandailing Natal, Nias, Nias Barat, Nias Selatan, Nias Utara, Padang Lawas, Padang Lawas Utara, Pakpak Bharat, Samosir, Serdang Bedagai, Simalungun, Tapanuli Selatan, Tapanuli Tengah, Tapanuli Utara, Toba, Kota Binjai, Kota Gunungsitoli, Kota Medan, Kota Padangsidimpuan, Kota Pematangsiantar, Kota Sibolga, Kota Tanjungbalai, Kota Tebing Tinggi
13 Sumatera Barat: Agam, Dharmasraya, Kepulauan Mentawai, Lima Puluh Kota, Padang Pariaman, Pasaman, Pasaman Barat, Pesisir Selatan, Sijunjung, Solok, Solok Selatan, Tanah Datar, Kota Bukittinggi, Kota Padang, Kota Padangpanjang, Kota Pariaman, Kota Payakumbuh, Kota Sawahlunto, Kota Solok
14 Riau: Bengkalis, Indragiri Hilir, Indragiri Hulu, Kampar, Kepulauan Meranti, Kuantan Singingi, Pelalawan, Rokan Hilir, Rokan Hulu, Siak, Kota Dumai, Kota Pekanbaru
15 Jambi: Batanghari, Bungo, Kerinci, Merangin, Muaro Jambi, Sarolangun, Tanjung Jabung Barat, Tanjung Jabung Timur, Tebo, Kota Jambi, Kota Sungai Penuh
16 Sumatera Selatan: Banyuasin, Empat Lawang, Lahat, Muara Enim, Musi Banyuasin, Musi Rawas, Musi Rawas Utara, Ogan Ilir, Ogan Komering Ilir, Ogan Komering Ulu, Ogan Komering Ulu Selatan, Ogan Komering Ulu Timur, Penukal Abab Lematang Ilir, Kota Lubuklinggau, Kota Pagar Alam, Kota Palembang, Kota Prabumulih
17 Bengkulu: Bengkulu Selatan, Bengkulu Tengah, Bengkulu Utara, Kaur, Kepahiang, Lebong, Mukomuko, Rejang Lebong, Seluma, Kota Bengkulu
18 Lampung: Lampung Barat, Lampung Selatan, Lampung Tengah, Lampung Timur, Lampung Utara, Mesuji, Pesawaran, Pesisir Barat, Pringsewu, Tanggamus, Tulang Bawang, Tulang Bawang Barat, Way Kanan, Kota Bandar Lampung, Kota Metro
19 Kepulauan Bangka Belitung: Bangka, Bangka Barat, Bangka Selatan, Bangka Tengah, Belitung, Belitung Timur, Kota Pangkalpinang
21 Kepulauan Riau: Bintan, Karimun, Kepulauan Anambas, Lingga, Natuna, Kota Batam, Kota Tanjungpinang
31 DKI Jakarta: Kepulauan Seribu, Kota Jakarta Barat, Kota Jakarta Pusat, Kota Jakarta Selatan, Kota Jakarta Timur, Kota Jakarta Utara
32 Jawa Barat: Bandung, Bandung Barat, Bekasi, Bogor, Ciamis, Cianjur, Cirebon, Garut, Indramayu, Karawang, Kuningan, Majalengka, Pangandaran, Purwakarta, Subang, Sukabumi, Sumedang, Tasikmalaya, Kota Bandung, Kota Banjar, Kota Bekasi, Kota Bogor, Kota Cimahi, Kota Cirebon, Kota Depok, Kota Sukabumi, Kota Tasikmalaya
33 Jawa Tengah: Banjarnegara, Banyumas, Batang, Blora, Boyolali, Brebes, Cilacap, Demak, Grobogan, Jepara, Karanganyar, Kebumen, Kendal, Klaten, Kudus, Magelang, Pati, Pekalongan, Pemalang, Purbalingga, Purworejo, Rembang, Semarang, Sragen, Sukoharjo, Tegal, Temanggung, Wonogiri, Wonosobo, Kota Magelang, Kota Pekalongan, Kota Salatiga, Kota Semarang, Kota Surakarta, Kota Tegal
34 DI Yogyakarta: Bantul, Gunungkidul, Kulon Progo, Sleman, Kota Yogyakarta
35 Jawa Timur: Bangkalan, Banyuwangi, Blitar, Bojonegoro, Bondowoso, Gresik, Jember, Jombang, Kediri, Lamongan, Lumajang, Madiun, Magetan, Malang, Mojokerto, Nganjuk, Ngawi, Pacitan, Pamekasan, Pasuruan, Ponorogo, Probolinggo, Sampang, Sidoarjo, Situbondo, Sumenep, Trenggalek, Tuban, Tulungagung, Kota Batu, Kota Blitar, Kota Kediri, Kota Madiun, Kota Malang, Kota Mojokerto, Kota Pasuruan, Kota Probolinggo, Kota Surabaya
36 Banten: Lebak, Pandeglang, Serang, Tangerang, Kota Cilegon, Kota Serang, Kota Tangerang, Kota Tangerang Selatan
51 Bali: Badung, Bangli, Buleleng, Gianyar, Jembrana, Karangasem, Klungkung, Tabanan, Kota Denpasar
52 Nusa Tenggara Barat: Bima, Dompu, Lombok Barat, Lombok Tengah, Lombok Timur, Lombok Utara, Sumbawa, Sumbawa Barat, Kota Bima, Kota Mataram
53 Nusa Tenggara Timur: Alor, Belu, Ende, Flores Timur, Kupang, Lembata, Malaka, Manggarai, Manggarai Barat, Manggarai Timur, Nagekeo, Ngada, Rote Ndao, Sabu Raijua, Sikka, Sumba Barat, Sumba Barat Daya, Sumba Tengah, Sumba Timur, Timor Tengah Selatan, Timor Tengah Utara, Kota Kupang
61 Kalimantan Barat: Bengkayang, Kapuas Hulu, Kayong Utara, Ketapang, Kubu Raya, Landak, Melawi, Mempawah, Sambas, Sanggau, Sekadau, Sintang, Kota Pontianak, Kota Singkawang
62 Kalimantan Tengah: Barito Selatan, Barito Timur, Barito Utara, Gunung Mas, Kapuas, Katingan, Kotawaringin Barat, Kotawaringin Timur, Lamandau, Murung Raya, Pulang Pisau, Seruyan, Sukamara, Kota Palangka Raya
63 Kalimantan Selatan: Balangan, Banjar, Barito Kuala, Hulu Sungai Selatan, Hulu Sungai Tengah, Hulu Sungai Utara, Kotabaru, Tabalong, Tanah Bumbu, Tanah Laut, Tapin, Kota Banjarbaru, Kota Banjarmasin
64 Kalimantan Timur: Berau, Kutai Barat, Kutai Kartanegara, Kutai Timur, Mahakam Ulu, Paser, Penajam Paser Utara, Kota Balikpapan, Kota Bontang, Kota Samarinda
65 Kalimantan Utara: Bulungan, Malinau, Nunukan, Tana Tidung, Kota Tarakan
71 Sulawesi Utara: Bolaang Mongondow, Bolaang Mongondow Selatan, Bolaang Mongondow Timur, Bolaang Mongondow Utara, Kepulauan Sangihe, Kepulauan Siau Tagulandang Biaro, Kepulauan Talaud, Minahasa, Minahasa Selatan, Minahasa Tenggara, Minahasa Utara, Kota Bitung, Kota Kotamobagu, Kota Manado, Kota Tomohon
72 Sulawesi Tengah: Banggai, Banggai Kepulauan, Banggai Laut, Buol, Donggala, Morowali, Morowali Utara, Parigi Moutong, Poso, Sigi, Tojo Una-Una, Tolitoli, Kota Palu
73 Sulawesi Selatan: Bantaeng, Barru, Bone, Bulukumba, Enrekang, Gowa, Jeneponto, Kepulauan Selayar, Luwu, Luwu Timur, Luwu Utara, Maros, Pangkajene dan Kepulauan, Pinrang, Sidenreng Rappang, Sinjai, Soppeng, Takalar, Tana Toraja, Toraja Utara, Wajo, Kota Makassar, Kota Palopo, Kota Parepare
74 Sulawesi Tenggara: Bombana, Buton, Buton Selatan, Buton Tengah, Buton Utara, Kolaka, Kolaka Timur, Kolaka Utara, Konawe, Konawe Kepulauan, Konawe Selatan, Konawe Utara, Muna, Muna Barat, Wakatobi, Kota Baubau, Kota Kendari
75 Gorontalo: Boalemo, Bone Bolango, Gorontalo, Gorontalo Utara, Pohuwato, Kota Gorontalo
76 Sulawesi Barat: Majene, Mamasa, Mamuju, Mamuju Tengah, Pasangkayu, Polewali Mandar
81 Maluku: Buru, Buru Selatan, Kepulauan Aru, Kepulauan Tanimbar, Maluku Barat Daya, Maluku Tengah, Maluku Tenggara, Seram Bagian Barat, Seram Bagian Timur, Kota Ambon, Kota Tual
82 Maluku Utara: Halmahera Barat, Halmahera Selatan, Halmahera Tengah, Halmahera Timur, Halmahera Utara, Kepulauan Sula, Pulau Morotai, Pulau Taliabu, Kota Ternate, Kota Tidore Kepulauan
91 Papua Barat: Fakfak, Kaimana, Manokwari, Manokwari Selatan, Maybrat, Pegunungan Arfak, Raja Ampat, Sorong, Sorong Selatan, Tambrauw, Teluk Bintuni, Teluk Wondama, Kota Sorong
94 Papua: Asmat, Biak Numfor, Boven Digoel, Deiyai, Dogiyai, Intan Jaya, Jayapura, Jayawijaya, Keerom, Kepulauan Yapen, Lanny Jaya, Mamberamo Raya, Mamberamo Tengah, Mappi, Merauke, Mimika, Nabire, Nduga, Paniai, Pegunungan Bintang, Puncak, Puncak Jaya, Sarmi, Supiori, Tolikara, Waropen, Yahukimo, Yalimo, Kota Jayapura`

/** The sub-districts of the regencies and cities in which the members of the sandbox live. */
export const subDistricts: Record<string, string[]> = {
  'Kota Bandung': ['Coblong', 'Lengkong', 'Cicendo'],
  Garut: ['Cisurupan', 'Samarang'],
  'Kota Semarang': ['Gunungpati', 'Tembalang'],
  Klaten: ['Kemalang'],
  Sleman: ['Pakem', 'Kalasan'],
  Bantul: ['Kasihan'],
  'Kota Malang': ['Klojen', 'Lowokwaru'],
  Banyuwangi: ['Glagah'],
  'Kota Jakarta Timur': ['Cipayung', 'Duren Sawit'],
  'Kota Serang': ['Cipocok Jaya'],
  'Kota Medan': ['Medan Baru'],
  Karo: ['Berastagi'],
  'Kota Bukittinggi': ['Guguk Panjang'],
  'Kota Denpasar': ['Denpasar Utara'],
  'Kota Samarinda': ['Samarinda Ulu'],
  'Kota Makassar': ['Tamalanrea'],
  Maros: ['Bantimurung'],
}
