/*
 * Opens a sheet through openDialog, which answers with what the content passes to close. The
 * content is drawn inside ShownForms with a set of forms that belongs to this one sheet, and
 * mayLeave looks through that set for changes. The drawn content gets close; the frame around it
 * gets leave, for a tap on the handle and for pulling the sheet down.
 */
import { type ReactElement, type ReactNode, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ShownForms } from '@/components/forms/form_field'
import { unanswered, unsent } from '@/components/frame/leave_guard'
import { ScrolledContent } from '@/components/frame/scrolled_content'
import { AppText } from '@/components/label/app_text'
import { leadTo } from '@/platform/focus'
import type { AnyForm } from '@/state/form'
import { DialogUtils } from '@/utils/dialog_utils'
import { openDialog } from '@/utils/overlay'
import { usePullDown } from '@/utils/pull_down'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomOnTap } from './custom_on_tap'

type Draw<T> = (close: (answer?: T) => void) => ReactElement
type Options = {
  title?: string
  /** Its content scrolls by itself, such as a list that draws only what is seen. */
  isList?: boolean
}

/** Opens a sheet at the bottom of the screen and answers what it was closed with. */
export function showCustomBottomSheet<T>(draw: Draw<T>, options: Options = {}) {
  // Shared by ShownForms and mayLeave, so it has to be made outside the drawing function: a set
  // made on each draw would not be the one that mayLeave reads.
  const forms = new Set<AnyForm>()
  const mayLeave = async () => {
    const changed = [...forms].filter(({ isChanged }) => isChanged)
    // One changed form that is still sending is enough to ask the other question, even if further
    // changed forms are not.
    const question = changed.some(({ isSending }) => isSending) ? unanswered : unsent
    // Without changes this is true at once and no dialog opens. Otherwise an empty answer from the
    // dialog counts as staying.
    return !changed.length || !!(await DialogUtils.showConfirmDialog(question))
  }
  return openDialog<T>(
    (close, leave) => (
      <ShownForms value={forms}>
        <CustomBottomSheet onClose={leave} {...options}>
          {draw(close)}
        </CustomBottomSheet>
      </ShownForms>
    ),
    { place: 'bottom', isLeftByTap: true, mayLeave },
  )
}

/**
 * The comma in <T,> is needed in a .tsx file, where a plain <T> before an arrow function would be
 * read as a JSX tag.
 */
export const showCustomBottomSheetTitle = <T,>(draw: Draw<T>, title: string) => showCustomBottomSheet(draw, { title })

type Props = { title?: string; isList?: boolean; onClose: () => unknown; children: ReactNode }

function CustomBottomSheet({ title, isList, onClose, children }: Props) {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const scroll = useRef<ScrollView>(null)
  const { pulled, handle } = usePullDown(onClose)
  // The ref leadTo goes to the title or, without one, to the handle, so it has exactly one target.
  // Only scrolled content gets the bottom inset as padding; a list must keep clear of the screen's
  // edge by itself.
  return (
    <View style={[styles.sheet, { transform: [{ translateY: pulled }] }]}>
      <View {...handle}>
        <CustomOnTap isWay ref={title ? undefined : leadTo} aria-label="Tutup" onTap={onClose} style={styles.handle}>
          <View style={styles.bar} />
        </CustomOnTap>
        {title && (
          <AppText ref={leadTo} role="heading" variant="headlineLarge" style={styles.title}>
            {title}
          </AppText>
        )}
      </View>
      {isList ? (
        <View style={[styles.content, styles.list]}>{children}</View>
      ) : (
        <ScrollView ref={scroll} keyboardShouldPersistTaps="handled">
          <ScrolledContent scroll={scroll} style={[styles.content, { paddingBottom: bottom + Sizes.size20 }]}>
            {children}
          </ScrolledContent>
        </ScrollView>
      )}
    </View>
  )
}

/**
 * The sheet and a list may shrink, so long content scrolls within the room left below marginTop
 * and does not push the sheet off the screen.
 */
const useStyles = themed((colors) => ({
  sheet: {
    flexShrink: 1,
    marginTop: Sizes.size80,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.surfaceTint,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: colors.background,
  },
  handle: { height: 44, alignItems: 'center', justifyContent: 'center' },
  bar: { width: Sizes.size52, height: Sizes.size5, borderRadius: Sizes.radiusMedium, backgroundColor: colors.outline },
  content: { gap: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
  list: { flexShrink: 1 },
  title: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingBottom: Sizes.size16,
    marginBottom: Sizes.size12,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
}))
