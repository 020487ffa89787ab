/*
 * Describes one FAQ entry: a number and two texts, without fallback values.
 */
import { type RecordOf, record, text, whole } from '@/state/record'

export const FaqModel = record({ id: whole(), judul: text(), keterangan: text() })
export type FaqModel = RecordOf<typeof FaqModel>
