import { alsoAs, type RecordOf, record, required, text, whole } from '@/state/record'
import { UserApproval, UserDetail } from './approval_user_model'

const Pangkalan = record({ name: text('') })

/** That a member was at a unit. Without the time of coming it is that of leaving. */
export const ApprovalAbsensiModel = record({
  id: required(whole()),
  id_anggota: whole(),
  tanggal: text(''),
  jam_masuk: alsoAs(text(''), 'jam_keluar'),
  pangkalan: Pangkalan.optional(),
  user: UserDetail.optional(),
  /** Who has recorded it. */
  user_approval: UserApproval.optional(),
})
export type ApprovalAbsensiModel = RecordOf<typeof ApprovalAbsensiModel>
