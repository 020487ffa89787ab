/*
 * Sets a large and a small dot at opposite ends of a square and turns the square with Endless, so
 * that both circle its middle.
 */
import { View } from 'react-native'
import { Endless } from '@/platform/motion'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Two dots that chase each other. */
export function LoadingIndicator() {
  const styles = useStyles()
  return (
    <View role="progressbar" aria-label="Memuat" style={styles.place}>
      <Endless motion="turn">
        <View style={styles.circle}>
          <View style={styles.dot} />
          <View style={[styles.dot, styles.smallDot]} />
        </View>
      </Endless>
    </View>
  )
}

/**
 * The scale changes how the small dot is drawn, not the room it takes, so `space-between` still
 * places two equal boxes.
 */
const useStyles = themed((colors) => ({
  place: { paddingTop: 40, paddingBottom: 25 },
  circle: {
    width: Sizes.size50,
    height: Sizes.size50,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  dot: {
    width: Sizes.size22,
    height: Sizes.size22,
    borderRadius: Sizes.size11,
    backgroundColor: colors.white,
  },
  smallDot: { transform: [{ scale: 0.7 }] },
}))
