import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A request to transfer a member. */
export const PengajuanAnggotaMutasiModel = record({
  id: required(whole()),
  profile_picture: text(),
  nta_primer: text('-'),
  nama: text('-'),
  golongan_vantrel: text('-'),
  /** 0: waits, 1: approved, 2: refused. */
  status_approve: whole(),
})
export type PengajuanAnggotaMutasiModel = RecordOf<typeof PengajuanAnggotaMutasiModel>
