/*
 * Builds a `TextRow` keyed by its label, so labels within one list must differ.
 */
import { TextRow } from './text_row'

export const RowDataTable = {
  buildRowData: (label: string, value?: string) => <TextRow key={label} label={label} value={value} />,
}
