/*
 * Builds an SVG text with a faint full circle and an arc over it as long as the share, then lays
 * the given figures over its middle. Assistive technology gets the same share as a whole
 * percentage.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { SvgView } from '@/platform/svg_view'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** All around it measures 100. */
const circle = (more: string) =>
  `<circle cx="18" cy="18" r="15.9155" fill="none" stroke="currentColor" stroke-width="4" ${more}/>`

/** A share between 0 and 1 as a ring, with its figures inside. */
export function ProgressRing({ value, label, children }: { value: number; label: string; children: ReactNode }) {
  const styles = useStyles()
  // For 0.25 the dashes are "25 100": a quarter is drawn and the gap covers the rest. The turn by
  // -90 degrees moves the start from the right to the top. At 0 the arc is left out altogether.
  const done = value > 0 ? circle(`stroke-dasharray="${100 * value} 100" transform="rotate(-90 18 18)"`) : ''
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 36">${circle('stroke-opacity="0.2"')}${done}</svg>`
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(100 * value)}
      style={styles.ring}
    >
      <SvgView xml={xml} width={styles.ring.width} height={styles.ring.height} color={styles.line.color} />
      <View style={styles.figures}>{children}</View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  ring: { width: Sizes.size70, height: Sizes.size70 },
  line: { color: colors.primary },
  figures: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
}))
