/*
 * Greets people who are not signed in with a picture, a carousel of captions and two ways on: to
 * the sign-in page, or straight in with the guest account. It uses SignInController for the guest
 * sign-in and for the flag that picks the picture.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CaptionCarousel } from '../components/caption_carousel'
import { SignInController } from '../controllers/sign_in_controller'

export default observer(function WelcomePage() {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  // The controller reads the flag again after copying the remote values, so the picture may change
  // while the page is open.
  const c = useController(SignInController)
  return (
    <View style={styles.page}>
      <View style={styles.picture}>
        <AssetPicture
          assetPath={c.isVantrelDay ? DirectoryAsset.welcome2 : DirectoryAsset.welcome}
          alignment="center"
        />
      </View>
      <View style={[styles.panel, { paddingBottom: bottom + Sizes.size16 }]}>
        <CaptionCarousel />
        <View style={styles.buttons}>
          <CustomButtonPrimary label="Mulai" onPressed={() => Nav.to('/sign-in')} />
          <CustomButtonAction label="Yuk, Jelajahi Fitur Mervosa Dolvek" onPressed={c.signInGuestHouse} />
        </View>
      </View>
    </View>
  )
})

/**
 * The picture reaches 30 below its own box, as much as the radius of the panel's upper corners, so
 * that it and not the page colour shows behind the curves.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.dusk },
  picture: { flex: 1, marginBottom: -30 },
  panel: {
    gap: Sizes.size8,
    paddingTop: Sizes.size24,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: colors.background,
  },
  buttons: { gap: Sizes.size4, paddingHorizontal: Sizes.paddingHorizontalPage },
}))
