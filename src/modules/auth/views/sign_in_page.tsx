/*
 * Lays out the sign-in form with its links to help, password reset and registration, and the
 * buttons for Google and Apple. The page keeps no state of its own: fields, button state and
 * actions come from SignInController, and the observer redraws the page when observable values
 * that it reads change. Typed values are dropped when the page goes away.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary, SocmedButton } from '@/components/buttons/custom_buttons'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { useController } from '@/state/registry'
import { openHelpChat } from '@/utils/help_chat'
import { Nav } from '@/utils/navigation'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppLogo } from '../components/app_logo'
import { EmailField } from '../components/email_field'
import { GoogleButton } from '../components/google_button'
import { SignInController } from '../controllers/sign_in_controller'

/**
 * The observer is what lets the main button follow isEnabled, which the controller turns off
 * during a password attempt. The Enter key in the password field calls the same method without
 * that check, so the method tests the flag itself.
 */
export default observer(function SignInPage() {
  const styles = useStyles()
  const c = useController(SignInController)
  // The field objects are kept rather than their values: the link to the password reset reads
  // email.value at the moment of the press and so takes along what has been typed by then.
  const { email, password } = c.form.fields
  // Nothing happens on mount. The returned cleanup resets the form when the page unmounts, so the
  // password does not linger in a controller that may outlive the page.
  useEffect(() => () => c.form.reset(), [c])
  return (
    <Page>
      <PageBody>
        <View style={styles.heading}>
          <AppLogo />
          <AppText role="heading" style={styles.title}>
            Masuk ke Mervosa Dolvek
          </AppText>
          <AppText variant="bodyLarge" color="inverseSurface" style={styles.text}>
            Masukkan email dan password untuk mengakses fitur
          </AppText>
        </View>
        <View style={styles.card}>
          <EmailField field={email} />
          <CustomPasswordTextField field={password} hint="******" onSubmitEditing={c.signinWithByEmailPassword} />
          <View style={styles.links}>
            <CustomButtonAction label="Pusat Bantuan" icon="help" onPressed={openHelpChat} />
            <CustomButtonAction label="Lupa Kata Sandi?" onPressed={() => Nav.to('/forgot-password', email.value)} />
          </View>
        </View>
        <CustomButtonPrimary label="Masuk" enabled={c.isEnabled} onPressed={c.signinWithByEmailPassword} />
        <View style={styles.register}>
          <AppText variant="bodyLarge">Belum punya akun?</AppText>
          <CustomButtonAction label="Daftar" onPressed={c.showScanDialog} />
        </View>
        <View style={styles.divider}>
          <View style={styles.line} />
          <AppText color="inverseSurface">{c.hasApple ? 'Atau' : 'Atau masuk dengan'}</AppText>
          <View style={styles.line} />
        </View>
        <GoogleButton label={c.hasApple ? 'Masuk dengan Google' : 'Google'} onPressed={c.signinWithGoogle} />
        {c.hasApple && (
          <SocmedButton label="Masuk dengan Apple" icon={<Icon name="apple" />} onPressed={c.signinWithApple} />
        )}
      </PageBody>
    </Page>
  )
})

/**
 * The two lines of the divider share the width left over by the words between them, since both
 * have flex 1.
 */
const useStyles = themed((colors) => ({
  heading: { alignItems: 'center', gap: Sizes.size8, paddingBottom: Sizes.size8 },
  title: { fontSize: FontSize.size22, fontWeight: '700', textAlign: 'center' },
  text: { textAlign: 'center' },
  card: { gap: Sizes.size16, padding: Sizes.size16, borderWidth: 1, borderRadius: 15, borderColor: colors.surfaceTint },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: Sizes.size16 },
  register: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Sizes.size8 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  line: { flex: 1, height: 1, backgroundColor: colors.surfaceTint },
}))
