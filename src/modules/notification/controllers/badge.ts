/*
 * Has the bell counted anew, on request or once a notification has been reported as read.
 */
import { IndexController } from '@/modules/index/controllers/index_controller'
import { Controllers } from '@/state/registry'
import { cprint } from '@/utils/utility'
import { NotificationRepository } from '../services/notification_repository'

/** Counts on the bell what is unread. */
export const refreshBadge = () => {
  if (Controllers.isRegistered(IndexController)) Controllers.find(IndexController).getBallonNotif()
}

/**
 * A failure is logged and not thrown, so whoever awaits this goes on either way.
 */
export async function markRead(key: string, type: string) {
  try {
    await new NotificationRepository().readNotification(key, type)
    refreshBadge()
  } catch (error) {
    cprint(error, { errorIn: 'readNotification' })
  }
}
