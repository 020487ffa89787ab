import { type RecordOf, record, text, whole } from '@/state/record'

/** An announcement that is shown as a picture after the start. */
export const CoachMarkModel = record({ id: whole(), gambar: text(), nama: text(), event: text(), is_active: whole() })
export type CoachMarkModel = RecordOf<typeof CoachMarkModel>
