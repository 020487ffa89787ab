import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { retryShown } from '@/state/shown'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  error: string
  onRetry: () => void
  /** For a card, or beside what is shown all the same. */
  isCompact?: boolean
}

/** Stands where something could not be loaded. */
export function FailedNotice({ error, onRetry, isCompact }: Props) {
  const styles = useStyles()
  const retry = () => {
    onRetry()
    retryShown()
  }
  if (isCompact)
    return (
      <View role="alert" style={styles.line}>
        <AppText color="inverseSurface" style={styles.reason}>
          {error}
        </AppText>
        <CustomButtonAction label="Coba lagi" onPressed={retry} />
      </View>
    )
  return (
    <View role="alert" style={styles.notice}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.maaf} fit="contain" />
      </View>
      <AppText variant="bodyLarge" style={styles.text}>
        {error}
      </AppText>
      <CustomButtonOutlineSmall label="Coba lagi" onPressed={retry} />
    </View>
  )
}

const useStyles = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  reason: { flex: 1 },
  notice: { alignItems: 'center', gap: Sizes.size16, padding: Sizes.size24 },
  picture: { width: Sizes.size120, height: Sizes.size120 },
  text: { textAlign: 'center' },
}))
