import { View } from 'react-native'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'

/** Marks what came after its deadline. */
export const Late = () => (
  <View role="img" aria-label="Terlambat">
    <Icon name="info" size={Sizes.size20} color="error" />
  </View>
)
