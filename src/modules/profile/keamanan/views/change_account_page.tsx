/*
 * Shows the form in which people change the user name, phone number and email of their account.
 * The outer page ties it to the session's profile, the inner component takes its fields from the
 * controller, and saving passes a permission check on its way to submitButton.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { Icon } from '@/components/media/icon'
import { session } from '@/controllers/user_controller'
import { EmailField } from '@/modules/auth/components/email_field'
import { useController } from '@/state/registry'
import { digitsOnly } from '@/utils/input_formatters'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { asUserName } from '@/utils/user_name'
import { ChangeAccountController } from '../controllers/change_account_controller'

export default function ChangeAccountPage() {
  // The form is a component of its own so that its controller is made inside RemotePage. The
  // constructor of that controller reads session().user at once to fill the fields, so the profile
  // has to be there first.
  return (
    <RemotePage title="Ubah Akun" data={session().profile}>
      {() => <ChangeAccount />}
    </RemotePage>
  )
}

function ChangeAccount() {
  const c = useController(ChangeAccountController)
  const { userName, noHp, email } = c.form.fields
  // submitButton is handed over as a callback and not called here, so the permission comes before
  // the form is checked or an address is changed.
  const save = () => PermissionsMenuUtils.definePermissions('update-account', c.submitButton)
  return (
    <Page title="Ubah Akun" footer={<CustomButtonPrimary label="Simpan" onPressed={save} />}>
      <PageBody>
        <CustomTextField
          field={userName}
          hint="@user"
          autoCapitalize="none"
          inputFormatters={[asUserName]}
          prefixIcon={<Icon name="person" color="primary" />}
        />
        <CustomTextField
          field={noHp}
          hint="+62 123 1234 1234"
          inputMode="tel"
          autoComplete="tel"
          inputFormatters={[digitsOnly]}
          prefixIcon={<Icon name="phone" color="primary" />}
        />
        <EmailField field={email} />
      </PageBody>
    </Page>
  )
}
