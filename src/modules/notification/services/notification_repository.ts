import { cloud } from '@/platform/cloud/cloud'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/paged_list'
import { Preferences } from '@/utils/preferences'
import { NotificationModel } from '../models/notification_model'

/** A parent reads those of the own account, whichever child's profile is open. */
const readerId = () => (Preferences.getUserType() === 'parent' ? cloud.user?.uid : Preferences.getUserId())

export class NotificationRepository extends Repository {
  getListNotification = (type: string, { page, limit }: PageQuery) =>
    this.list('general/notification', NotificationModel, { userId: readerId(), page, limit, type })
  readNotification = (key: string, type: string) =>
    this.write('post', 'general/notification/read', { key, type }, 'FormData')
}
