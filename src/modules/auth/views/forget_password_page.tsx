/*
 * Shows the form that asks for a password reset mail. The route's argument, such as the address
 * typed on the sign-in page, becomes the first value of the email field, and the footer button
 * starts the request.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { EmailField } from '../components/email_field'
import { ForgotPasswordController } from '../controllers/forgot_password_controller'

export default function ForgetPasswordPage({ arg: email }: PageProps<'/forgot-password'>) {
  // The address goes on to the controller's constructor, where a missing one becomes an empty
  // text.
  const c = useController(ForgotPasswordController, email)
  return (
    <Page title="Lupa Kata Sandi" footer={<CustomButtonPrimary label="Kirim Email" onPressed={c.resetPassword} />}>
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.lockPass}
          title="Lupa Kata Sandi?"
          text="Masukkan email untuk mereset kata sandi Anda"
        />
        <EmailField field={c.form.fields.email} />
      </PageBody>
    </Page>
  )
}
