/*
 * Gives each level a tab with its badge and the member's progress through its band of points.
 * LevelPanel waits for two separate loads, the bands of all levels and the member's own points,
 * and picks the band whose name matches the tab. Band then draws the bar and either the points
 * still lacking or a button to share. The names in the levels list must match those in the loaded
 * bands exactly, or a tab has no data to show.
 */
import { StyleSheet, View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'
import { tones } from '@/utils/tones'
import { showLevel } from '../components/custom_level_dialog'
import { CustomProgressBar } from '../components/custom_progress_bar'
import { getLastMomentOfCurrentYear, LevelActivityController } from '../controllers/level_activity_controller'
import { type LevelName, levels, lookOf } from '../models/level'
import type { PointReffModel } from '../models/point_reff_model'

/** Each level, and how far the member is from it. */
export default function DetailLevelProgressPage() {
  return (
    <Page title="Level">
      <TabPages tabs={levels.map((level) => ({ label: level, page: () => <LevelPanel level={level} /> }))} />
    </Page>
  )
}

/**
 * The picture and the name need no loading and show at once; only the part below depends on the
 * two loads. They are nested because Band needs both results. If several bands carry the same name
 * the last one counts, and if none does Band receives undefined.
 */
function LevelPanel({ level }: { level: LevelName }) {
  const styles = useStyles()
  const { progresLevel, pointReff } = useController(LevelActivityController)
  return (
    <PageBody>
      <View style={styles.picture}>
        <View style={styles.ground}>
          <AssetPicture assetPath={DirectoryAsset.bgLevel} alignment="top" />
        </View>
        {ShimmerLoaderUtils.shimmerPencapaian(
          <View style={styles.badge}>
            <AssetPicture assetPath={lookOf(level).badge} fit="contain" />
          </View>,
        )}
        <AppText role="heading" color="white" style={styles.name}>
          {level}
        </AppText>
      </View>
      <RemoteView isPart data={pointReff}>
        {(bands) => (
          <RemoteView isPart data={progresLevel}>
            {({ poin }) => (
              <Band level={level} band={bands.findLast(({ tingkat_level }) => tingkat_level === level)} poin={poin} />
            )}
          </RemoteView>
        )}
      </RemoteView>
    </PageBody>
  )
}

/**
 * For a band from 100 to 300 and 250 points the bar stands at (250 - 100) / 200, or three
 * quarters, and the text asks for 50 more. With 40 points the bar stays at its start, yet the text
 * counts the full 260 up to the upper bound.
 */
function Band({ level, band, poin }: { level: LevelName; band?: PointReffModel; poin: number }) {
  const styles = useStyles()
  const { isDark } = useTheme()
  // The bands have loaded but none belongs to this level, so there are no bounds to draw a scale
  // from.
  if (!band) return <AppText style={styles.centred}>Tidak ada data</AppText>
  const { poin_min, poin_max } = band
  // A level counts as reached at the upper bound of its band, not on entering it: 299 of 300 still
  // lacks 1 point, and 300 brings the button. The text and the button both hang on this one value,
  // so they cannot disagree.
  const isReached = poin >= poin_max
  // The darkest of the metals would be lost on a dark page.
  const { ownBar, ring } = lookOf(level)
  return (
    <View style={styles.band}>
      <View style={styles.scale}>
        <AppText>{poin_min}</AppText>
        <View style={styles.bar}>
          <CustomProgressBar
            value={poin}
            min={poin_min}
            max={poin_max}
            color={isDark ? ring : ownBar}
            restColor={tones.claimed}
            label={`${poin} dari ${poin_max} poin`}
          />
        </View>
        <AppText>{poin_max}</AppText>
      </View>
      <AppText variant="bodyLarge" style={styles.centred}>
        {isReached
          ? `Anda telah mencapai ${level}`
          : `Dapatkan ${poin_max - poin} poin lagi paling lambat ${getLastMomentOfCurrentYear()} untuk mencapai level ${level}`}
      </AppText>
      {isReached && <CustomButtonPrimary label="Bagikan" onPressed={() => showLevel(level, poin)} />}
    </View>
  )
}

/**
 * The negative margins undo the page's padding, so that the background reaches the edges. The bar
 * takes the width left between the two bounds, however many digits these have.
 */
const useStyles = themed(() => ({
  picture: {
    height: Sizes.size260,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizes.size16,
    marginTop: -Sizes.paddingHorizontalPage,
    marginHorizontal: -Sizes.paddingHorizontalPage,
  },
  ground: { ...StyleSheet.absoluteFill },
  badge: { width: Sizes.size120, height: Sizes.size120 },
  name: { fontSize: FontSize.size20, fontWeight: '600' },
  band: { gap: Sizes.size16 },
  scale: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
  bar: { flex: 1 },
  centred: { textAlign: 'center' },
}))
