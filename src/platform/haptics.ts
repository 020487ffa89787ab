import { NotificationFeedbackType, notificationAsync } from 'expo-haptics'

export const vibrateError = () => notificationAsync(NotificationFeedbackType.Error)
