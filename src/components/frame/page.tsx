import { createContext, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { KeyboardAvoidingView, type ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormGuard } from './leave_guard'
import { ScrolledContent } from './scrolled_content'

type Props = {
  title?: string
  /** The title is a name or what somebody wrote: the browser's history does not keep it. */
  isPersonal?: boolean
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

const PutBottom = createContext<(bar: ReactNode) => void>(() => {})

/** Stays at the bottom of the page, from whichever part of the body it comes. */
export function PageBottom({ children }: { children: ReactNode }) {
  const put = useContext(PutBottom)
  // In the same frame as the body: a tap would meet a button as it was before.
  useLayoutEffect(() => put(children), [put, children])
  useLayoutEffect(() => () => put(null), [put])
  return null
}

/** What the round button of the page covers: a list ends above it. */
export const RoomBelow = createContext(0)

export function Page({ title = '', isPersonal, action, appBar, floating, footer, children }: Props) {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const [bar, setBar] = useState<ReactNode>()
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      {appBar ?? <BottomlessAppBar title={title} isPersonal={isPersonal} actions={action} />}
      <View style={styles.body}>
        <PutBottom value={setBar}>
          <RoomBelow value={floating ? Sizes.size85 : 0}>
            <FormGuard>{children}</FormGuard>
          </RoomBelow>
        </PutBottom>
        {floating && <BottomBar style={styles.floating}>{floating}</BottomBar>}
      </View>
      {bar}
      {footer ? (
        <BottomBar style={[styles.footer, { paddingBottom: bottom + Sizes.size16 }]}>{footer}</BottomBar>
      ) : (
        <BottomBar style={{ height: bottom }} />
      )}
    </KeyboardAvoidingView>
  )
}

/** What a page shows of the back end, which can be pulled down for news. A form keeps what it holds. */
export const Told = createContext<{ refresh: () => unknown } | undefined>(undefined)

/** The body of a page that is more than a list. Lists in it scroll with it. */
export function PageBody({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const scroll = useRef<ScrollView>(null)
  const room = useContext(RoomBelow)
  const told = useContext(Told)
  return (
    <ScrollArea ref={scroll} refresh={told ? <Refresh onRefresh={told.refresh} /> : null}>
      <ScrolledContent scroll={scroll} style={[styles.content, { paddingBottom: Sizes.paddingHorizontalPage + room }]}>
        <RoomBelow value={0}>{children}</RoomBelow>
      </ScrolledContent>
    </ScrollArea>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  floating: {
    position: 'absolute',
    right: Sizes.paddingHorizontalPage,
    bottom: 0,
    paddingBottom: Sizes.size20,
    pointerEvents: 'box-none',
  },
  content: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage },
  footer: {
    flexDirection: 'row',
    gap: Sizes.size16,
    paddingTop: Sizes.size16,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
}))
