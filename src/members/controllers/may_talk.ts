import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'

/** Parents only talk to those who look after the child's unit. */
export function mayTalkTo({ hak_edit_id_sekolah }: UserModel) {
  const { isParent, user } = session()
  const unit = Number(user?.sekolah_id)
  // A child without a unit has no leaders.
  return !isParent || (!!unit && unit === Number(hak_edit_id_sekolah))
}
