/*
 * Shows a captured card on a full page with a button that leads back. The picture arrives as the
 * page's argument and nothing is loaded or changed here.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import type { PickedFile } from '@/platform/files'
import { Nav } from '@/utils/navigation'
import { themed } from '@/utils/theme'
import { achieved } from '@/utils/tones'
import { blended } from '../models/level'

/** A card as it was turned into a picture. */
export default function DetailImagePage({ arg: picture }: { arg: PickedFile }) {
  const styles = useStyles()
  // The ground fills the page and the picture is fitted whole inside it, so the gradient shows
  // wherever their proportions differ.
  return (
    <Page action={<CustomButtonAction label="Tutup" onPressed={Nav.back} />}>
      <View style={[styles.ground, blended(achieved)]}>
        <CustomImageNetwork imageUrl={picture.uri} fit="contain" />
      </View>
    </Page>
  )
}

const useStyles = themed(() => ({ ground: { flex: 1 } }))
