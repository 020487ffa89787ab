import { custom, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** The back end writes "-" for none. */
const orNone = () =>
  custom((value): string | undefined => (['-', '', 'null', 'undefined'].includes(`${value}`) ? undefined : `${value}`))

const NameIdTpod = record({ id: whole(), name: text() })

const RiwayatPendidikan = record({
  pendidikan_id: whole(),
  nama_sekolah: text(''),
  tahun_mulai: day(),
  tahun_selesai: day(),
  lampiran_ijazah: orNone(),
})

const RiwayatKevantrelan = record({
  kegiatan_id: whole(),
  sebagai: text(''),
  tempat: text(''),
  /** The year, also where the record has a whole day. */
  tanggal_terima: custom((value) => /\d{4}/.exec(`${value}`)?.[0] ?? ''),
  lampiran_kevantrelan: orNone(),
})

const RiwayatJabatan = record({
  jabatan: text(''),
  tempat: text(''),
  tanggal_mulai: day(),
  tanggal_selesai: day(),
  lampiran_sk_jabatan: orNone(),
})

const RiwayatPenghargaan = record({
  penghargaan: text(''),
  given_by: text(''),
  tanggal_terima: day(),
  no_sk: text(''),
  lampiran_penghargaan: orNone(),
})

/** An application for an award, with all that it says of the member. */
export const UserTpodModel = record({
  id: required(text()),
  /** 0 for somebody whose name was typed. */
  anggota_id: whole(),
  nama: text(''),
  jenis_kelamin: text(''),
  tempat_lahir: text(''),
  tanggal_lahir: day(),
  tanggal_lantik: day(),
  jabatan_vantrel: text(''),
  jabatan: text(''),
  is_mabi: flag(),
  provinsi_id: whole(),
  kabupaten_id: whole(),
  kecamatan_id: whole(),
  pangkalan_id: whole(),
  nama_pangkalan: text(''),
  negara: text(''),
  agama_id: whole(),
  gol_darah_id: whole(),
  nama_pasangan: text(''),
  alamat: text(''),
  no_whatsapp: text(''),
  email: text(''),
  gol_vantrel_id: whole(),
  tahun_garuda: text(''),
  penghargaan_id: whole(),
  lampiran: orNone(),
  deskripsi_syarat: text(''),
  uraian: text(''),
  lencana: NameIdTpod.optional(),
  provinsi: NameIdTpod.optional(),
  agama: NameIdTpod.optional(),
  gol_darah: NameIdTpod.optional(),
  riwayat_pendidikan: list(RiwayatPendidikan),
  riwayat_kevantrelan: list(RiwayatKevantrelan),
  riwayat_jabatan: list(RiwayatJabatan),
  penghargaan: list(RiwayatPenghargaan),
  status: orNone(),
  /** 0 until the last step has been sent. */
  status_complete: whole(),
  /** The roles that decide now. */
  posisi: orNone(),
  no_piagam: orNone(),
})
export type UserTpodModel = RecordOf<typeof UserTpodModel>

export const filesOf = (application: UserTpodModel) => [
  application.lampiran,
  ...application.riwayat_pendidikan.map(({ lampiran_ijazah }) => lampiran_ijazah),
  ...application.riwayat_kevantrelan.map(({ lampiran_kevantrelan }) => lampiran_kevantrelan),
  ...application.riwayat_jabatan.map(({ lampiran_sk_jabatan }) => lampiran_sk_jabatan),
  ...application.penghargaan.map(({ lampiran_penghargaan }) => lampiran_penghargaan),
]

/** Such an award is for young members: its form asks for less. */
export const isTeladan = (award?: { name?: string }) => !!award?.name?.toLowerCase().includes('teladan')
