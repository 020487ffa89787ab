import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Stands between two ways to do the same. */
export function Atau() {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <AppText color="inverseSurface">Atau</AppText>
      <View style={styles.line} />
    </View>
  )
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  line: { flex: 1, height: 1, backgroundColor: colors.outline },
}))
