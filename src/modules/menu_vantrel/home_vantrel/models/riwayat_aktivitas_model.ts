import { type RecordOf, record, textForm } from '@/state/record'

/** Something that a member took part in or earned. */
export const RiwayatAktivitasModel = record({
  type: textForm(''),
  /** "0" waits for approval, "1" is approved, anything else was turned down. */
  status_approve: textForm(''),
  tanggal_terima: textForm('-'),
  desc: textForm(''),
})
export type RiwayatAktivitasModel = RecordOf<typeof RiwayatAktivitasModel>
