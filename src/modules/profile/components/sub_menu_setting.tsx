/*
 * Draws one tappable row for a list of settings: an optional icon, the title, the present choice
 * if there is one, and an arrow. It keeps no state, so the caller supplies both the value and what
 * a tap does.
 */
import type { ReactNode } from 'react'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  icon?: ReactNode
  /** What is chosen so far. */
  value?: string
  accessName?: PermissionKey
  onTap: () => void
}

/** A line in a list of settings that leads to a page of its own. */
export function SubMenuSetting({ title, icon, value, ...press }: Props) {
  const styles = useStyles()
  return (
    <CustomOnPress {...press} style={styles.row}>
      {icon}
      <AppText variant="bodyLarge" style={styles.title}>
        {title}
      </AppText>
      {value && <AppText color="inverseSurface">{value}</AppText>}
      <Icon name="next" size={Sizes.size18} color="surface" />
    </CustomOnPress>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 56,
    paddingVertical: Sizes.size8,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  title: { flex: 1 },
}))
