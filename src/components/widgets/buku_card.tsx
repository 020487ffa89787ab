/*
 * Draws a cover with a centred title of at most two lines below it, all as one tappable card. The
 * tap goes through CustomOnPress, which runs onTap directly without an accessName and otherwise
 * leaves it to the permission check.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomImageNetwork } from './custom_image_network'
import { CustomOnPress } from './custom_onpress'

type Props = {
  book: { thumbnail?: string; title?: string }
  onTap: () => void
  /** The key that opening it needs. */
  accessName?: PermissionKey
}

/** A book, a guide or a bulletin of the reading library. */
export function BukuCard({ book: { thumbnail = '', title = '' }, onTap, accessName }: Props) {
  const styles = useStyles()
  return (
    <CustomOnPress accessName={accessName} onTap={onTap} style={styles.card}>
      <View style={styles.cover}>
        <CustomImageNetwork imageUrl={thumbnail} />
      </View>
      <AppText variant="bodyLarge" numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
    </CustomOnPress>
  )
}

/**
 * The fixed cover height keeps the titles of neighbouring cards level, and the hidden overflow
 * cuts the picture to the rounded corners.
 */
const useStyles = themed((colors) => ({
  card: { flex: 1, gap: Sizes.size8 },
  cover: {
    height: Sizes.size220,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  title: { textAlign: 'center' },
}))
