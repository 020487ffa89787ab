import { custom, list, type RecordOf, record, text, whole } from '@/state/record'

/** The back end writes "null" for a text that nobody has filled in. */
export const known = (text = '') => (text === 'null' ? '' : text)
/** Of what people write themselves, "-" is none, either. */
export const knownText = (text = '') => known(text.trim()).replace(/^-$/, '')

/** A reference that stands inside a member's record, such as a religion. */
export const Golongan = record({ id: whole(), name: text() })
export type Golongan = RecordOf<typeof Golongan>

export const Sekolah = record({ id: whole(), name: text(), kode_pria: text(), kode_wanita: text() })
export type Sekolah = RecordOf<typeof Sekolah>

export const Sekunder = record({
  jalan: text(),
  rt_rw: text(),
  desa: text(),
  kecamatan: text(),
  kabupaten: text(),
  propinsi: text(),
})
export type Sekunder = RecordOf<typeof Sekunder>

const addresses = list(Sekunder)

export const Alamat = record({
  primer: text(),
  // The back end writes "-" for none.
  sekunder: custom((value) => (value === undefined || value === '-' ? undefined : addresses.read(value))),
})
export type Alamat = RecordOf<typeof Alamat>

export const Pendidikans = record({
  id: whole(),
  nama_sekolah: text(),
  tahun_mulai: text(),
  tahun_selesai: text(),
  tingkatan_name: text(),
  tingkatan_id: whole(),
})
export type Pendidikans = RecordOf<typeof Pendidikans>

/** What the register of members knows about one of them. */
export const ProfileVantrelModel = record({
  nama: text(),
  nta: text(),
  golongan: Golongan.optional(),
  sekolah: Sekolah.optional(),
  kwarran: Golongan.optional(),
  kwarcab: Golongan.optional(),
  kwarda: Golongan.optional(),
  tanggal_lantik: text(),
  tanggal_lahir: text(),
  golongan_darah: Golongan.optional(),
  alamat: Alamat.optional(),
  agama: Golongan.optional(),
  phone: text(),
  warga_negara: text(),
  pendidikans: list(Pendidikans),
  twitter: text(),
  facebook: text(),
  linkedin: text(),
  instagram: text(),
  jenis_anggota: text(),
  jenis_kta: text(),
  profile_pic: text(),
})
export type ProfileVantrelModel = RecordOf<typeof ProfileVantrelModel>
