import { soon } from '@/utils/route'

export const presenceRoutes = {
  '/presence-page': soon('PresencePage'),
  '/class-room-page': soon('ClassRoomPage'),
  '/detail-class-page': soon('DetailClassPage'),
  '/detail-meet-page': soon('DetailMeetPage'),
  '/schedule-presence-page': soon('SchedulePresencePage'),
  '/list-presence-page': soon('ListPresencePage'),
  '/manage-class-page': soon('ManageClassPage'),
  '/add-class-page': soon('AddClassPage'),
  '/add-meet-page': soon('AddMeetPage'),
  '/scan-member-meet-page': soon('ScanMemberMeetPage'),
}
