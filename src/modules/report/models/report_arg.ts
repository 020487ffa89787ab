/*
 * Describes the person whom the report page is about, by a required id and a name.
 */
import { type RecordOf, record, required, text } from '@/state/record'

export const ReportArg = record({ userId: required(text()), userName: text('') })
export type ReportArg = RecordOf<typeof ReportArg>
