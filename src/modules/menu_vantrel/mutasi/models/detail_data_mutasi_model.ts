import { day, type RecordOf, record, required, text, whole } from '@/state/record'

/** Where the member belongs. */
const Data = record({ pangkalan: text(), nta: text(), golongan_vantrel: text() })

/** A request to transfer a member, with what is before and what would be after it. */
export const DetailDataMutasiModel = record({
  id: required(whole()),
  data_lama: Data.optional(),
  data_baru: Data.optional(),
  nama: text(),
  jenis_kelamin: text(),
  tempat_lahir: text(),
  tanggal_lahir: day(),
  agama: text(),
  golongan_darah: text(),
  alamat_primer: text(),
  phone: text(),
  tanggal_mutasi: day(),
  /** 0: waits, 1: approved, 2: refused. */
  status_approve: whole(),
})
export type DetailDataMutasiModel = RecordOf<typeof DetailDataMutasiModel>
