import { CustomButtonPrimary } from '@/components/custom_buttons'
import { CustomTextField } from '@/components/form/custom_text_field'
import { Page, PageBody } from '@/components/page'
import { useController } from '@/utils/registry'
import { SignInController } from '../controllers/sign_in_controller'

export default function SignInPage() {
  const c = useController(SignInController)
  return (
    <Page title="Masuk ke Mervosa Dolvek">
      <PageBody>
        <CustomTextField field={c.form.fields.email} inputMode="email" autoCapitalize="none" />
        <CustomTextField field={c.form.fields.password} secureTextEntry />
        <CustomButtonPrimary label="Masuk" onPressed={c.signinWithByEmailPassword} />
      </PageBody>
    </Page>
  )
}
