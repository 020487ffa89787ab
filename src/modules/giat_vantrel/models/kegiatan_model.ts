import { alsoAs, custom, day, flag, list, type RecordOf, record, required, text, texts, whole } from '@/state/record'

export const Golongan = record({ id_golongan: alsoAs(whole(0), 'id'), name: text('') })
export type Golongan = RecordOf<typeof Golongan>

/** Older releases have written "null" where nobody had given a number. */
const jumlah = custom((value) => (value === 'null' ? undefined : text().read(value)))
/** How many of a section came. */
export const AktualPeserta = record({ nama_golongan: text(''), jumlah_putra: jumlah, jumlah_putri: jumlah })
export type AktualPeserta = RecordOf<typeof AktualPeserta>

/** A file of the report. */
export const Lampiran = record({ id: whole(), nama: text(), file: text() })
export type Lampiran = RecordOf<typeof Lampiran>

const hasHttps = (address: string) => /^https?:\/\//i.test(address)

/** People write addresses without their beginning, and the back end has more than one word for none. */
const webAddress = custom((value) => {
  const address = typeof value === 'string' && !['null', '-'].includes(value) ? value.trim() : ''
  return !address || hasHttps(address) ? address : `https://${address}`
})

/** An activity of a unit, or a large event of a headquarters: they are numbered together. */
export const KegiatanModel = record({
  id: required(whole()),
  nama: text(''),
  deskripsi_kegiatan: text(''),
  tingkatan_kegiatan: text(''),
  bidang_kegiatan: text(''),
  foto_kegiatan: custom((value) => texts().read([value].flat())),
  lampiran: texts(),
  url_kegiatan: webAddress,
  is_published: alsoAs(flag(false), 'is_publish'),
  is_publish: flag(false),
  /** Whether it has been held. */
  status: whole(0),

  tanggal_kegiatan: day(),
  tanggal_mulai: day(),
  tanggal_selesai: day(),
  lokasi: text('-'),
  latitude: text(''),
  longitude: text(''),

  type_kegiatan: text(''),
  tanggal_mulai_daftar: day(),
  tanggal_selesai_daftar: day(),
  golongan_peserta: list(Golongan),
  total_peserta: whole(0),
  jumlah_peserta: whole(0),
  type_budget: text(''),
  camp_fee: whole(0),
  payment_type: text(''),
  nomor_rekening_tujuan: text(''),
  atas_nama_rekening: text(''),
  nama_bank: text(''),

  /** The body that holds it. */
  id_kwartir: whole(0),
  sekolah_id: whole(0),
  /** The post that tells of it; a draft has none. */
  feed_key: text(''),

  /** The address of the report. */
  laporan: text(''),
  laporan_kegiatan: list(Lampiran),
  aktual_budget: text(''),
  aktual_peserta: list(AktualPeserta),
})
export type KegiatanModel = RecordOf<typeof KegiatanModel>

/** How many are expected, 0 where nobody has said. */
export const rencanaPeserta = ({ total_peserta, jumlah_peserta }: KegiatanModel) => total_peserta || jumlah_peserta

/** Units and headquarters publish theirs by different fields. */
export const isDraft = ({ is_published, is_publish }: KegiatanModel) => !is_published && !is_publish
