import { type ReactNode, useRef } from 'react'
import { KeyboardAvoidingView, type ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ScrollArea } from '@/platform/scroll_area'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BottomBar } from './appbars/bottom_bar'
import { BottomlessAppBar } from './appbars/bottomless_app_bar'
import { ScrolledContent } from './scrolled_content'

type Props = {
  title?: string
  /** Beside the title. */
  action?: ReactNode
  /** In place of the bar with the title. */
  appBar?: ReactNode
  /** A round button above the body. */
  floating?: ReactNode
  /** Stays at the bottom, such as the button that sends a form. */
  footer?: ReactNode
  children: ReactNode
}

export function Page({ title = '', action, appBar, floating, footer, children }: Props) {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      {appBar ?? <BottomlessAppBar title={title} actions={action} />}
      <View style={styles.body}>
        {children}
        {floating && <View style={styles.floating}>{floating}</View>}
      </View>
      {footer ? (
        <BottomBar style={[styles.footer, { paddingBottom: bottom + Sizes.size16 }]}>{footer}</BottomBar>
      ) : (
        <View style={{ height: bottom }} />
      )}
    </KeyboardAvoidingView>
  )
}

/** The body of a page that is more than a list. Lists in it scroll with it. */
export function PageBody({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const scroll = useRef<ScrollView>(null)
  return (
    <ScrollArea ref={scroll}>
      <ScrolledContent scroll={scroll} style={styles.content}>
        {children}
      </ScrolledContent>
    </ScrollArea>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  floating: { position: 'absolute', right: Sizes.paddingHorizontalPage, bottom: Sizes.size20 },
  content: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage },
  footer: {
    flexDirection: 'row',
    gap: Sizes.size16,
    paddingTop: Sizes.size16,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
}))
