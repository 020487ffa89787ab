import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics'

export const vibrateError = () => notificationAsync(NotificationFeedbackType.Error)
export const tapLightly = () => impactAsync(ImpactFeedbackStyle.Light)
