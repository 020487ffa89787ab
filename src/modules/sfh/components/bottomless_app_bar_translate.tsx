/*
 * Fills an app bar with a title over a subtitle. The title goes to the bar itself as well as into
 * the heading drawn inside it, so both come from the same prop. Either text is cut after two
 * lines, which bounds the height that long names can take.
 */
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { title: string; subtitle: string; hasBack?: boolean }

/** A bar with two lines. */
export function BottomlessAppBarTranslate({ title, subtitle, hasBack }: Props) {
  const styles = useStyles()
  return (
    <BottomlessAppBar title={title} hasBack={hasBack}>
      <View style={styles.lines}>
        <AppText role="heading" variant="headlineLarge" numberOfLines={2} style={styles.spaced}>
          {title}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={2} style={styles.spaced}>
          {subtitle}
        </AppText>
      </View>
    </BottomlessAppBar>
  )
}

const useStyles = themed(() => ({
  lines: { flex: 1, gap: Sizes.size2, paddingVertical: Sizes.size4 },
  spaced: { letterSpacing: 0.5 },
}))
