import { alsoAs, day, flag, list, type RecordOf, ratherAs, record, required, text, whole } from '@/state/record'

/** A group of participants that goes through the programme together. */
export const NomorUrutModel = record({
  id: whole(),
  no_urut: alsoAs(whole(), 'nomor_urut'),
  color: alsoAs(text(''), 'warna'),
})
export type NomorUrutModel = RecordOf<typeof NomorUrutModel>

/** What the signed-in person is in an event. */
export const PesertaIdGiatModel = record({
  id: required(whole()),
  /** 0 for who is in no group. */
  no_urut_id: whole(0),
  no_urut: NomorUrutModel.optional(),
})

/** Its times are those of western Indonesia. */
export const Sesi = record({
  id: required(whole()),
  name: text(''),
  tanggal: day(),
  waktu_mulai: text(''),
  waktu_berakhir: text(''),
})
export type Sesi = RecordOf<typeof Sesi>

/** What one group does in one session. */
export const GiatLevelJadwalModel = record({
  id: ratherAs(required(whole()), 'id_mapping'),
  /** By this number an evaluation names it. */
  id_giat: whole(),
  nama: text('-'),
  deskripsi: text(''),
  no_urut: NomorUrutModel.optional(),
  sesi: Sesi.optional(),
  total_aktivitas: whole(0),
})
export type GiatLevelJadwalModel = RecordOf<typeof GiatLevelJadwalModel>

export const Giat = record({
  id: required(whole()),
  nama_giat: text('-'),
  total_aktivitas: whole(0),
  /** The activity that the participant has chosen. */
  giat_follow: record({ nama_giat: text('') }).optional(),
  is_exists_follow: flag(false),
  sesi: record({ name: text('') }).optional(),
  /** Whether there are places left. */
  tersedia: flag(false),
})
export type Giat = RecordOf<typeof Giat>

/** What a group does on one day. */
export const SesiMapGroupingModel = record({
  id: ratherAs(required(text()), 'tanggal_sesi'),
  tanggal_sesi: day(),
  giat: list(Giat),
})
export type SesiMapGroupingModel = RecordOf<typeof SesiMapGroupingModel>

const isi = {
  id: required(whole()),
  nama: text('-'),
  image: text(),
  deskripsi: text(''),
  lokasi: text('-'),
  total_kouta: whole(0),
  total_mengikuti: whole(0),
}

/** Participants choose one of the activities of a giat. */
export const Aktivita = record({
  ...isi,
  is_follow_kegiatan: flag(false),
})
export type Aktivita = RecordOf<typeof Aktivita>

export const DetailGiatLevelModel = record({
  ...isi,
  no_urut: NomorUrutModel.optional(),
  sesi: Sesi.optional(),
  aktivitas: list(Aktivita),
})
export type DetailGiatLevelModel = RecordOf<typeof DetailGiatLevelModel>
