import { View } from 'react-native'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import type { Tint } from '@/utils/theme'
import { AppText } from './app_text'

/** Stands within the text of a name, right behind its last word. */
export const VerifiedMark = ({ color = 'verified' }: { color?: Tint }) => (
  <>
    <AppText>{'\u00a0'}</AppText>
    {/* On the line of the text it would stand too high. */}
    <View style={{ transform: [{ translateY: Sizes.size3 }] }}>
      <Icon name="verified" size={Sizes.size18} color={color} />
    </View>
  </>
)
