import type { ComponentProps, ReactNode } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { pressWithSpace } from '@/platform/space_key'
import { TouchArea } from '@/platform/touch_area'

type Props = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style' | 'children' | 'hitSlop'> & {
  onTap?: () => void
  style?: StyleProp<ViewStyle>
  /** How far beside it a finger still meets it. */
  hitSlop?: number
  children: ReactNode
}

/** What the kit's buttons, tiles and rows are made of: it dims while a finger is on it. */
export function CustomOnTap({ onTap, style, hitSlop, children, ...rest }: Props) {
  return (
    <Pressable
      role={onTap && 'button'}
      disabled={!onTap}
      onPress={() => onTap?.()}
      hitSlop={hitSlop}
      {...{ onKeyDown: pressWithSpace }}
      style={({ pressed }) => [style, pressed && { opacity: 0.75 }]}
      {...rest}
    >
      {!!hitSlop && <TouchArea hitSlop={hitSlop} />}
      {children}
    </Pressable>
  )
}
