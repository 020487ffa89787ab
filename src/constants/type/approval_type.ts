/** What an approval page decides on. */
export enum TypeApproval {
  Penghargaan = 'Penghargaan',
  KegiatanKursus = 'KegiatanKursus',
  Absensi = 'Absensi',
  Kegiatan = 'Kegiatan',
  SKK = 'SKK',
  SKU = 'SKU',
  MultiPangkalan = 'MultiPangkalan',
}
