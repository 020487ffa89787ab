import { NotificationService } from '@/services/notification_service'
import { PagedTabs } from '@/state/paged_tabs'
import { type Told, toldOf } from '../notices'
import { NotificationRepository } from '../services/notification_repository'
import { markRead, refreshBadge } from './badge'

/** The tabs by their labels, and what the back end calls them. */
export const tabs = { Semua: '', Sosial: 'sosial', Kevantrelan: 'Kevantrelan' }
type Tab = keyof typeof tabs

export class NotificationController {
  readonly notificationRepository = new NotificationRepository()
  readonly lists = new PagedTabs<Tab, Told>(async (tab, query) =>
    (await this.notificationRepository.getListNotification(tabs[tab], query)).flatMap(toldOf),
  )
  /** Read since the lists were loaded, in whichever tab. */
  private readonly read = new Set<string>()
  private stopHearing = () => {}

  onInit() {
    refreshBadge()
    this.stopHearing = NotificationService.hear(() => {
      // The same people may have done the same again, such as written.
      this.read.clear()
      this.lists.refresh()
    })
  }
  onClose() {
    this.stopHearing()
  }

  isNew({ id, is_new }: Told) {
    return is_new === '1' && !this.read.has(id)
  }

  open(told: Told) {
    this.readNotif(told)
    told.notice.open?.(told.key, told.record, told.listUser)
  }

  private readNotif(told: Told) {
    this.read.add(told.id)
    // The page begins with this row when it opens again.
    told.is_new = '0'
    markRead(told.key, told.type)
  }
}
