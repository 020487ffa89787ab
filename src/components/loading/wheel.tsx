import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { useTheme } from '@/utils/theme'

/** Turns while something is on its way. */
export function Wheel(props: Omit<ActivityIndicatorProps, 'color'>) {
  const { colors } = useTheme()
  return <ActivityIndicator color={colors.primary} {...props} />
}
