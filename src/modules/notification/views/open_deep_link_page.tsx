import { ActivityIndicator } from 'react-native'
import { useController } from '@/utils/registry'
import { themed } from '@/utils/theme'
import { OpenNotificationController } from '../controllers/open_notification_controller'

/** Stands for a moment where a shared post is going to open. */
export default function OpenDeepLinkPage({ arg: key }: { arg: string }) {
  const styles = useStyles()
  useController(OpenNotificationController, key)
  return <ActivityIndicator size="large" color={styles.wheel.color} aria-label="Memuat" style={styles.place} />
}

const useStyles = themed((colors) => ({ place: { flex: 1 }, wheel: { color: colors.primary } }))
