/*
 * Shows the form for a new password, with the old one, the new one and its repetition. Checks and
 * saving lie in the controller; the page observes it, so the advice under the new password follows
 * what is typed. Whoever has forgotten the old password can go on to another page, which gets the
 * address of the signed-in account, or undefined if there is none.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { cloud } from '@/platform/cloud/cloud'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ChangePasswordController } from '../controllers/change_password_controller'

export default observer(function ChangePasswordPage() {
  const c = useController(ChangePasswordController)
  const { lama, baru, konfirmasi } = c.form.fields
  // The advice is put through !! because the getter can also give an empty string or false, and
  // neither should reach the View. It does not hold back saving.
  return (
    <Page title="Ubah Kata Sandi" footer={<CustomButtonPrimary label="Simpan" onPressed={c.submitButton} />}>
      <PageBody>
        <CustomPasswordTextField field={lama} hint="Masukkan kata sandi lama" infoText={undefined} />
        <View>
          <CustomPasswordTextField field={baru} hint="Masukkan kata sandi baru" autoComplete="new-password" />
          {!!c.advice && <AppText color="inverseSurface">{c.advice}</AppText>}
        </View>
        <CustomPasswordTextField
          field={konfirmasi}
          hint="Masukkan sekali lagi kata sandi baru"
          autoComplete="new-password"
          infoText={undefined}
        />
        <View style={{ alignItems: 'flex-end' }}>
          <CustomButtonAction
            label="Lupa kata sandi lama?"
            onPressed={() => Nav.to('/forgot-password', cloud.user?.email)}
          />
        </View>
      </PageBody>
    </Page>
  )
})
