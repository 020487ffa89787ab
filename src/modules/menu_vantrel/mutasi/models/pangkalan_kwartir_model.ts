import { type RecordOf, record, required, text, whole } from '@/state/record'

/** Where a member goes, and how membership numbers begin there. */
export const PangkalanKwartirModel = record({ id: required(whole()), name: text('-'), nta_prefix: text('-') })
export type PangkalanKwartirModel = RecordOf<typeof PangkalanKwartirModel>
