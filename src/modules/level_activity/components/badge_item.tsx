/*
 * Draws one badge with its picture, name, date and progress. Whether it is reached decides the
 * rest: a reached badge shimmers and opens the dialog for sharing, a locked one is dimmed, cannot
 * be tapped and shows how far somebody has come.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { PencapaianLevelModel } from '../models/pencapaian_level_model'
import { showPencapaian } from './custom_level_dialog'

/** A badge: in grey with what is missing, until it is reached and can be shared. */
export const BadgeItem = observer(function BadgeItem({ pencapaian }: { pencapaian: PencapaianLevelModel }) {
  const styles = useStyles()
  const { nama, gambar, is_tercapai, tanggal_tercapai, jumlah_tercapai, treshold } = pencapaian
  // Only the number 1 counts as reached; 0, or no value at all, leaves the badge locked.
  const isLocked = is_tercapai !== 1
  const picture = <CustomImageNetwork imageUrl={gambar} width={Sizes.size76} height={Sizes.size76} fit="contain" />
  // The date depends on its own value and not on the lock. Progress is for locked badges: with 3
  // reached and a treshold of 10 it reads '3 dari 10'.
  return (
    <CustomOnTap onTap={isLocked ? undefined : () => showPencapaian(pencapaian)} style={styles.badge}>
      {isLocked ? <View style={styles.locked}>{picture}</View> : ShimmerLoaderUtils.shimmerPencapaian(picture)}
      <AppText style={styles.name}>{nama}</AppText>
      {tanggal_tercapai && (
        <AppText variant="labelSmall" color="surface" style={styles.centred}>
          {DateHelper.dateBirth(tanggal_tercapai)}
        </AppText>
      )}
      {isLocked && (
        <AppText style={styles.centred}>
          <AppText style={styles.bold}>{jumlah_tercapai}</AppText> dari {treshold}
        </AppText>
      )}
    </CustomOnTap>
  )
})

/**
 * The grey style wraps the picture alone, so the name and the progress keep their full colour.
 */
const useStyles = themed(() => ({
  badge: { alignItems: 'center', gap: Sizes.size4 },
  locked: { filter: 'grayscale(1)', opacity: 0.7 },
  name: { marginTop: Sizes.size4, fontWeight: '600', textAlign: 'center' },
  centred: { textAlign: 'center' },
  bold: { fontWeight: '700' },
}))
