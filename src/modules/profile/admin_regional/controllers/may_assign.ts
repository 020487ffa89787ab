import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'

/** Who gives the offices of the top achievers' programme. */
export const mayAssign = ({ is_admin }: UserModel) => is_admin || session().isAdminNasionalAtas
