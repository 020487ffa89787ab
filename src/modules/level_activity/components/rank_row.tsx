/*
 * Draws one line of a ranking: position, portrait, name with the caller's content under it, and an
 * optional piece at the end. The height is fixed and rowHeight repeats it with the gap added, so
 * the two must change together.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'

type Props = {
  row: PeringkatMingguanModel
  /** The member's own place. */
  isOwn?: boolean
  /**
   * Colours the border; left out, the theme's own tint stays. It has no effect on the member's own
   * row.
   */
  lineColor?: string
  /** Stands under the name. */
  children: ReactNode
  end?: ReactNode
}

export function RankRow({ row, isOwn, lineColor, children, end }: Props) {
  const styles = useStyles()
  // An empty name is shown as a dash, which keeps the line above the children from being blank.
  const { posisi, profile_picture, nama } = row
  // Later styles win, so the order matters: the own style comes last and replaces both the given
  // line colour and the plain background.
  return (
    <View style={[styles.row, lineColor !== undefined && { borderColor: lineColor }, isOwn && styles.own]}>
      <View style={[styles.badge, isOwn && styles.ownBadge]}>
        <AppText style={styles.bold}>#{posisi}</AppText>
      </View>
      <CustomPhotoProfileUrl photoUrl={profile_picture} size={Sizes.size48} />
      <View style={styles.lines}>
        <AppText numberOfLines={1} style={styles.bold}>
          {nama || '-'}
        </AppText>
        {children}
      </View>
      {end}
    </View>
  )
}

/** A row and the gap to the next: all are as high, so that one can be found without drawing those above. */
export const rowHeight = () => Sizes.size72 + Sizes.size16

/**
 * The middle part takes the space that is left, which pushes the end piece to the edge and cuts a
 * long name to one line.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    height: Sizes.size72,
    paddingHorizontal: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
  own: { borderColor: colors.primary, backgroundColor: colors.onPrimary },
  badge: {
    minWidth: Sizes.size36,
    alignItems: 'center',
    paddingVertical: Sizes.size6,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.surfaceTint,
  },
  ownBadge: { backgroundColor: colors.background },
  lines: { flex: 1, gap: Sizes.size2 },
  bold: { fontWeight: '600' },
}))
