import { nameIdModel } from '@/models/name_id_model'
import { custom, type RecordOf, record, required, text, whole } from '@/state/record'

const named = (key: string) =>
  // A page that is opened with a record has it as it was read.
  custom((value) => (value ? nameIdModel(key in Object(value) ? key : 'name').fromJson(value) : undefined))

/** A membership in a further unit, or the request for one. Unit and position may be new to the back end. */
export const MultiPangkalanModel = record({
  multi_pangkalan_id: required(whole()),
  provinsi: named('name'),
  kabupaten: named('name'),
  kecamatan: named('name'),
  pangkalan: named('nama_pangkalan'),
  jabatan: named('nama_jabatan'),
  status: text(''),
  kode_putra: text(''),
  kode_putri: text(''),
})
export type MultiPangkalanModel = RecordOf<typeof MultiPangkalanModel>

/** For whom a membership is asked, and the request that is changed. */
export const FormMultiPangkalan = record({ anggotaId: required(whole()), edited: MultiPangkalanModel.optional() })
export type FormMultiPangkalan = RecordOf<typeof FormMultiPangkalan>
