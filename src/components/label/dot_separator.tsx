import { View } from 'react-native'
import { themed } from '@/utils/theme'

/** A dotted line across its place. */
export const DotSeparator = () => (
  <View style={useStyles().place}>
    <View style={useStyles().line} />
  </View>
)

const useStyles = themed((colors) => ({
  // Phones draw dots only around a whole box: its upper edge alone is seen.
  place: { height: 1, overflow: 'hidden' },
  line: { height: 3, borderWidth: 1, borderStyle: 'dashed', borderColor: colors.surface },
}))
