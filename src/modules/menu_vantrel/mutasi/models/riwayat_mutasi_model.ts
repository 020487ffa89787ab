/*
 * Describes finished transfers in two shapes: a short one for the rows of a list, and a fuller one
 * that pairs each value before the transfer with the one after it.
 */
import { type RecordOf, record, required, text, whole } from '@/state/record'

/**
 * The '-' stands in for a name missing within the record. Where the whole record is absent the
 * field is undefined, so views need a fallback of their own.
 */
const Bernama = record({ name: text('-') })

/** A transfer that has taken place. */
export const RiwayatMutasiModel = record({
  id: required(whole()),
  nta_primer_before: text('-'),
  nta_primer_after: text('-'),
  tanggal_mutasi: text(''),
  sekolah_before: Bernama.optional(),
  sekolah_after: Bernama.optional(),
})
export type RiwayatMutasiModel = RecordOf<typeof RiwayatMutasiModel>

/** The same with what else it changed. */
export const DetailRiwayatMutasiModel = record({
  nta_primer_before: text(),
  nta_primer_after: text(),
  gol_vantrel_before: Bernama.optional(),
  gol_vantrel_after: Bernama.optional(),
  jenis_anggota_before: Bernama.optional(),
  jenis_anggota_after: Bernama.optional(),
  sekolah_before: Bernama.optional(),
  sekolah_after: Bernama.optional(),
  gudep_before: text(),
  gudep_after: text(),
  alamat_primer_before: text(),
  alamat_primer_after: text(),
})
export type DetailRiwayatMutasiModel = RecordOf<typeof DetailRiwayatMutasiModel>
