import { View } from 'react-native'

/** Browsers know no `hitSlop`: a tap on this lands on what holds it. */
export const TouchArea = ({ hitSlop }: { hitSlop: number }) => (
  <View style={{ position: 'absolute', inset: -hitSlop }} />
)
