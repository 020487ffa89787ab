import { ActivityIndicator } from 'react-native'
import { themed } from '@/utils/theme'

/** Stands for a moment where another page is going to open. */
export function OnTheWay() {
  const styles = useStyles()
  return <ActivityIndicator size="large" color={styles.wheel.color} aria-label="Memuat" style={styles.place} />
}

const useStyles = themed((colors) => ({ place: { flex: 1 }, wheel: { color: colors.primary } }))
