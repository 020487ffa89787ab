/*
 * Draws the header of the level dashboard from one loaded progress record. RemoteView holds a
 * skeleton in place until the record is there and then hands it to Level, which passes the same
 * record on to hintOf for the line under the bar and to openLevel for taps. Both of these work
 * from the points and the upper bound, so the hint and the answer to a tap must be kept in step.
 * The level's name picks the colours and the badge, and also decides whether a hint is written at
 * all.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { ButtonFrame } from '@/components/buttons/button_frame'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Block, Skeleton } from '@/components/loading/skeleton'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { tones } from '@/utils/tones'
import { getLastMomentOfCurrentYear, LevelActivityController } from '../controllers/level_activity_controller'
import { blended, isLevel, lookOf } from '../models/level'
import type { ProgresLevelModel } from '../models/progres_level_model'
import { showLevel } from './custom_level_dialog'
import { CustomProgressBar } from './custom_progress_bar'

/** The member's level and what is left to its upper bound. */
export const HeaderDashBoardLevel = observer(function HeaderDashBoardLevel() {
  const { progresLevel } = useController(LevelActivityController)
  return (
    <RemoteView
      isPart
      data={progresLevel}
      skeleton={
        <Skeleton count={1}>
          <Block style={{ height: Sizes.size220 }} />
        </Skeleton>
      }
    >
      {(progres) => <Level progres={progres} />}
    </RemoteView>
  )
})

/**
 * Lays out the loaded record: a title row with the level's name on a chip, then a panel with
 * badge, reset date, bar and hint. Without a name the chip is left out, while the rest still
 * appears in the look of the first level.
 */
function Level({ progres }: { progres: ProgresLevelModel }) {
  const styles = useStyles()
  // The 0 stands in for a missing upper bound only here, for the bar and its label. With a lower
  // bound of 0 the bar then finds no span between the two and stays empty, where undefined would
  // not fit its number props. hintOf and openLevel take the whole record instead, so they can
  // still tell a missing bound from a real one.
  const { poin, min_poin, max_poin = 0, tingkat_level } = progres
  const { badge, chip, header, button, bar } = lookOf(tingkat_level)
  // Shared by the title row and the two tappable parts of the panel. The Level button does not use
  // it: that one leads to the page with all levels.
  const open = () => openLevel(progres)
  // One way in is enough for those who go from one button to the next.
  const alsoOpen = { onTap: open, role: undefined, tabIndex: -1 as const }
  return (
    <View style={[styles.header, blended(header)]}>
      <CustomOnTap aria-label={`Progres Level ${tingkat_level}`} onTap={open} style={styles.row}>
        <AppText role="heading" variant="headlineLarge" color="white" style={styles.grow}>
          Progres Level
        </AppText>
        {tingkat_level !== '' && (
          <View style={[styles.label, blended(chip, 90)]}>
            <AppText color="ink" style={styles.bold}>
              {tingkat_level}
            </AppText>
          </View>
        )}
      </CustomOnTap>
      <View style={styles.panel}>
        <View style={styles.row}>
          <CustomOnTap {...alsoOpen} style={[styles.row, styles.grow]}>
            {ShimmerLoaderUtils.shimmerPencapaian(
              <View style={styles.badge}>
                <AssetPicture assetPath={badge} fit="contain" />
              </View>,
            )}
            <View style={styles.grow}>
              <AppText color="white" style={styles.bold}>
                {tingkat_level}
              </AppText>
              <AppText color="white">Level akan direset pada {getLastMomentOfCurrentYear()}</AppText>
            </View>
          </CustomOnTap>
          <ButtonFrame
            isSmall
            label="Level"
            fill={button}
            line="white"
            color="white"
            onPressed={() => Nav.to('/detail-level-progress-page')}
          />
        </View>
        <CustomOnTap {...alsoOpen} style={styles.progress}>
          <CustomProgressBar
            value={poin}
            min={min_poin}
            max={max_poin}
            color={bar}
            restColor={tones.pureWhite}
            label={`${poin} dari ${max_poin} poin`}
          />
          <AppText color="white">{hintOf(progres)}</AppText>
        </CustomOnTap>
      </View>
    </View>
  )
}

/**
 * The line under the bar. With 420 points and an upper bound of 500 for Scout Hero it reads "80
 * poin lagi menuju Scout Hero".
 */
function hintOf({ poin, max_poin, tingkat_level }: ProgresLevelModel) {
  // Without a bound there is nothing to subtract from, and an empty or unknown name gives no goal
  // to write, so the line stays empty.
  if (max_poin === undefined || !isLevel(tingkat_level)) return ''
  // Scout Legend is the last level, so once its bound is met the member is told to keep it up
  // instead of being sent towards it.
  if (tingkat_level === 'Scout Legend' && poin >= max_poin)
    return 'Pertahankan pencapaian Scout Legend Anda dan terus kumpulkan poin'
  // Points can run past the bound: 520 of 500 would give -20, which is held at 0.
  return `${Math.max(0, max_poin - poin)} poin lagi menuju ${tingkat_level}`
}

/**
 * Answers a tap by what the member has so far: the dialog of the level once the bound is met,
 * otherwise the points still lacking.
 */
function openLevel({ poin, max_poin, tingkat_level }: ProgresLevelModel) {
  // With no upper bound neither answer can be worked out, so the tap does nothing.
  if (max_poin === undefined) return
  // Meeting the bound exactly counts as reached. This return also keeps the difference below above
  // zero: 499 of 500 says 1 point, 500 of 500 never gets there.
  if (poin >= max_poin) return showLevel(tingkat_level, poin)
  return DialogUtils.showInfoDialog({
    message: `${max_poin - poin} poin lagi untuk mencapai ${tingkat_level}, terus tambah poinmu!`,
    image: DirectoryAsset.close,
    isPrimary: true,
  })
}

/**
 * The panel's tint comes from adding two hex digits of opacity to the colour, which works only
 * while pureWhite is a six-digit hex string.
 */
const useStyles = themed((colors) => ({
  header: { gap: Sizes.size12, padding: Sizes.size16, borderRadius: Sizes.radiusLarge },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  grow: { flex: 1 },
  bold: { fontWeight: '600' },
  label: { paddingVertical: Sizes.size4, paddingHorizontal: Sizes.size12, borderRadius: Sizes.size20 },
  panel: {
    gap: Sizes.size8,
    padding: Sizes.size12,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: `${colors.pureWhite}29`,
  },
  badge: { width: Sizes.size40, height: Sizes.size40 },
  progress: { gap: Sizes.size4 },
}))
