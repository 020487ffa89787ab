import { View, type ViewProps } from 'react-native'
import { Sizes } from '@/utils/sizes'
import { type Tint, tintOf, useTheme } from '@/utils/theme'

type Props = Omit<ViewProps, 'style'> & { color: Tint; size?: number }

/** The round ground of a number: a long one stretches it, large letters do not. */
export function NumberDisc({ color, size = Sizes.size24, ...rest }: Props) {
  const { colors } = useTheme()
  return (
    <View
      {...rest}
      style={{
        minWidth: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: Sizes.size4,
        borderRadius: size / 2,
        backgroundColor: tintOf(colors, color),
      }}
    />
  )
}
