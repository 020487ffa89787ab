/*
 * Draws a tappable row with the number of achievements and the picture of the first one, leading
 * to the full dashboard. The list from the controller is handed to useLoaded, and its value and
 * error are then read during render. The row is drawn in each of these states, so the way to the
 * dashboard is there even without a list.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { useLoaded } from '@/components/loading/use_loaded'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { LevelProfilController } from '../controllers/level_profil_controller'

/** Leads to what the signed-in user has achieved. */
export const ActivityDashboard = observer(function ActivityDashboard() {
  const styles = useStyles()
  const { listPencapaian } = useController(LevelProfilController)
  useLoaded(listPencapaian)
  const { value: achieved, error } = listPencapaian
  // A list of three shows 3. Without a list an error shows 0, and the dots stand while there is
  // neither. A list that is present wins over an error.
  const count = achieved?.length ?? (error ? 0 : '…')
  return (
    <CustomOnTap onTap={() => Nav.to('/level-avticity-dashboard-page')} style={styles.row}>
      <View style={styles.text}>
        <AppText variant="headlineMedium">Dasbor Aktivitas</AppText>
        <AppText color="inverseSurface">{count} Aktivitas dicapai dalam 30 hari terakhir</AppText>
      </View>
      {achieved?.[0] &&
        ShimmerLoaderUtils.shimmerPencapaian(
          <CustomImageNetwork imageUrl={achieved[0].gambar} width={Sizes.size40} height={Sizes.size40} />,
        )}
      <Icon name="next" size={Sizes.size20} color="primary" />
    </CustomOnTap>
  )
})

/**
 * The two digits added to the primary colour are its opacity in hexadecimal, 26 of 255 or about a
 * tenth. This needs a primary colour written as # and six digits.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: Sizes.size64,
    padding: Sizes.size12,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: `${colors.primary}1A`,
  },
  text: { flex: 1, gap: Sizes.size2 },
}))
