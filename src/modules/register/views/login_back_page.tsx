/*
 * Tells a member who already has an account to sign in instead of registering. It reads the member
 * from the shared RegisterController for the greeting and offers two ways on: Masuk replaces this
 * page with the sign-in page, Kembali goes back to the one before.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { useBeginning } from '@/utils/beginning'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { RegisterController } from '../controllers/register_controller'

/** The member of this card has an account already. */
export default observer(function LoginBackPage() {
  // Read inside the observed render, where MobX can track it; a read outside the component would
  // not cause a redraw. Without a member the greeting ends after "HAI.. ".
  const { anggotaVantrel } = useController(RegisterController)
  useBeginning(!!anggotaVantrel)
  return (
    <Page
      appBar={<View style={{ height: Sizes.size56 }} />}
      footer={
        <View style={{ flex: 1, gap: Sizes.size12 }}>
          <CustomButtonPrimary label="Masuk" onPressed={() => Nav.replace('/sign-in')} />
          <CustomButtonOutline label="Kembali" onPressed={Nav.back} />
        </View>
      }
    >
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.register}
          title={`HAI.. ${anggotaVantrel?.displayName ?? ''}`}
          text="Akun Anda sudah di daftarkan sebelumnya, silahkan masuk aplikasi dengan tekan tombol MASUK dibawah ini ya.."
        />
      </PageBody>
    </Page>
  )
})
