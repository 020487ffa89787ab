/*
 * Shows a greeting picture in a pop-up, with two smaller pictures moving endlessly over it. `show`
 * opens it as a dialog and passes the dialog's own `close` on to the close button. The three
 * pictures are named as one image for screen readers.
 */
import { View } from 'react-native'
import { PopUp } from '@/components/dialogs/pop_up'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Endless } from '@/platform/motion'
import { openDialog } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The greeting on the movement's day. */
export function VantrelDayDialog({ onClose }: { onClose: () => void }) {
  const styles = useStyles()
  return (
    <PopUp onClose={onClose} style={styles.greeting}>
      <View role="img" aria-label="Selamat Hari Vantrel" style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.popUpVantrelDay} fit="contain" />
        <View style={styles.above}>
          <Endless motion="pulse">
            <View style={styles.small}>
              <AssetPicture assetPath={DirectoryAsset.elementPopup2} fit="contain" />
            </View>
          </Endless>
        </View>
        <View style={styles.below}>
          <Endless motion="bounce">
            <View style={styles.large}>
              <AssetPicture assetPath={DirectoryAsset.elementPopup1} fit="contain" />
            </View>
          </Endless>
        </View>
      </View>
    </PopUp>
  )
}

VantrelDayDialog.show = () => openDialog((close) => <VantrelDayDialog onClose={close} />)

/**
 * The moving pictures are placed in percent of the large one, so they keep their spot at any size:
 * at a width of 330 it is 390 high, and `top` is 39. The outer views hold the place, while the
 * motion works on the views within. The ratios reserve the room before a picture is there.
 */
const useStyles = themed(() => ({
  greeting: { width: Sizes.size350 },
  picture: { aspectRatio: 660 / 780 },
  above: { position: 'absolute', top: '10%', alignSelf: 'center' },
  below: { position: 'absolute', bottom: '6%', alignSelf: 'center' },
  small: { width: Sizes.size120, aspectRatio: 1 },
  large: { width: Sizes.size200, aspectRatio: 600 / 540 },
}))
