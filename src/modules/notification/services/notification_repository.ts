/*
 * Fetches the notifications page by page for one reader, and reports single ones as read.
 */
import { cloud } from '@/platform/cloud/cloud'
import { Repository } from '@/services/repository/repository'
import { type PageQuery, sentAs } from '@/state/list_pages'
import { readAll, record, whole } from '@/state/record'
import { Preferences } from '@/utils/preferences'
import { NotificationModel } from '../models/notification_model'

const Halaman = record({ last_page: whole() })

/** A parent reads those of the own account, whichever child's profile is open. */
const readerId = () => (Preferences.getUserType() === 'parent' ? cloud.user?.uid : Preferences.getUserId())

export class NotificationRepository extends Repository {
  async getListNotification(type: string, { page, limit }: PageQuery) {
    const { data, meta } = await this.get('general/notification', { userId: readerId(), page, limit, type })
    // A reply without data counts as zero rows, and one without meta is read as an empty record.
    const rows = (data ?? []) as unknown[]
    // The first count is that of the rows as they came, taken before readAll turns them into
    // models.
    return sentAs(rows.length, readAll(rows, NotificationModel.fromJson), Halaman.read(meta ?? {}).last_page)
  }
  readNotification = (key: string, type: string) =>
    this.write('post', 'general/notification/read', { key, type }, 'FormData')
}
