import { type RecordOf, record, required, text, whole } from '@/state/record'
import { UserApproval, UserDetail } from './approval_user_model'

const Penghargaan = record({ name: text(''), jenis: text(''), description: text('') })

/** An award that a member says to have received. */
export const ApprovalPenghargaanModel = record({
  id: required(whole()),
  anggota_id: whole(),
  tanggal_terima: text(''),
  image_url: text(),
  status_approve: text(''),
  /** 0 until somebody has decided. */
  approved_by: whole(),
  user: UserDetail.optional(),
  user_approval: UserApproval.optional(),
  penghargaan: Penghargaan.optional(),
})
export type ApprovalPenghargaanModel = RecordOf<typeof ApprovalPenghargaanModel>
