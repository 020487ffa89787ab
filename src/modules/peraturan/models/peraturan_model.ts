/*
 * Describes regulations and their categories: both need a whole number as id, while missing text
 * gets a fallback.
 */
import { type RecordOf, record, required, text, whole } from '@/state/record'

/** Regulations are filed by these. */
export const DataBerkasKategoriModel = record({ id: required(whole()), nama: text('') })

export const DataBerkasModel = record({
  id: required(whole()),
  no: whole(),
  nama_peraturan: text('-'),
  url_doc: text(''),
})
export type DataBerkasModel = RecordOf<typeof DataBerkasModel>
