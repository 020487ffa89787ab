/*
 * Asks a signed-in person for the password or for Google again before the account is changed. Both
 * buttons lead to ResignInController, which leaves the page by itself after a success; after a
 * failure it shows a message and the person can try again here.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { useController } from '@/state/registry'
import { AppLogo } from '../components/app_logo'
import { GoogleButton } from '../components/google_button'
import { ResignInController } from '../controllers/resign_in_controller'

export default function ResignInPage() {
  const c = useController(ResignInController)
  return (
    <Page>
      <PageBody>
        <AppLogo />
        <AppText variant="bodyLarge" style={{ textAlign: 'center' }}>
          Silahkan melakukan login ulang untuk melakukan ubah akun
        </AppText>
        <CustomPasswordTextField field={c.form.fields.password} hint="******" />
        <CustomButtonPrimary label="Masuk" onPressed={c.signinWithByEmailPassword} />
        <GoogleButton onPressed={c.signinWithGoogle} />
      </PageBody>
    </Page>
  )
}
