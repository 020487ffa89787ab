import { record, required, text, whole } from '@/state/record'
import { soon } from '@/utils/route'

/** A meeting, a task or an exam, as a notification tells of it. */
const takes = record({ from: required(text()), id: required(whole()) })

export const eDiklatRoutes = {
  '/e-diklat-page': soon('EDiklatPage'),
  '/diklat-room-page': soon('DiklatRoomPage'),
  '/session-diklat-page': soon('SessionDetailPage'),
  '/assignment-detail-page': soon('AssignmentDetailPage'),
  '/assignment-user-detail-page': soon('AssignmentUserDetailPage'),
  '/exam-detail-page': soon('ExamDetailPage'),
  '/exam-user-detail-page': soon('ExamUserDetailPage'),
  '/exam-user-page': soon('ExamUserPage'),
  '/assesment-detail-page': soon('AssesmentDetailPage'),
  '/assesment-user-detail-page': soon('AssesmentUserDetailPage'),
  '/assesment-user-page': soon('AssesmentUserPage'),
  '/presence-detail-page': soon('PresenceDetailPage'),
  '/create-qr-page': soon('CreateQRPage'),
  '/scan-presence-page': soon('ScanPresencePage'),
  '/member-scan-presence-page': soon('MemberScanPresencePage'),
  '/eval-detail-page': soon('EvalDetailPage'),
  '/eval-user-detail-page': soon('EvalUserDetailPage'),
  '/eval-user-page': soon('EvalUserPage'),
  '/transkrip-page': soon('TranskripPage'),
  '/transkrip-detail-page': soon('TranskripDetailPage'),
  '/member-recap-page': soon('MemberRecapPage'),
  '/detail-pertemuan-page': soon('DetailPertemuanPage', { takes }),
  '/ujian-e-diklat-page': soon('UjianEDiklatPage', { takes }),
  '/detail-member-recap-page': soon('DetailMemberRecapPage'),
  '/kontingen-filter-page': soon('KontingenFilterPage'),
}
