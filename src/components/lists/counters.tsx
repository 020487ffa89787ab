/*
 * Draws a row of framed cells, each with a count above its label. The label is also the key of its
 * cell, so no two items may share one.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** How many there are of each kind, side by side. */
export function Counters({ items }: { items: [label: string, count?: number][] }) {
  const styles = useStyles()
  // Only a missing count shows '…'; a count of 0 shows as 0. `accessible` joins both texts, so a
  // screen reader reads a cell as one.
  return (
    <View style={styles.row}>
      {items.map(([label, count]) => (
        <View key={label} accessible style={styles.cell}>
          <AppText variant="headlineLarge" color="primary">
            {count ?? '…'}
          </AppText>
          <AppText color="surface" style={styles.label}>
            {label}
          </AppText>
        </View>
      ))}
    </View>
  )
}

/**
 * Cells start from the same width and grow to fill the line, wrapping when it is full.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 },
  cell: {
    flexGrow: 1,
    flexBasis: Sizes.size75,
    alignItems: 'center',
    gap: Sizes.size2,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  label: { textAlign: 'center' },
}))
