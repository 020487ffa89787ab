import { record, required, whole } from '@/state/record'
import { page } from '@/utils/route'

/** The number of a class or a meeting. */
const takes = required(whole())

export const presenceRoutes = {
  '/presence-page': page(() => import('./views/presence_page')),
  '/schedule-presence-page': page(() => import('./views/schedule_presence_page')),
  '/class-room-page': page(() => import('./views/class_room_page')),
  '/manage-class-page': page(() => import('./views/manage_class_page')),
  '/detail-class-page': page(() => import('./views/detail_class_page'), { takes }),
  /** Without a number it makes a new class. */
  '/add-class-page': page(() => import('./views/add_class_page'), { takes: whole() }),
  '/detail-meet-page': page(() => import('./views/detail_meet_page'), { takes }),
  /** A new meeting of this class, or the meeting that is changed. */
  '/add-meet-page': page(() => import('./views/add_meet_page'), {
    takes: record({ kelas: whole(), pertemuan: whole() }),
  }),
  '/list-presence-page': page(() => import('./views/list_presence_page'), { takes }),
  '/scan-member-meet-page': page(() => import('./views/scan_member_meet_page'), { takes }),
}
