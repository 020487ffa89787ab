/*
 * Draws a row of tabs from their labels and reports the place of the one that is tapped. It keeps
 * no state: the caller holds `index` and has to pass the new one for another tab to look open.
 */
import { ScrollView } from 'react-native'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppText } from './app_text'
import { CustomOnTap } from './widgets/custom_on_tap'

type Props = { labels: string[]; index: number; onTap: (index: number) => void }

/** The tabs of a page. They share its width, and scroll where it is too narrow for them. */
export function CustomTabBar({ labels, index, onTap }: Props) {
  const styles = useStyles()
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {labels.map((label, place) => {
        const isOpen = place === index
        // The label is also the key, so the labels of one bar have to differ from each other.
        return (
          <CustomOnTap
            key={label}
            role="tab"
            aria-selected={isOpen}
            onTap={() => onTap(place)}
            style={[styles.tab, isOpen && styles.open]}
          >
            <AppText numberOfLines={1} color={isOpen ? '#FAFAFA' : 'onSurface'} style={styles.label}>
              {label}
            </AppText>
          </CustomOnTap>
        )
      })}
    </ScrollView>
  )
}

/**
 * The content grows to at least the width of the strip, and the tabs share what is left over:
 * three tabs of 80 in a room of 300 get 20 more each.
 */
const useStyles = themed((colors) => ({
  strip: { flexGrow: 0, borderRadius: 10, backgroundColor: colors.surfaceTint },
  tabs: { flexGrow: 1, padding: Sizes.size4 },
  tab: {
    flexGrow: 1,
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Sizes.size8,
    borderRadius: 8,
  },
  open: { backgroundColor: colors.primary },
  label: { fontWeight: '600' },
}))
