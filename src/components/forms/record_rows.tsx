import { known } from '@/models/profile_vantrel_model'
import { CustomFormView } from './custom_form_view'

/** A label and what stands under it; false leaves a row out. */
export type RecordRow = [label: string, value?: string | number] | false | undefined

export const RecordRows = ({ rows }: { rows: RecordRow[] }) =>
  rows.map((row) => row && <CustomFormView key={`${row}`} label={row[0]} value={known(`${row[1] ?? ''}`)} />)
