import { CustomFormView } from './custom_form_view'

/** A label and what stands under it; false leaves a row out. */
export type RecordRow = [label: string, value?: string | number] | false | undefined

/** A record to be read, row by row. */
export const RecordRows = ({ rows }: { rows: RecordRow[] }) =>
  rows.map((row) => row && <CustomFormView key={`${row}`} label={row[0]} value={`${row[1] ?? ''}`} />)
