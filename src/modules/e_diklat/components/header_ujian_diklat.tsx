/*
 * Draws a tile with a title above its value and a large icon in the corner behind them. The tile
 * is accessible as a whole and hides the icon from screen readers, so title and value are read
 * together.
 */
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { title: string; value: string; icon: IconName }

/** One number about an exam. */
export function HeaderUjianDiklat({ title, value, icon }: Props) {
  const styles = useStyles()
  return (
    <View accessible style={styles.tile}>
      <View aria-hidden style={styles.icon}>
        <Icon name={icon} size={Sizes.size80} color="surfaceTint" />
      </View>
      <AppText style={styles.title}>{title}</AppText>
      <AppText variant="headlineMedium" color="primary">
        {value}
      </AppText>
    </View>
  )
}

/**
 * The icon is placed beyond the right and bottom edges by negative offsets, and the hidden
 * overflow cuts it off there. Being absolute, it takes no room from the texts; being drawn before
 * them, it lies beneath.
 */
const useStyles = themed((colors) => ({
  tile: {
    flex: 1,
    minHeight: Sizes.size72,
    justifyContent: 'center',
    gap: Sizes.size4,
    overflow: 'hidden',
    paddingHorizontal: Sizes.size20,
    paddingVertical: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  icon: { position: 'absolute', right: -Sizes.size20, bottom: -Sizes.size16 },
  title: { fontWeight: '600' },
}))
