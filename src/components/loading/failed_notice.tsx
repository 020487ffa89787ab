import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { OFFLINE } from '@/services/repository/request'
import { retryShown } from '@/state/shown'
import { useAnnounced } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { useUnready } from './unready'

type Props = {
  error: string
  onRetry: () => void
  /** For a card, or beside what is shown all the same. */
  isCompact?: boolean
  /** Stands among what reaches from edge to edge, and keeps the margins of the page itself. */
  isWide?: boolean
}

/** Stands where something could not be loaded. */
export function FailedNotice({ error, onRetry, isCompact, isWide }: Props) {
  const styles = useStyles()
  useUnready(!isCompact)
  useAnnounced(error, true)
  const retry = () => {
    onRetry()
    retryShown()
  }
  // Any other picture would have to be fetched first.
  const drawn = <Icon name="offline" size={Sizes.size92} color="surface" />
  if (isCompact)
    return (
      <CardRow role="alert" style={isWide && styles.wide}>
        <AppText color="inverseSurface" style={styles.reason}>
          {error}
        </AppText>
        <CustomButtonAction label="Coba lagi" onPressed={retry} />
      </CardRow>
    )
  return (
    <View role="alert" style={styles.notice}>
      <View style={styles.picture}>
        {error === OFFLINE ? drawn : <AssetPicture assetPath={DirectoryAsset.maaf} fit="contain" fallback={drawn} />}
      </View>
      <AppText variant="bodyLarge" style={styles.text}>
        {error}
      </AppText>
      <CustomButtonOutlineSmall label="Coba lagi" onPressed={retry} />
    </View>
  )
}

const useStyles = themed(() => ({
  wide: { marginHorizontal: Sizes.paddingHorizontalPage },
  reason: { flex: 1 },
  notice: { alignItems: 'center', gap: Sizes.size16, padding: Sizes.size24 },
  picture: { width: Sizes.size120, height: Sizes.size120, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
}))
