/*
 * Draws a scrollable strip of tabs and keeps the open one in sight. The caller owns the index: a
 * tap only reports a position, and the strip moves when the new index arrives. Each tab notes its
 * measured position in a ref, from which the scroll offset is worked out.
 */
import { useEffect, useRef } from 'react'
import { ScrollView } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  /**
   * Labels are React keys even where icons are shown, so they must differ. Icons and target keys
   * are matched to them by position, and gaps are allowed.
   */
  labels: string[]
  /** Stand in place of the labels. */
  icons?: (IconName | undefined)[]
  index: number
  onTap: (index: number) => void
  /** Those that a tour explains. */
  targetKeys?: (TargetKey | undefined)[]
}

/** How much of the tab before the open one stays in sight. */
const NEIGHBOUR = 40

/** The tabs of a page. They share its width, and scroll where it is too narrow for them. */
export function CustomTabBar({ labels, icons = [], index, onTap, targetKeys = [] }: Props) {
  const styles = useStyles()
  const strip = useRef<ScrollView>(null)
  // Held in a ref, since noting a measurement need not draw the tabs again.
  const places = useRef<number[]>([])
  // A tab measured at 200 scrolls the strip to 160, which leaves 40 of its neighbour visible. One
  // not measured yet counts as 0.
  const show = (place: number) => strip.current?.scrollTo({ x: (places.current[place] ?? 0) - NEIGHBOUR })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another tab moves the strip
  useEffect(() => show(index), [index])
  return (
    <ScrollView
      ref={strip}
      role="tablist"
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {labels.map((label, place) => {
        const isOpen = place === index
        const targetKey = targetKeys[place]
        // An icon has no text to read out, so only then is the label given as aria-label.
        const icon = icons[place]
        const color = isOpen ? 'white' : 'onSurface'
        const tab = (
          <CustomOnTap
            key={label}
            onLayout={({ nativeEvent }) => {
              places.current[place] = nativeEvent.layout.x
              // On the first render the effect may run before any layout is known; the open tab
              // therefore scrolls again once it has been measured.
              if (isOpen) show(place)
            }}
            role="tab"
            aria-label={icon && label}
            aria-selected={isOpen}
            onTap={() => onTap(place)}
            style={[styles.tab, isOpen && styles.open]}
          >
            {icon ? (
              <Icon name={icon} color={color} />
            ) : (
              <AppText numberOfLines={1} color={color} style={styles.label}>
                {label}
              </AppText>
            )}
          </CustomOnTap>
        )
        // The wrapper becomes the list item here, so it needs its own key, and its own flexGrow to
        // share the width as a bare tab does.
        if (!targetKey) return tab
        return (
          <SowcaseWidgetFunc key={label} targetKey={targetKey} style={styles.explained}>
            {tab}
          </SowcaseWidgetFunc>
        )
      })}
    </ScrollView>
  )
}

const useStyles = themed((colors) => ({
  strip: { flexGrow: 0, borderRadius: Sizes.radiusMedium, backgroundColor: colors.surfaceTint },
  tabs: { flexGrow: 1, padding: Sizes.size4 },
  explained: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Sizes.size8,
    borderRadius: Sizes.radiusSmall,
  },
  open: { backgroundColor: colors.primary },
  label: { fontWeight: '600' },
}))
