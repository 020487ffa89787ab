/*
 * Shows a new level or a reached badge as a full-screen card and turns that card into a picture to
 * share. Both kinds are first made into a Card, so the dialog need not know which one it shows.
 * Sharing takes the picture from the view on screen: isSharing swaps the buttons for a footer and
 * stops the shimmer, then comes the capture, then the picture goes to a new post or to the phone's
 * share sheet.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { ConfigApps } from '@/config/config_apps'
import { capture } from '@/platform/capture'
import { Captured } from '@/platform/captured'
import { PRIZE_FONT } from '@/platform/font'
import { shareFile } from '@/platform/share'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { openDialog } from '@/utils/overlay'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'
import { achieved } from '@/utils/tones'
import { pause } from '@/utils/utility'
import { blended, lookOf } from '../models/level'
import type { PencapaianLevelModel } from '../models/pencapaian_level_model'
import { showShareSheet } from './share_sheet'

/**
 * Everything the dialog needs, whatever was reached.
 */
export type Card = {
  title: string
  /** A file of the asset catalogue, or the address of a picture. */
  image: { asset: string } | { address?: string }
  /** What was reached. */
  level: string
  /**
   * Also goes along as the text when the picture is shared outside the app.
   */
  desc: string
  colours: readonly string[]
  button: Tint
}

/** In pixels, on every phone. */
const WIDTH = 800
/** Until the card is drawn without its buttons. */
const REDRAWN = 100

/** Fills the screen with what somebody has reached, to be shared as a picture. */
function CustomLevelDialog({ card, onClose }: { card: Card; onClose: () => void }) {
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  const view = useRef<View>(null)
  // True from the tap on the share button until the sharing is over or called off; meanwhile the
  // card looks as it will in the picture.
  const [isSharing, setIsSharing] = useState(false)
  const { colours, button, desc } = card

  const share = async () => {
    setIsSharing(true)
    // Leaving the sheet without a choice gives no target: nothing is captured, and the buttons
    // come back below.
    const target = await showShareSheet()
    if (target)
      await runAction({
        permission: target === 'Postingan' ? 'create-feed-post' : undefined,
        // The pause gives React time to draw the card without its buttons. Captured at once, the
        // picture could still show them.
        run: async () => {
          await pause(REDRAWN)
          return capture(view.current as View, 'pencapaian.png', () => WIDTH)
        },
        // For a post the dialog closes before the compose page opens, so it does not stay in the
        // way. Otherwise the dialog remains, and shareFile is not waited for: the buttons may
        // return while the phone's sheet is still open.
        after(picture) {
          if (target !== 'Postingan') return void shareFile('Pencapaian', desc, picture)
          onClose()
          Nav.to('/tweet-compose', picture)
        },
      })
    setIsSharing(false)
  }

  // All within Captured lands in the picture, which is why the close button and the share button
  // are left out while isSharing is set.
  return (
    <Captured
      ref={view}
      style={[styles.card, blended(colours), { paddingTop: top + Sizes.size16, paddingBottom: bottom + Sizes.size40 }]}
    >
      <View style={styles.top}>
        {!isSharing && <IconButton icon="close" color="white" label="Tutup" onTap={onClose} />}
      </View>
      <SectionPencapaian card={card} isStill={isSharing} />
      {isSharing ? (
        <AppText color="white" style={styles.footer}>
          {ConfigApps.shareFooter}
        </AppText>
      ) : (
        <CustomButtonPrimary label="Bagikan" color={button} onPressed={share} />
      )}
    </Captured>
  )
}

type SectionProps = {
  card: Card
  /** No light passes over the badge: a picture would hold it. */
  isStill?: boolean
}

/**
 * The middle of the card, without buttons or background. The kind of image is told by the presence
 * of the asset key, since an address may be undefined and would say nothing.
 */
export function SectionPencapaian({ card: { title, image, level, desc }, isStill }: SectionProps) {
  const styles = useStyles()
  const badge = (
    <View style={styles.picture}>
      {'asset' in image ? (
        <AssetPicture assetPath={image.asset} fit="contain" />
      ) : (
        <CustomImageNetwork imageUrl={image.address} fit="contain" />
      )}
    </View>
  )
  return (
    <View style={styles.content}>
      <AppText role="heading" color="white" style={styles.title}>
        {title}
      </AppText>
      {isStill ? badge : ShimmerLoaderUtils.shimmerPencapaian(badge)}
      <AppText color="white" style={styles.level}>
        {level}
      </AppText>
      <AppText variant="bodyLarge" color="white" style={styles.desc}>
        {desc}
      </AppText>
    </View>
  )
}

/**
 * A tap beside the card does not close it; that is left to the close button and to sharing as a
 * post.
 */
const show = (card: Card) =>
  openDialog<void>((close) => <CustomLevelDialog card={card} onClose={close} />, { place: 'free', isLeftByTap: false })

/**
 * The name of the level picks the badge, the colours and the button through lookOf. The points go
 * into the text unformatted, so 1500 reads '1500 poin'.
 */
export function showLevel(level: string, poin: number) {
  const { badge, card, button } = lookOf(level)
  return show({
    title: 'Level Baru !',
    image: { asset: badge },
    level,
    desc: `Selamat! Anda telah berhasil mencapai level ${level} dengan mengumpulkan total ${poin} poin.`,
    colours: card,
    button,
  })
}

/**
 * A description follows straight after 'berhasil', so it has to read as what somebody did. If it
 * is empty the name steps in twice: 'Penjelajah' becomes the level line, and the text says
 * 'berhasil meraih Penjelajah'.
 */
export const cardOf = ({ gambar, deskripsi, nama }: PencapaianLevelModel): Card => ({
  title: 'Pencapaian Baru',
  image: { address: gambar },
  level: deskripsi || nama,
  desc: `Selamat! Anda telah berhasil ${deskripsi || `meraih ${nama}`} di aplikasi Mervosa Dolvek.`,
  colours: achieved,
  button: 'primary',
})
export const showPencapaian = (pencapaian: PencapaianLevelModel) => show(cardOf(pencapaian))

/**
 * The top row has a fixed height, so it keeps its place when the close button disappears for the
 * picture. The content grows to take the free space, which holds the button or the footer at the
 * bottom.
 */
const useStyles = themed(() => ({
  card: { flex: 1, paddingHorizontal: Sizes.size24 },
  top: { height: 44, alignItems: 'flex-end' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: Sizes.size16 },
  title: { marginBottom: Sizes.size24, fontFamily: PRIZE_FONT, fontSize: Sizes.size30, textAlign: 'center' },
  picture: { width: Sizes.size200, height: Sizes.size210 },
  level: { fontFamily: PRIZE_FONT, fontSize: Sizes.size24, textAlign: 'center' },
  desc: { textAlign: 'center' },
  footer: { minHeight: Sizes.size50, fontWeight: '600', textAlign: 'center' },
}))
