/*
 * Draws the cards for quizzes and for levels already played. Both exported components only
 * translate their model into the props of GameCard, which does the layout: lying, with the picture
 * beside the words, or upright, with the picture above them. What a tap does is decided by the
 * translating component, either starting a level or opening the quiz's levels.
 */
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { playLevel } from '../controllers/game_play_controller'
import type { KategoriGameModel, RiwayatGameModel } from '../models/game_model'

/** A level that was played. A tap plays it again. */
export function RiwayatItemComponent({ riwayat, isUpright }: { riwayat: RiwayatGameModel; isUpright?: boolean }) {
  // The level appears twice: levelsoal.id tells playLevel which one to start, while level is the
  // number people see, as in 'Vantrel • Level 4'.
  const { header_game, level, total_point, levelsoal } = riwayat
  return (
    <GameCard
      title={header_game?.title}
      image={header_game?.image}
      text={`Vantrel • Level ${level}`}
      points={total_point}
      isUpright={isUpright}
      onTap={() => playLevel(levelsoal.id, level)}
    />
  )
}

/** A quiz, which opens with its levels. */
export const KategoriItemComponent = ({
  kategori,
  isUpright,
}: {
  /**
   * Its id is what the level page is opened with; total_point is shown as it comes.
   */
  kategori: KategoriGameModel
  isUpright?: boolean
}) => (
  <GameCard
    isUpright={isUpright}
    title={kategori.title}
    image={kategori.image}
    text="Vantrel"
    points={kategori.total_point}
    onTap={() => Nav.to('/menu-level-page', kategori.id)}
  />
)

type Props = {
  /**
   * May be absent, as a played level does not always bring its header_game; the card then keeps
   * its text and points.
   */
  title?: string
  image?: string
  text: string
  /**
   * Text and not a number, so it is shown without any formatting.
   */
  points: string
  onTap: () => unknown
  /** The picture stands above the words, for cards side by side. */
  isUpright?: boolean
}

/**
 * Upright styles come after the basic ones and override them: the picture's width goes from size92
 * to the full card, while its height stays. Only a lying card lets the words take the remaining
 * width. The points are one accessible element, so '120' beside its icon is read out as '120
 * poin'.
 */
function GameCard({ title, image, text, points, onTap, isUpright }: Props) {
  const styles = useStyles()
  return (
    <CardRow onTap={onTap} style={isUpright && styles.upright}>
      <View style={[styles.picture, isUpright && styles.wide]}>
        <CustomImageNetwork imageUrl={image} />
      </View>
      <View style={!isUpright && styles.lines}>
        <AppText variant="headlineMedium" numberOfLines={2}>
          {title}
        </AppText>
        <AppText color="surface">{text}</AppText>
        <View accessible aria-label={`${points} poin`} style={styles.points}>
          <View style={styles.icon}>
            <AssetPicture assetPath={DirectoryAsset.point} fit="contain" />
          </View>
          <AppText color="white" style={styles.bold}>
            {points}
          </AppText>
        </View>
      </View>
    </CardRow>
  )
}

const useStyles = themed((colors) => ({
  upright: { flexDirection: 'column', alignItems: 'stretch' },
  wide: { width: '100%' },
  picture: { width: Sizes.size92, height: Sizes.size92, overflow: 'hidden', borderRadius: Sizes.radiusMedium },
  lines: { flex: 1 },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    marginTop: Sizes.size4,
    gap: Sizes.size4,
    paddingVertical: Sizes.size2,
    paddingHorizontal: Sizes.size10,
    borderRadius: Sizes.size20,
    backgroundColor: colors.primary,
  },
  icon: { width: Sizes.size18, height: Sizes.size18 },
  bold: { fontWeight: '700' },
}))
