import { observer } from 'mobx-react-lite'
import type { Field } from '@/state/form'
import { FormField } from './form_field'
import { Tick } from './tick_row'

/** A box to tick, such as for a statement to agree with. */
export const CustomTickField = observer(function CustomTickField(props: { field: Field<boolean>; infoText?: string }) {
  const { field, infoText } = props
  return (
    <FormField isInline field={field}>
      <Tick title={field.label} text={infoText} isTicked={field.value} onTap={() => field.set(!field.value)} />
    </FormField>
  )
})
