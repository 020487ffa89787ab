import type { ReactNode } from 'react'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  role: 'menuitem' | 'option'
  text?: string
  isCurrent?: boolean
  /** Has a box to tick. */
  isMultiple?: boolean
  onTap: () => void
  /** Stands before the text. */
  children?: ReactNode
}

export function MenuRow({ role, text, isCurrent = false, isMultiple = false, onTap, children }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap role={role} aria-selected={isCurrent} onTap={onTap} style={[styles.row, isCurrent && styles.current]}>
      {isMultiple && <Icon name={isCurrent ? 'ticked' : 'unticked'} color="primary" />}
      {children}
      <AppText variant="bodyLarge" style={styles.text}>
        {text}
      </AppText>
      {isCurrent && !isMultiple && <Icon name="check" size={Sizes.size20} color="primary" />}
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size10,
    minHeight: 44,
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.size16,
  },
  current: { backgroundColor: colors.onPrimary },
  text: { flexGrow: 1, flexShrink: 1 },
}))
