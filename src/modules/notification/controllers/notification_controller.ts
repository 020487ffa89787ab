import { NotificationService } from '@/services/notification_service'
import type { PageQuery } from '@/state/list_pages'
import { PagedTabs } from '@/state/paged_tabs'
import type { NotificationModel } from '../models/notification_model'
import { isTold, type Told, toldOf } from '../notices'
import { NotificationRepository } from '../services/notification_repository'
import { markRead, refreshBadge } from './badge'

/** The tabs by their labels, and what the back end calls them. */
export const tabs = { Semua: '', Sosial: 'sosial', Kevantrelan: 'Kevantrelan' }
type Tab = keyof typeof tabs

/** `askedAt`: whatever was read before, the back end has counted. */
export type NotificationRow = Told & { askedAt: number }

export class NotificationController {
  readonly notificationRepository = new NotificationRepository()
  readonly lists = new PagedTabs<Tab, NotificationRow>((tab, query) => this.load(tab, query))
  /** When the back end heard of what was read here, in whichever tab. What says the same again is read along with it. */
  private readonly readAt = new Map<string, number>()
  private stopHearing = () => {}

  onInit() {
    refreshBadge()
    this.stopHearing = NotificationService.hear(this.lists.refresh)
  }
  onClose() {
    this.stopHearing()
  }

  /** The same people may have done the same again since it was read, such as written. */
  isNew(told: NotificationModel & { askedAt: number }) {
    return told.is_new === '1' && told.askedAt >= (this.readAt.get(subjectOf(told)) ?? 0)
  }

  open(told: Told) {
    this.readNotif(told)
    told.notice.open?.(told.key, told.record, told.listUser)
  }

  private async readNotif(told: NotificationModel) {
    const subject = subjectOf(told)
    this.readAt.set(subject, Number.POSITIVE_INFINITY)
    // The page begins with this row when it opens again.
    told.is_new = '0'
    await markRead(told.key, told.type)
    this.readAt.set(subject, Date.now())
  }

  private async load(tab: Tab, query: PageQuery) {
    const askedAt = Date.now()
    const entries = await this.notificationRepository.getListNotification(tabs[tab], query)
    return entries.flatMap((entry) => {
      const told = toldOf(entry).map((one) => ({ ...one, askedAt }))
      // What it was about is gone: nobody could ever open it, and the bell would count it for good.
      if (!told.length && isTold(entry) && this.isNew({ ...entry, askedAt })) this.readNotif(entry)
      return told
    })
  }
}

const subjectOf = ({ type, key }: NotificationModel) => `${type}/${key}`
