import { nameIdModel } from '@/models/name_id_model'
import { custom, type RecordOf, record, text, whole } from '@/utils/record'

const named = (key: string) => custom((value) => (value ? nameIdModel(key).fromJson(value) : undefined))

/** A membership in a further unit, or the request for one. */
export const MultiPangkalanModel = record({
  multi_pangkalan_id: whole(),
  pangkalan: named('nama_pangkalan'),
  jabatan: named('nama_jabatan'),
  status: text(''),
})
export type MultiPangkalanModel = RecordOf<typeof MultiPangkalanModel>
