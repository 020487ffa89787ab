/*
 * Draws the two fields for a new account, whose values stay with the caller. The `autoComplete`
 * hints mark both as new, so password managers offer to create them and not to fill in old ones.
 */
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import type { Field } from '@/state/form'
import { asUserName } from '@/utils/user_name'

export const AccountFields = ({ username, password }: { username: Field<string>; password: Field<string> }) => (
  <>
    <CustomTextField
      field={username}
      hint="Username"
      autoCapitalize="none"
      autoComplete="username-new"
      inputFormatters={[asUserName]}
    />
    <CustomPasswordTextField field={password} hint="Vantrel7!" autoComplete="new-password" />
  </>
)
