import { NotificationService } from '@/services/notification_service'
import type { PageQuery } from '@/state/paged_list'
import { PagedTabs } from '@/state/paged_tabs'
import type { NotificationModel } from '../models/notification_model'
import { isTold, type Told, toldOf } from '../notices'
import { NotificationRepository } from '../services/notification_repository'
import { markRead, refreshBadge } from './badge'

/** The tabs by their labels, and what the back end calls them. */
export const tabs = { Semua: '', Sosial: 'sosial', Kevantrelan: 'Kevantrelan' }
type Tab = keyof typeof tabs

export class NotificationController {
  readonly notificationRepository = new NotificationRepository()
  readonly lists = new PagedTabs<Tab, Told>((tab, query) => this.load(tab, query))
  /** Read since the lists were loaded, in whichever tab. What says the same again is read along with it. */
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

  isNew(told: NotificationModel) {
    return told.is_new === '1' && !this.read.has(subjectOf(told))
  }

  open(told: Told) {
    this.readNotif(told)
    told.notice.open?.(told.key, told.record, told.listUser)
  }

  private readNotif(told: NotificationModel) {
    this.read.add(subjectOf(told))
    // The page begins with this row when it opens again.
    told.is_new = '0'
    markRead(told.key, told.type)
  }

  private async load(tab: Tab, query: PageQuery) {
    const entries = await this.notificationRepository.getListNotification(tabs[tab], query)
    return entries.flatMap((entry) => {
      const told = toldOf(entry)
      // What it was about is gone: nobody could ever open it, and the bell would count it for good.
      if (!told.length && isTold(entry) && this.isNew(entry)) this.readNotif(entry)
      return told
    })
  }
}

const subjectOf = ({ type, key }: NotificationModel) => `${type}/${key}`
