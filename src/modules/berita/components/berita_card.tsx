/*
 * Draws one article as a tappable row: the picture on the left, and on the right its age, its
 * title and whatever the caller adds. The card does not navigate by itself; onTap decides what
 * opens.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { BeritaModel } from '../models/berita_model'

type Props = {
  /**
   * Only three fields are asked for, so a caller with another model can pass a small object made
   * from it.
   */
  berita: Pick<BeritaModel, 'title' | 'thumbnail' | 'tanggal_utc'>
  onTap: () => void
  /** Stands under the title, such as how far the article is. */
  children?: ReactNode
}

export function BeritaCard({ berita: { title, thumbnail, tanggal_utc }, onTap, children }: Props) {
  const styles = useStyles()
  // The hook gets the formatting function along with the time, rather than a finished text.
  const ago = useAgo(DateTimeUtils.getChatTimeText, tanggal_utc)
  return (
    <CustomOnTap onTap={onTap} style={styles.card}>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={thumbnail} />
      </View>
      <View style={styles.texts}>
        <AppText color="inverseSurface" numberOfLines={1}>
          {ago}
        </AppText>
        <AppText variant="headlineMedium" numberOfLines={2}>
          {title}
        </AppText>
        {children}
      </View>
    </CustomOnTap>
  )
}

/**
 * The fixed size keeps the rows aligned whatever shape the picture has, and overflow hidden cuts
 * it to the rounded corners.
 */
const useStyles = themed((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size16, width: '100%' },
  picture: {
    width: Sizes.size110,
    height: Sizes.size76,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  texts: { flex: 1, gap: Sizes.size4 },
}))
