import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { OFFLINE } from '@/services/repository/request'
import { retryShown } from '@/state/shown'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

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
  const retry = () => {
    onRetry()
    retryShown()
  }
  if (isCompact)
    return (
      <View role="alert" style={[styles.line, isWide && styles.wide]}>
        <AppText color="inverseSurface" style={styles.reason}>
          {error}
        </AppText>
        <CustomButtonAction label="Coba lagi" onPressed={retry} />
      </View>
    )
  return (
    <View role="alert" style={styles.notice}>
      <View style={styles.picture}>
        {error === OFFLINE ? (
          // Any other picture would have to be fetched first.
          <Icon name="offline" size={Sizes.size92} color="surface" />
        ) : (
          <AssetPicture assetPath={DirectoryAsset.maaf} fit="contain" />
        )}
      </View>
      <AppText variant="bodyLarge" style={styles.text}>
        {error}
      </AppText>
      <CustomButtonOutlineSmall label="Coba lagi" onPressed={retry} />
    </View>
  )
}

const useStyles = themed((colors) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  wide: { marginHorizontal: Sizes.paddingHorizontalPage },
  reason: { flex: 1 },
  notice: { alignItems: 'center', gap: Sizes.size16, padding: Sizes.size24 },
  picture: { width: Sizes.size120, height: Sizes.size120, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
}))
