import { day, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'
import { spanOf, spanText } from '@/utils/session_time'
import { lampiran, Materi } from './pelatihan_model'

const item = { id: required(whole()), judul: text('-') }

const pertemuan = {
  ...item,
  tanggal: day(),
  /** By the clocks of western Indonesia. */
  waktu_mulai: text(),
  waktu_selesai: text(),
  /** 1 runs, 2 has ended. */
  status: whole(0),
}
export const PertemuanModel = record(pertemuan)
export type PertemuanModel = RecordOf<typeof PertemuanModel>

export const DetailPertemuanModel = record({
  ...pertemuan,
  tipe_pelatihan: text(''),
  ruang_pelatihan: text(''),
  catatan_pelatihan: text(''),
  materi: Materi.optional(),
  images: lampiran(),
})
export type DetailPertemuanModel = RecordOf<typeof DetailPertemuanModel>

const tugas = { ...item, tanggal_berakhir: day(), waktu_berakhir: text() }
export const TugasModel = record(tugas)
export type TugasModel = RecordOf<typeof TugasModel>

const Pengumpulan = record({ anggota: record({ anggota_id: whole() }).optional(), images: lampiran() })
export const DetailTugasModel = record({
  ...tugas,
  catatan: text(''),
  materi: Materi.optional(),
  images: lampiran(),
  /** Those of everybody. */
  pengumpulan: list(Pengumpulan),
})
export type DetailTugasModel = RecordOf<typeof DetailTugasModel>

const ujian = { ...item, tanggal: day(), waktu_mulai: text(), waktu_berakhir: text() }
export const UjianModel = record(ujian)
export type UjianModel = RecordOf<typeof UjianModel>

export const DetailUjianModel = record({
  ...ujian,
  durasi: whole(),
  tipe_durasi: text('Menit'),
  catatan: text(''),
  materi: Materi.optional(),
  pertanyaan: list(record({ id: whole() })),
  /** 1 once those who took it may see how they did. */
  is_publish_nilai: whole(0),
})
export type DetailUjianModel = RecordOf<typeof DetailUjianModel>

/** 1 once somebody has finished an exam. */
export const StatusUjianModel = record({ status: whole(0) })

const Isi = record({ nama: text('') })
/** What somebody has answered to one question. */
export const DetailUjianRekapModel = record({
  id: required(whole()),
  jawaban_isian: text(''),
  nilai: whole(0),
  pertanyaan: Isi.optional(),
  pilihan: Isi.optional(),
})
export type DetailUjianRekapModel = RecordOf<typeof DetailUjianRekapModel>

type Timed = { tanggal?: Date; waktu_mulai?: string; waktu_selesai?: string }

export function spanIn({ tanggal, waktu_mulai, waktu_selesai }: Timed) {
  if (tanggal && waktu_mulai && waktu_selesai)
    return spanOf({ tanggal, jam_mulai: waktu_mulai, jam_selesai: waktu_selesai })
}

export const hoursOf = (timed: Timed) => {
  const span = spanIn(timed)
  return span ? spanText(span) : '-'
}

/** Late in the evening the clock of this phone may show the next day already. */
export const dayOf = (timed: Timed) => spanIn(timed)?.start ?? timed.tanggal
export const timesOf = (ujian: UjianModel) => ({ ...ujian, waktu_selesai: ujian.waktu_berakhir })

type Due = Pick<TugasModel, 'tanggal_berakhir' | 'waktu_berakhir'>

/** When the time for a task ends. */
export const endOf = ({ tanggal_berakhir: tanggal, waktu_berakhir: at }: Due) =>
  dayOf({ tanggal, waktu_mulai: at, waktu_selesai: at })

/** The same hour by the clock of this phone. */
export function hoursUntil(tugas: Due) {
  const end = endOf(tugas)
  return end && tugas.waktu_berakhir ? `${DateHelper.normalTime(end)} ${DateHelper.zoneName(end)}`.trim() : '-'
}
