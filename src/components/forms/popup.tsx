import type { ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { leadTo } from '@/platform/focus'
import { useScreenSize } from '@/platform/screen'
import { endTyping } from '@/platform/typing'
import { openDialog, rectOf } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Rect = Awaited<ReturnType<typeof rectOf>>
type Draw<T> = (close: (answer?: T) => void) => ReactElement

/** Opens a menu under a view and answers what it was closed with. */
export async function openPopup<T>(under: View | null, draw: Draw<T>, isAsWide = false) {
  // What stands above the keyboard moves down with it.
  await endTyping()
  const anchor = await rectOf(under)
  return openDialog<T>(
    (close) => (
      <Popup anchor={anchor} isAsWide={isAsWide}>
        {draw(close)}
      </Popup>
    ),
    { place: 'free' },
  )
}

const EDGE = 12
/** Ends in the middle of an entry, so that one sees that there are more. */
const MOST_ENTRIES = 8.5

/** Where there is no room under the anchor or beside it, the menu moves up or aside just as far as it must. */
export function Popup({ anchor, isAsWide, children }: { anchor: Rect; isAsWide?: boolean; children: ReactNode }) {
  const styles = useStyles()
  const { width } = useScreenSize()
  const { top, bottom } = useSafeAreaInsets()
  const after = width - anchor.x - anchor.width
  const isAtEnd = after < anchor.x
  return (
    <View style={[styles.place, { paddingTop: top, paddingBottom: bottom + EDGE }]}>
      <View style={[styles.room, { height: anchor.y + anchor.height - top }]} />
      <View style={[styles.line, isAtEnd && styles.fromEnd]}>
        <View style={[styles.room, { width: Math.max((isAtEnd ? after : anchor.x) - EDGE, 0) }]} />
        <View ref={leadTo} style={[styles.menu, isAsWide && { width: anchor.width }]}>
          {children}
        </View>
      </View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  place: { flex: 1, paddingHorizontal: EDGE, pointerEvents: 'box-none' },
  line: { flexDirection: 'row', pointerEvents: 'box-none' },
  fromEnd: { flexDirection: 'row-reverse' },
  room: { flexShrink: 1, pointerEvents: 'none' },
  menu: {
    minWidth: '33%',
    maxWidth: '100%',
    maxHeight: MOST_ENTRIES * 44,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
    boxShadow: `0 4px 16px ${colors.black}26`,
  },
}))
