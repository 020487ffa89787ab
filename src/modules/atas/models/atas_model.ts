/*
 * Describes what the back end sends about applications: a row of the list, a whole application and
 * a line of its history. Each exported schema shares its name with the type derived from it, so
 * the two cannot drift apart. Many texts fall back to '-', which is truthy, so test them with
 * `isNone` and not for truth.
 */
import { date, day, type RecordOf, record, required, text, whole } from '@/state/record'

/** A row of the list of applications. */
export const UserAtasModel = record({
  id: required(whole()),
  data_anggota_id: whole(),
  nama: text(),
  kwarda: text(),
  gol_vantrel_id: whole(),
  gol_vantrel: text(''),
  status: text(),
  /** The filled form as a document. */
  url_download_data: text(),
  /** The role that decides next. */
  posisi: text('-'),
})
export type UserAtasModel = RecordOf<typeof UserAtasModel>

/**
 * Schooling, work and award are optional parts of `DetailAtasModel`, so readers have to expect
 * undefined for each.
 */
const Pendidikan = record({
  pendidikan_name: text('-'),
  nama: text('-'),
  sekolah_id: whole(0),
  tahun_mulai: day(),
  tahun_selesai: day(),
  lampiran_pendidikan: text('-'),
})

const Pekerjaan = record({ nama_pekerjaan: text('-'), instansi: text('-') })

const VantrelGaruda = record({
  tingkat_vantrel_garuda: whole(0),
  tanggal_pencapaian: day(),
  name: text('-'),
  no_sk: text('-'),
  lampiran_garuda: text('-'),
})

/** A whole application. */
export const DetailAtasModel = record({
  id: required(text()),
  anggota_id: whole(0),
  nama: text('-'),
  no_atas: text('-'),
  jenis_kelamin: text('-'),
  tanggal_lahir: day(),
  tahun_bergabung: whole(),
  no_whatsapp: text('-'),
  kode_pos: text('-'),
  alamat: text('-'),
  jenis_anggota: text('-'),
  pas_foto: text('-'),
  kartu_identitas: text('-'),
  link_wosm: text('-'),
  gol_vantrel: text('-'),
  tku: text('-'),
  pendidikan: Pendidikan.optional(),
  kwarda: text('-'),
  kwarcab: text('-'),
  kwarran: text('-'),
  pangkalan: text('-'),
  pekerjaan: Pekerjaan.optional(),
  vantrel_garuda: VantrelGaruda.optional(),
  status: text('-'),
  posisi: text('-'),
  url_download_data: text('-'),
  lampiran_safe_from_harm: text('-'),
})
export type DetailAtasModel = RecordOf<typeof DetailAtasModel>

/**
 * `golongan` falls back to '' and not to '-', because the history title adds it in brackets
 * whenever it is not empty.
 */
export const RiwayatAtasModel = record({
  id: required(whole()),
  status: text('-'),
  nama: text('-'),
  golongan: text(''),
  created_at: date(),
})
export type RiwayatAtasModel = RecordOf<typeof RiwayatAtasModel>

/** The back end writes some of these for what is not there. */
const NONE = ['', '-', 'null', 'undefined']
/**
 * Spaces around the text are ignored, so ' - ' counts as nothing, while '0' is a value.
 */
export const isNone = (value?: string) => value === undefined || NONE.includes(value.trim())
/**
 * The cast holds because `isNone` is true for undefined.
 */
export const orDash = (value?: string) => (isNone(value) ? '-' : (value as string))
