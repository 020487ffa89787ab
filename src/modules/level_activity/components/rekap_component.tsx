/*
 * Draws the lines of a daily summary: one for each activity with its count and points, and one for
 * the total. Both use the same row style and Points, so the figures line up at the right.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { CapaianHarianModel } from '../models/capaian_harian_model'
import { Points } from './points'

/** What one activity has earned today. */
export function RekapComponent({ capaian }: { capaian: CapaianHarianModel }) {
  const styles = useStyles()
  const { icon, nama, jumlah, poin } = capaian
  // A missing or empty icon gives way to a plain disc of the same size, which keeps the names in
  // one column.
  return (
    <View style={styles.row}>
      {icon ? <CustomPhotoProfileUrl photoUrl={icon} size={Sizes.size40} /> : <View style={styles.disc} />}
      <View style={styles.lines}>
        <AppText style={styles.bold}>{nama}</AppText>
        <AppText color="inverseSurface">Jumlah aktivitas : {jumlah}</AppText>
      </View>
      <Points poin={poin} />
    </View>
  )
}

/**
 * Shows the total it is given and adds nothing up, so it need not match the lines drawn beside it.
 */
export function TotalPoin({ total }: { total: number }) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <AppText style={styles.lines}>Total Poin</AppText>
      <Points poin={total} />
    </View>
  )
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  disc: { width: Sizes.size40, height: Sizes.size40, borderRadius: Sizes.size20, backgroundColor: colors.earned },
  lines: { flex: 1 },
  bold: { fontWeight: '600' },
}))
