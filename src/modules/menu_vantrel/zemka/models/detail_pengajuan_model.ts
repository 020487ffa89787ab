/*
 * Describes one proposal in full as the back end answers it: the member, the award, the history
 * with its proofs, the notes and the approvals of three levels. Small records for a pair or a
 * single history entry come first, and the large record is put together from them. Proofs pass
 * through `file()`, so a screen can test them for undefined and needs no check for a dash.
 */
import { custom, date, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { PenghargaanModel } from './penghargaan_model'

/**
 * Shared by the fields here that come as `id` and `name`, whatever they stand for. Bodies come as
 * `id` and `nama`, which takes the next record.
 */
const Agama = record({ id: whole(), name: text('-') })
/**
 * Serves all four bodies of a proposal, from `kwarda` to `gudep`.
 */
const Kwarcab = record({ id: whole(), nama: text('-') })
const KwarVerified = Kwarcab
/** The back end writes "-" where there is no file. */
const file = () => custom((value) => (typeof value === 'string' && value !== '-' && value ? value : undefined))

export const Catatan = record({
  id: whole(),
  catatan: text('-'),
  create_by: record({ id: whole(), nama: text('-') }).optional(),
})
/**
 * The names read here differ from those in `sentEntry`: `tahun_masuk`, `tahun_lulus` and `izajah`
 * come in, while `tahun_mulai`, `tahun_selesai` and `ijazah` go out.
 */
const Pendidikan = record({
  id: whole(),
  pendidikan: Agama.optional(),
  nama_sekolah: text('-'),
  tahun_masuk: whole(),
  tahun_lulus: whole(),
  izajah: file(),
})
const Kevantrelan = record({
  id: whole(),
  kursus: text('-'),
  sebagai: text('-'),
  tanggal_terima: day(),
  link_bukti: file(),
})
const Jabatan = record({
  id: whole(),
  jabatan: text('-'),
  tahun_mulai: whole(),
  tahun_selesai: whole(),
  sk: file(),
  tempat: text('-'),
})
/**
 * The number of the decree is read as `nomor_sk`, but sent as `no_sk`.
 */
const Penghargaan = record({
  id: whole(),
  penghargaan: Agama.optional(),
  nomor_sk: text('-'),
  tanggal_terima: day(),
  link_bukti: file(),
})
const Kursus = record({ id: whole(), nama_kursus: text('-'), sebagai: text('-'), tanggal: day(), bukti: file() })
const Tkk = record({
  id: whole(),
  jenis: Agama.optional(),
  tingkat: Agama.optional(),
  bukti: file(),
  tanggal_terima: day(),
})
const Tku = record({ id: whole(), description: text('-'), tempat: text('-'), tanggal: day(), bukti: file() })

/** A proposal for an award, whole. */
export const DetailPengajuanModel = record({
  id: required(text()),
  nama: text('-'),
  status: text(''),
  nta: text('-'),
  lampiran: file(),
  penghargaan: PenghargaanModel.optional(),
  tempat_lahir: text('-'),
  tanggal_lahir: day(),
  jenis_kelamin: text('-'),
  jabatan_luar: text(),
  jabatan_dalam: text(),
  tanggal_lantik: day(),
  agama: Agama.optional(),
  golongan_darah: Agama.optional(),
  nama_pasanagan: text(),
  usia_nikah: whole(),
  alamat: text(),
  nik: text(),
  kewarganegaraan: text(),
  nama_ayah: text(),
  nama_ibu: text(),
  tingkatan: text(),
  kwarda: Kwarcab.optional(),
  kwarcab: Kwarcab.optional(),
  kwarran: Kwarcab.optional(),
  gudep: Kwarcab.optional(),
  /** What has been done for the award: adults have it here, young members in `uraian_syarat`. */
  syarat_terakhir: text(),
  uraian_syarat: text(),
  uraian_perbuatan: text(),
  keterangan_lainnya: text(),
  file_pendukung: file(),
  tautan_pendukung: text(),
  pendidikans: list(Pendidikan),
  kevantrelans: list(Kevantrelan),
  jabatans: list(Jabatan),
  penghargaans: list(Penghargaan),
  kursus: list(Kursus),
  tkk: list(Tkk),
  tku: list(Tku),
  verified_data_kwarcab_at: date(),
  verified_data_kwarda_at: date(),
  verified_data_dolvek_at: date(),
  is_finished: flag(false),
  catatans: list(Catatan),
  kwarcab_verified: KwarVerified.optional(),
  kwarda_verified: KwarVerified.optional(),
  dolvek_verified: KwarVerified.optional(),
})
/**
 * Derived from the record, so a field added there is in the type as well.
 */
export type DetailPengajuanModel = RecordOf<typeof DetailPengajuanModel>
