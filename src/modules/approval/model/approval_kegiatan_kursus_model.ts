import { type RecordOf, record, required, text, whole } from '@/state/record'
import { UserApproval, UserDetail } from './approval_user_model'

const KegiatanDetail = record({ name: text('') })

/** An activity or a course in which a member says to have taken part. */
export const ApprovalKegiatanKursusModel = record({
  id: required(whole()),
  anggota_id: whole(),
  sebagai: text(''),
  tempat: text(''),
  tanggal_terima: text(''),
  status_approve: text(''),
  /** 0 until somebody has decided. */
  approved_by: whole(),
  user: UserDetail.optional(),
  user_approval: UserApproval.optional(),
  kegiatan: KegiatanDetail.optional(),
})
export type ApprovalKegiatanKursusModel = RecordOf<typeof ApprovalKegiatanKursusModel>
