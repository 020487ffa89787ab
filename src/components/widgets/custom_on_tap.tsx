import type { ComponentProps, ReactNode } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'

type Props = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style' | 'children'> & {
  onTap?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What the kit's buttons, tiles and rows are made of: it dims while a finger is on it. */
export function CustomOnTap({ onTap, style, ...rest }: Props) {
  return (
    <Pressable
      role={onTap && 'button'}
      disabled={!onTap}
      onPress={() => onTap?.()}
      style={({ pressed }) => [style, pressed && { opacity: 0.75 }]}
      {...rest}
    />
  )
}
