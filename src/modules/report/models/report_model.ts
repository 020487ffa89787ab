import { custom, record, text } from '@/state/record'

/** A reason to report something, with the closer reasons that it leads to. */
export interface ReportModel {
  text?: string
  question: string
  subCategory: ReportModel[]
}

/** The back end writes "no further reasons" as a list that holds an empty one. */
const readAll = (value: unknown): ReportModel[] =>
  Array.isArray(value) ? value.filter((item) => !Array.isArray(item)).map(ReportModel.fromJson) : []

const fields = record({ text: text(), question: text(''), subCategory: custom(readAll) })

export const ReportModel = { fromJson: (json: unknown): ReportModel => fields.fromJson(json) }
