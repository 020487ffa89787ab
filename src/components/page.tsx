import type { ReactNode } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, Pressable, ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppText } from './app_text'
import { Icon } from './icon'

type Props = {
  title: string
  action?: ReactNode
  /** Stays at the bottom, such as the button that sends a form. */
  footer?: ReactNode
  children: ReactNode
}

export function Page({ title, action, footer, children }: Props) {
  const styles = useStyles()
  const { top, bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        {Nav.canGoBack() && (
          <Pressable role="button" aria-label="Kembali" onPress={Nav.back} hitSlop={Sizes.size16}>
            <Icon name="back" />
          </Pressable>
        )}
        <AppText role="heading" variant="headlineLarge" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {action}
      </View>
      <View style={styles.body}>{children}</View>
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  )
}

/** The body of a page that is no list. `onEnd` loads more rows of a list that stands in it. */
export function PageBody({ children, onEnd }: { children: ReactNode; onEnd?: () => void }) {
  const styles = useStyles()
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent
    if (contentOffset.y + 2 * layoutMeasurement.height > contentSize.height) onEnd?.()
  }
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      onScroll={scrolled}
      scrollEventThrottle={100}
    >
      {children}
    </ScrollView>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size16,
    height: Sizes.size56,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
  title: { flex: 1 },
  body: { flex: 1 },
  content: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage },
  footer: { flexDirection: 'row', gap: Sizes.size16, padding: Sizes.paddingHorizontalPage },
}))
