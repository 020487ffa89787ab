import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import type { ConfirmOptions, InfoOptions } from '@/utils/dialog_utils'
import type { ManageBeritaModel } from '../models/manage_berita_model'

/** Publishes news without asking anybody, and decides on that of others. */
export function isNationalEditor() {
  const { isAdminPendataan, isAdminDolvek, isAdminDuridadi } = session()
  return isAdminPendataan || isAdminDolvek || isAdminDuridadi
}
/** Sits on the board of a headquarters or unit, and decides on the news from there. */
export const isApprover = () => session().user?.is_pengurus === 1

export const APPROVED = 1

/** Who has approved an article answers for it, so its author leaves it alone from then on. */
export const isSettled = ({ status }: ManageBeritaModel) => status === APPROVED && !isNationalEditor()

/** What the news desk asks before it does something. */
export const ask = (title: string, isRed = false): ConfirmOptions => ({
  title,
  isRed,
  textButtonCancel: 'Batal',
  textButtonConfirm: 'Konfirmasi',
})

export const done = (message: string): InfoOptions => ({ message, image: DirectoryAsset.infoSuccess })
