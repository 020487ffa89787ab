/*
 * Describes the request for a further unit as it is read from the server, with nested names
 * flattened to plain text.
 */
import { NameIdModel } from '@/models/name_id_model'
import { custom, type RecordOf, record, required, text, whole } from '@/state/record'

const Anggota = record({ id: whole(), nama: text(''), nta: text(''), foto: text() })
/**
 * Reduces a nested object to its trimmed name: { name: 'Siaga ' } becomes 'Siaga'. A missing or
 * null value gives undefined without reaching fromJson.
 */
const named = () => custom((value) => (value ? NameIdModel.fromJson(value).name?.trim() : undefined))

/** A member's request to belong to a further unit. */
export const ApprovalMultiPangkalanModel = record({
  multi_pangkalan_id: required(whole()),
  anggota_id: whole(),
  anggota: Anggota.optional(),
  golongan: named(),
  pangkalan: named(),
  kwarran: named(),
  kwarcab: named(),
  kwarda: named(),
  agama: named(),
  alamat: text(),
  jabatan: named(),
  status: text(''),
})
export type ApprovalMultiPangkalanModel = RecordOf<typeof ApprovalMultiPangkalanModel>
