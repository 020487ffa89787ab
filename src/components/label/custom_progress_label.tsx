import { Sizes } from '@/utils/sizes'
import { inkOf, type Tint, themed, tintOf, useTheme } from '@/utils/theme'
import { AppText } from './app_text'

const kinds = {
  Pending: { text: 'Diproses', color: 'tertiary', fill: 'tertiaryFill' },
  Rejected: { text: 'Ditolak', color: 'error', fill: 'errorFill' },
  Approved: { text: 'Diterima', color: 'secondary', fill: 'secondaryFill' },
} as const

/** The same in words, for what shows only a picture. */
export const progressText = (status: string) => kinds[status as keyof typeof kinds]?.text

/** How far the approval of a record is. */
export function CustomProgressLabel({ status = '' }: { status?: string }) {
  const kind = kinds[status as keyof typeof kinds]
  return kind ? <StatusLabel {...kind} /> : null
}

/** A state in its colour, on a fill that is light in both themes. */
export function StatusLabel({ text, color, fill }: { text: string; color: Tint; fill: Tint }) {
  const styles = useStyles()
  const { colors } = useTheme()
  // White words stand on a full colour, which needs no frame.
  const frame = color === 'white' ? fill : color
  return (
    <AppText
      color={inkOf(color)}
      style={[styles.chip, { borderColor: tintOf(colors, frame), backgroundColor: tintOf(colors, fill) }]}
    >
      {text}
    </AppText>
  )
}

const useStyles = themed(() => ({
  chip: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: Sizes.size10,
    paddingVertical: Sizes.size3,
    borderWidth: 1,
    borderRadius: Sizes.radiusSmall,
    fontWeight: '600',
  },
}))
