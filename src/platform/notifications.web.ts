import { tones } from '@/utils/tones'
import { announce } from './announce'
import { FONT } from './font'
import type { LocalNotificationModel } from './notifications'

const SHOWN = 6000
/** Below the bar of the page, whose way back stays free. */
const style = `position: fixed; top: 64px; left: 50%; translate: -50%; width: min(366px, 100% - 24px); padding: 12px 16px;
  border: 0; border-radius: 15px; font: 16px ${FONT}; text-align: left; white-space: pre-line;
  color: ${tones.pureWhite}; background: ${tones.black}; box-shadow: 0 4px 20px ${tones.black}50`

export const createChannel = async () => {}

const shown = new Set<HTMLElement>()
let tapped = (_payload: string) => {}

const remove = (notification: HTMLElement) => {
  notification.remove()
  shown.delete(notification)
}

/** A browser asks before it shows a notification; this one drops down inside the page, as on a phone. */
export async function showNotification({ title, body, payload }: LocalNotificationModel) {
  const notification = document.createElement('button')
  notification.style.cssText = style
  const text = [title, body].filter(Boolean).join('\n')
  notification.textContent = text
  notification.onclick = () => {
    remove(notification)
    tapped(payload)
  }
  document.body.append(notification)
  shown.add(notification)
  announce(text)
  setTimeout(() => remove(notification), SHOWN)
}

export const clearNotifications = async () => shown.forEach(remove)

export function listenToTaps(onTap: (payload: string) => void) {
  tapped = onTap
  return () => {
    if (tapped === onTap) tapped = () => {}
  }
}
