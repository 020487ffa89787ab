/*
 * Lays out a centred picture with a title and a line of explanation below it, all taken from the
 * props.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  /** A file of the asset catalogue. */
  image: string
  title: string
  text: string
}

/** Opens a page that asks for one thing: what it is about, and why. */
export function PictureHeading({ image, title, text }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.heading}>
      <View style={styles.picture}>
        <AssetPicture assetPath={image} fit="contain" />
      </View>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText variant="bodyLarge" color="inverseSurface" style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

/**
 * The picture's box has a fixed height and the image is fitted inside it whole, so the title
 * starts at the same distance whatever the image's proportions.
 */
const useStyles = themed(() => ({
  heading: { alignItems: 'center', gap: Sizes.size8, paddingBottom: Sizes.size16 },
  picture: { width: '100%', height: Sizes.size200, marginBottom: Sizes.size16 },
  title: { fontSize: Sizes.size22, fontWeight: '700', textAlign: 'center' },
  text: { lineHeight: Sizes.size22, textAlign: 'center' },
}))
