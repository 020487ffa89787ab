import type { ComponentProps } from 'react'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'
import type { IconName } from './button_frame'

type Props = Omit<ComponentProps<typeof CustomOnTap>, 'children' | 'aria-label' | 'hitSlop'> & {
  icon: IconName
  /** What it does, for those who cannot see the icon. */
  label: string
  size?: number
  color?: Tint
  /** The last of its row: the icon ends where the texts do, and the finger's room goes beyond. */
  isAtEnd?: boolean
}

const ROOM = 44

/** An icon that is a button, with room for a finger. */
export function IconButton({ icon, label, size = Sizes.size24, color, isAtEnd, style, ...rest }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap
      aria-label={label}
      style={[styles.room, isAtEnd && { marginRight: (size - ROOM) / 2 }, style]}
      {...rest}
    >
      <Icon name={icon} size={size} color={color} />
    </CustomOnTap>
  )
}

const useStyles = themed(() => ({
  room: { width: ROOM, height: ROOM, alignItems: 'center', justifyContent: 'center' },
}))
