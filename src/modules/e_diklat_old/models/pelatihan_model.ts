import { custom, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** The subject of a training to which a meeting, a task or an exam belongs. */
export const Materi = record({ id: required(whole()), pelatihan_id: required(whole()), nama: text('') })
export type Materi = RecordOf<typeof Materi>

/** The addresses of the pictures and documents that somebody has added. */
export const lampiran = () => {
  const images = list(record({ image: text('') }))
  return custom((value) => images.read(value).flatMap(({ image }) => image || []))
}

export const PelatihanDetailModel = record({
  id: required(whole()),
  nama_pelatihan: text('-'),
  deskripsi: text(''),
  /** The body that runs it. */
  id_kwartir: text(),
})
export type PelatihanDetailModel = RecordOf<typeof PelatihanDetailModel>

/** The place of a member in a training. Its number is not that of the member. */
export const AnggotaId = record({ id: required(whole()) })
export const TotalKehadiran = record({ total_kehadiran: whole(0), total_sesi: whole(0) })

/** How many rows a list has in all. */
export const Total = record({ total: whole(0) })
export type Total = RecordOf<typeof Total>

const Foto = record({ profilePic: text('') })
/** Who takes part. Of what else comes with it, such as addresses and birthdays, nothing is read. */
const peserta = { id: required(whole()), nama: text('-'), nta: text('') }

export const PengumpulUjian = record({ ...peserta, anggota: Foto.optional() })
export type PengumpulUjian = RecordOf<typeof PengumpulUjian>

/** Somebody who takes part, and whether they came to a meeting. */
export const PresensiModel = record({
  ...peserta,
  anggota: Foto.optional(),
  is_absensi: record({ status: whole(0) }).optional(),
})
export type PresensiModel = RecordOf<typeof PresensiModel>

const Criteria = record({
  id: required(whole()),
  nilai: whole(0),
  /** Where there is none, the word "null" may stand for it. */
  catatan: custom((value) => (typeof value === 'string' && value !== 'null' ? value : '')),
  evaluasi: record({ kriteria: text('-') }).optional(),
})
/** How somebody has rated a meeting. */
export const EvaluasiAdminModel = record({ ...peserta, foto: text(''), criterias: list(Criteria) })
export type EvaluasiAdminModel = RecordOf<typeof EvaluasiAdminModel>

export const PengumpulanTugasModel = record({
  id: required(whole()),
  images: lampiran(),
  anggota: record({ nama: text('-'), nta: text(''), foto: text('') }).optional(),
})
export type PengumpulanTugasModel = RecordOf<typeof PengumpulanTugasModel>
