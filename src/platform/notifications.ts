import * as Notifications from 'expo-notifications'

/** `payload` comes back when somebody taps the notification. */
export type LocalNotificationModel = { title?: string; body?: string; payload: string }

const SHOWN = 6000
const channel = {
  name: 'High Importance Notifications',
  description: 'This channel is used for important notifications.',
  importance: Notifications.AndroidImportance.HIGH,
  enableVibrate: true,
  showBadge: true,
}
const channelId = 'high_importance_channel'

/** While the app is open it shows each push itself: what the phone shows by itself would be the second one. */
Notifications.setNotificationHandler({
  async handleNotification({ request }) {
    const isOwn = !!request.content.data?.payload
    return { shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: false }
  },
})

/** Android needs it before the first push, which may come while the app is closed. */
export const createChannel = () => Notifications.setNotificationChannelAsync(channelId, channel)

export async function showNotification({ title, body, payload }: LocalNotificationModel) {
  const content = { title, body, data: { payload }, priority: Notifications.AndroidNotificationPriority.MAX }
  const id = await Notifications.scheduleNotificationAsync({ content, trigger: { channelId } })
  setTimeout(() => Notifications.dismissNotificationAsync(id), SHOWN)
}

export const clearNotifications = () => Notifications.dismissAllNotificationsAsync()

/** Also hears the tap that started the app. Each tap is told once, however often somebody begins to listen. */
export function listenToTaps(onTap: (payload: string) => void) {
  const hear = (response: Notifications.NotificationResponse | null) => {
    const { payload } = response?.notification.request.content.data ?? {}
    if (typeof payload !== 'string') return
    Notifications.clearLastNotificationResponse()
    onTap(payload)
  }
  hear(Notifications.getLastNotificationResponse())
  const listening = Notifications.addNotificationResponseReceivedListener(hear)
  return () => listening.remove()
}
