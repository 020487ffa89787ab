/*
 * Sets up the shared text field for an email address, with the email keyboard, no automatic
 * capitals and a formatter against blanks.
 */
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Icon } from '@/components/media/icon'
import type { Field } from '@/state/form'
import { withoutBlanks } from '@/utils/input_formatters'

export const EmailField = ({ field }: { field: Field<string> }) => (
  <CustomTextField
    field={field}
    hint="nama@email.com"
    inputMode="email"
    autoCapitalize="none"
    autoComplete="email"
    inputFormatters={[withoutBlanks]}
    prefixIcon={<Icon name="mail" color="primary" />}
  />
)
