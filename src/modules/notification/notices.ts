import { libraryNotices } from '@/bookshelf/notices'
import { approvalNotices } from '@/modules/approval/notices'
import { atasNotices } from '@/modules/atas/notices'
import { beritaNotices } from '@/modules/berita/notices'
import { eDiklatNotices } from '@/modules/e_diklat/notices'
import { giatVantrelNotices } from '@/modules/giat_vantrel/notices'
import { mutasiNotices } from '@/modules/menu_vantrel/mutasi/notices'
import { tpodNotices } from '@/modules/menu_vantrel/tpod/notices'
import { pencapaianNotices } from '@/modules/pencapaian/notices'
import { vadozaravNotices } from '@/modules/vadozarav/notices'
import { vantrelGarudaNotices } from '@/modules/vantrel_garuda/notices'
import type { Line, Notice, Notices } from '@/utils/notice'
import { cprint } from '@/utils/utility'
import type { NotificationModel } from './models/notification_model'
import { socialNotices } from './social_notices'

/** Every kind of notification by its name. Those of a feature stand with the feature. */
export const notices: Notices = {
  ...socialNotices,
  ...beritaNotices,
  ...libraryNotices,
  ...approvalNotices,
  ...pencapaianNotices,
  ...vantrelGarudaNotices,
  ...mutasiNotices,
  ...giatVantrelNotices,
  ...eDiklatNotices,
  ...vadozaravNotices,
  ...tpodNotices,
  ...atasNotices,
}

/** A push of these leads to the list, where the row says more and leads on. */
export const listed = [
  'REPOST',
  'KEGIATAN_DELETED',
  'KEGIATAN_UPDATED',
  'ABSENSI_CHECKIN',
  'ABSENSI_CHECKOUT',
  'TWEET_KEGIATAN',
  'TWEET_KEGIATAN_APPROVED',
  'TWEET_KEGIATAN_REJECTED',
  'SURAT_MASUK_DITERUSKAN',
  'SURAT_MASUK_NEED_TINJAU_ULANG',
  'SURAT_KELUAR_SELESAI',
  'NOTA_NEED_TINJAU_ULANG',
  'NOTA_DITERIMA',
  'TPOD_NEED_APPROVE',
  'SKU_KENAIKAN_REJECTED',
  'VANTREL_GARUDA_NEED_APPROVE',
  'VANTREL_GARUDA_APPROVED',
  'VANTREL_GARUDA_REJECTED',
  'TMS_SESI',
  'TMS_UJIAN',
  'TMS_TUGAS',
].map((kind) => `NOTIFICATION_${kind}`)

/** A notification as it reads, with its record and its row of the table. */
export type Told = NotificationModel & { id: string; notice: Notice<unknown>; record: unknown; line: () => Line }

const isRecord = (model: unknown) => typeof model === 'object' && !!model

/** Whether this app tells of such a notification, as long as there is what it is about. */
export const isTold = ({ type }: NotificationModel) => !!notices[type]?.line

/** Nothing can be told of what is unknown, nor of a record that is no longer there. */
export function toldOf(entry: NotificationModel): Told[] {
  const { type, key, updated_at, model, listUser: users } = entry
  const notice = notices[type]
  const { line } = notice ?? {}
  if (!notice || !line) return []
  if (notice.model && !notice.isPlain && !isRecord(model)) return []
  try {
    const record = notice.model?.fromJson(isRecord(model) && !Array.isArray(model) ? model : {})
    const id = [type, key, updated_at, ...(users ?? []).map(({ userId }) => userId)].join('/')
    return [{ ...entry, id, notice, record, line: () => line(record, { users }) }]
  } catch (error) {
    cprint(error, { errorIn: type })
    return []
  }
}
