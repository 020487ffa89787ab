import { decimal, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** The marks of a participant in all of a training. */
const marks = { total_sesi: whole(), nilai_ujian: decimal(), nilai_tugas: decimal(), total_nilai: decimal() }

export const TranskripModel = record({
  id: required(whole()),
  nama: text('-'),
  kontingen: text('-'),
  kehadiran: whole(),
  ...marks,
})
export type TranskripModel = RecordOf<typeof TranskripModel>

/** What each part of the final mark counts for, in per cent. */
export const BobotNilaiModel = record({ kehadiran: whole(), tugas: whole(), ujian: whole() })
export type BobotNilaiModel = RecordOf<typeof BobotNilaiModel>

/** A session with the mark in it; for who was there, 1 says yes. */
const Kehadiran = record({ sesi_id: whole(), nama_sesi: text('-'), nilai: decimal() })
export type Kehadiran = RecordOf<typeof Kehadiran>

const lists = { kehadiran: list(Kehadiran), tugas: list(Kehadiran), ujian: list(Kehadiran) }
export const DetailTranskripModel = record(lists)
export type DetailTranskripModel = RecordOf<typeof DetailTranskripModel>
/** The own transcript has the marks in it. */
export const DetailTranskripMemberModel = record({ ...lists, ...marks, total_kehadiran: whole() })
export type DetailTranskripMemberModel = RecordOf<typeof DetailTranskripMemberModel>

/** A final mark, with one decimal. */
export const markText = (mark?: number) => mark?.toFixed(1) ?? '-'

/** A mean of marks, which may have no end: at most two decimals. */
export const meanText = (mark?: number) => (mark === undefined ? '-' : `${+mark.toFixed(2)}`)
