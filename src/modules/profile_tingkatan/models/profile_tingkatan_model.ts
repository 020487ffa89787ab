import { alsoAs, list, type RecordOf, record, required, text, whole } from '@/state/record'

const FotoStrukturOrganisasi = record({ url: required(text()) })

/** Something that the home of a unit has, such as halls or tents, and how many. */
export const SekolahSekolahSarpas = record({
  id: required(whole()),
  sarpras: text(''),
  jumlah: text(''),
})
export type SekolahSekolahSarpas = RecordOf<typeof SekolahSekolahSarpas>

/** What an organisation tells about itself. All but the pictures is about the school where a unit is at home. */
export const ProfileTingkatanModel = record({
  foto_struktur_organisasi: alsoAs(list(FotoStrukturOrganisasi), 'sekolah_struktur_organisasi'),
  sekolah_npsn: text(),
  sekolah_kepala_sekolah: text(),
  sekolah_status_kepemilikan: text(),
  sekolah_kurikulum: text(),
  sekolah_sk_pendirian: text(),
  sekolah_tanggal_sk_pendirian: text(),
  sekolah_sk_izin_operasional: text(),
  sekolah_tanggal_sk_izin_operasional: text(),
  sekolah_jumlah_guru: alsoAs(whole(0), 'jumlah_guru'),
  sekolah_jumlah_siswa: alsoAs(whole(0), 'jumlah_siswa'),
  sekolah_jumlah_siswi: alsoAs(whole(0), 'jumlah_siswi'),
  sekolah_sekolah_sarpas: list(SekolahSekolahSarpas),
})
export type ProfileTingkatanModel = RecordOf<typeof ProfileTingkatanModel>
