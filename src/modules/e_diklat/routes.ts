/*
 * Sets out which view belongs to which e-diklat address and what it has to be given. Each view
 * sits behind a function with a dynamic `import()`, which is left to `page` to call. Pages about a
 * session take its id, and those about one participant's results take that person's id as well.
 * Where `given` stands, the caller hands over an object it already has, such as a row of a list,
 * and the type in the brackets is what the view can count on.
 */
import { custom, record, required, text, whole } from '@/state/record'
import { given, page, personal } from '@/utils/route'
import { Diklat, type DiklatModel } from './models/diklat_model'
import type { AssignmentListUserModel } from './models/participant_model'
import type { RecapMemberListModel } from './models/recap_model'
import type { TranskripModel } from './models/transkrip_model'

/** The own transcript of a training, or with a row of the list that of somebody else, which no address can name. */
const transkrip = personal(
  record({ id: required(whole()), nama: text(''), transkrip: custom((): TranskripModel | undefined => undefined) }),
  'transkrip',
)

/** A session. */
const sesi = required(whole())
/** What a participant has done in it. */
const hasil = record({ sesi, peserta: required(whole()) })

/**
 * The keys are what `Nav.to` and `PageProps` refer to, and `detail` in `ratings` repeats two of
 * them as plain strings, so a renamed address has to be changed there too. Both kinds of rating
 * share three views. The address settles which kind is meant through `fixed`:
 * `/assesment-user-page` and `/eval-user-page` both load `rating_user_page` with a session id, the
 * first with `asesmen` and the second with `evaluasi`.
 */
export const eDiklatRoutes = {
  '/e-diklat-page': page(() => import('./views/e_diklat_page'), { key: 'get-kegiatan' }),
  '/diklat-room-page': page(() => import('./views/diklat_room_page'), { takes: Diklat }),
  '/session-diklat-page': page(() => import('./views/session_detail_page'), { takes: sesi }),
  '/assignment-detail-page': page(() => import('./views/assignment_detail_page'), { takes: sesi }),
  '/assignment-user-detail-page': page(() => import('./views/assignment_user_detail_page'), {
    takes: given<{ sesi: number; person: AssignmentListUserModel }>(),
  }),
  '/exam-detail-page': page(() => import('./views/exam_detail_page'), { takes: sesi }),
  '/exam-user-detail-page': page(() => import('./views/exam_user_detail_page'), { takes: hasil }),
  '/exam-user-page': page(() => import('./views/exam_user_page'), { takes: sesi }),
  '/assesment-detail-page': page(() => import('./views/rating_detail_page'), {
    takes: sesi,
    fixed: { rating: 'asesmen' },
  }),
  '/assesment-user-detail-page': page(() => import('./views/rating_user_detail_page'), {
    takes: hasil,
    fixed: { rating: 'asesmen' },
  }),
  '/assesment-user-page': page(() => import('./views/rating_user_page'), {
    takes: sesi,
    fixed: { rating: 'asesmen' },
  }),
  '/presence-detail-page': page(() => import('./views/presence_detail_page'), { takes: sesi }),
  '/create-qr-page': page(() => import('./views/create_qr_page'), { takes: sesi }),
  '/scan-presence-page': page(() => import('./views/scan_presence_page'), { takes: sesi }),
  '/member-scan-presence-page': page(() => import('./views/member_scan_presence_page')),
  '/eval-detail-page': page(() => import('./views/rating_detail_page'), {
    takes: sesi,
    fixed: { rating: 'evaluasi' },
  }),
  '/eval-user-detail-page': page(() => import('./views/rating_user_detail_page'), {
    takes: hasil,
    fixed: { rating: 'evaluasi' },
  }),
  '/eval-user-page': page(() => import('./views/rating_user_page'), {
    takes: sesi,
    fixed: { rating: 'evaluasi' },
  }),
  '/transkrip-page': page(() => import('./views/transkrip_page'), { takes: given<DiklatModel>() }),
  '/transkrip-detail-page': page(() => import('./views/transkrip_detail_page'), { takes: transkrip }),
  '/member-recap-page': page(() => import('./views/member_recap_page'), { takes: given<DiklatModel>() }),
  '/detail-member-recap-page': page(() => import('./views/detail_member_recap_page'), {
    takes: given<RecapMemberListModel>(),
  }),
  '/kontingen-filter-page': page(() => import('./views/kontingen_filter_page'), { takes: given<DiklatModel>() }),
}
