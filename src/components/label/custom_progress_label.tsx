import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'
import { AppText } from './app_text'

const kinds = {
  Pending: { text: 'Diproses', color: 'tertiary', fill: '#FBE7CC' },
  Rejected: { text: 'Ditolak', color: 'error', fill: '#F6CFCF' },
  Approved: { text: 'Diterima', color: 'secondary', fill: '#D0EFD4' },
} as const

/** How far the approval of a record is. */
export function CustomProgressLabel({ status = '' }: { status?: string }) {
  const kind = kinds[status as keyof typeof kinds]
  return kind ? <StatusLabel {...kind} /> : null
}

/** A state in its colour. */
export function StatusLabel({ text, color, fill }: { text: string; color: Tint; fill: string }) {
  const styles = useStyles()
  const { colors } = useTheme()
  return (
    <AppText color={color} style={[styles.chip, { borderColor: tintOf(colors, color), backgroundColor: fill }]}>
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
    borderRadius: 8,
    fontWeight: '600',
  },
}))
