import type { ComponentProps, ReactNode } from 'react'
import { type TextStyle, View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { QrCode } from '@/components/media/qr_code'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { Kta } from '@/models/kta'
import { useBrightScreen } from '@/platform/brightness'
import { CARD_FONT } from '@/platform/font'
import { useScreenSize } from '@/platform/screen'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const backgrounds: Record<string, string> = {
  'pembina mabigus': DirectoryAsset.ktaSuper,
  'anggota muda': DirectoryAsset.kta,
}

/** The membership card. Of somebody else's there is no more to see than that there is one. */
export function KtaCard({ kta, isMe }: { kta: Kta; isMe: boolean }) {
  const styles = useStyles()
  const width = useScreenSize().width - 2 * Sizes.paddingHorizontalPage
  const { id, nama, nta, golongan, pangkalan, foto, jenis_kta } = kta
  const Line = isMe ? Printed : Blurred
  return (
    <View style={[styles.card, { height: width * 0.55 }]}>
      <AssetPicture assetPath={backgrounds[jenis_kta] ?? DirectoryAsset.ktaDewasa} />
      <View style={[styles.holder, { top: width * 0.2 }]}>
        <CustomImageNetwork
          imageUrl={(isMe && foto) || ''}
          imageType="User"
          width={width * 0.14}
          height={width * 0.19}
          alignment="top"
        />
        <View style={styles.lines}>
          <Line style={styles.line}>{nta}</Line>
          <Line variant="headlineMedium" numberOfLines={2} style={styles.line}>
            {nama}
          </Line>
          <Line numberOfLines={1} style={styles.line}>
            {golongan?.toUpperCase()}
          </Line>
          <Line numberOfLines={2} style={styles.line}>
            {pangkalan}
          </Line>
        </View>
        {isMe && (
          <CustomOnTap aria-label="Perbesar kode QR" onTap={() => showCode(kta)} style={styles.code}>
            <QrCode text={`${id}`} size={width * 0.22} />
          </CustomOnTap>
        )}
      </View>
    </View>
  )
}

const showCode = ({ id, nama }: Kta) => showCustomBottomSheetTitle(() => <LargeCode text={`${id}`} />, nama)

/** Large, bright, and on white in the dark theme, too: old cameras read it from a distance. */
function LargeCode({ text }: { text: string }) {
  useBrightScreen()
  return (
    <View style={{ alignItems: 'center' }}>
      <QrCode text={text} size={Sizes.size300} />
    </View>
  )
}

/** As on the card in the hand: larger letters would not all fit on it. */
const Printed = (props: ComponentProps<typeof AppText>) => <AppText {...props} allowFontScaling={false} />

/** Letters of the same width, too soft to be read: the real ones are nowhere on the page. */
function Blurred({ children, style }: { children?: ReactNode; style?: TextStyle }) {
  const styles = useStyles()
  return (
    <AppText aria-hidden numberOfLines={1} style={[style, styles.blurred]}>
      {`${children ?? ''}`.replace(/\S/g, 'm')}
    </AppText>
  )
}

const useStyles = themed((colors) => ({
  card: { overflow: 'hidden', borderRadius: Sizes.size16, boxShadow: `0 4px 12px ${colors.black}33` },
  holder: {
    position: 'absolute',
    left: Sizes.size16,
    right: Sizes.size16,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 10,
  },
  lines: { flex: 1, gap: Sizes.size2 },
  // The card is light in both themes.
  line: { color: colors.ink, fontFamily: CARD_FONT, lineHeight: Sizes.size18 },
  blurred: { color: `${colors.ink}00`, textShadowColor: `${colors.ink}CC`, textShadowRadius: 10 },
  code: { borderRadius: 6, overflow: 'hidden' },
}))
