/*
 * Draws one video as a card that can be tapped: its thumbnail under a dark veil with a play icon,
 * then title and date. It keeps no state and leaves to the caller what a tap does.
 */
import { View } from 'react-native'
import type { LibraryModel } from '@/bookshelf/models/library_model'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export function ElearningCard({ video, onTap }: { video: LibraryModel; onTap: () => void }) {
  const styles = useStyles()
  const { title, thumbnail, created_at } = video
  return (
    <CustomOnTap onTap={onTap} style={styles.card}>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={thumbnail} />
        <View style={styles.veil}>
          <Icon name="play" size={Sizes.size48} color="pureWhite" />
        </View>
      </View>
      <AppText variant="headlineLarge">{title}</AppText>
      <AppText color="inverseSurface">{created_at}</AppText>
    </CustomOnTap>
  )
}

/**
 * The picture sets the height, and the veil lies over it absolutely at full size, centring the
 * icon. The two digits added to black act as its alpha, 0x59 of 0xFF or about 35%, which needs a
 * colour written with six hex digits.
 */
const useStyles = themed((colors) => ({
  card: { width: '100%', gap: Sizes.size8 },
  picture: {
    height: Sizes.size200,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  veil: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${colors.black}59`,
  },
}))
