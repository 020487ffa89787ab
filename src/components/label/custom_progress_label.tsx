import { AppText } from '@/components/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const kinds = {
  Pending: { text: 'Diproses', color: 'tertiary', fill: '#FBE7CC' },
  Rejected: { text: 'Ditolak', color: 'error', fill: '#F6CFCF' },
  Approved: { text: 'Diterima', color: 'secondary', fill: '#D0EFD4' },
} as const

/** How far the approval of a record is. */
export function CustomProgressLabel({ status = '' }: { status?: string }) {
  const styles = useStyles()
  const kind = kinds[status as keyof typeof kinds]
  if (!kind) return null
  return (
    <AppText color={kind.color} style={[styles.chip, styles[kind.color], { backgroundColor: kind.fill }]}>
      {kind.text}
    </AppText>
  )
}

const useStyles = themed((colors) => ({
  chip: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: Sizes.size10,
    paddingVertical: Sizes.size3,
    borderWidth: 1,
    borderRadius: 8,
    fontWeight: '600',
  },
  tertiary: { borderColor: colors.tertiary },
  error: { borderColor: colors.error },
  secondary: { borderColor: colors.secondary },
}))
