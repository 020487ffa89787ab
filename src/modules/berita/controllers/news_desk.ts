import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import type { RequestError } from '@/services/repository/request'
import type { ConfirmOptions, InfoOptions } from '@/utils/dialog_utils'

/** Publishes news without asking anybody, and decides on that of others. */
export function isNationalEditor() {
  const { isAdminPendataan, isAdminDolvek, isAdminDuridadi } = session()
  return isAdminPendataan || isAdminDolvek || isAdminDuridadi
}
/** Sits on the board of a headquarters or unit, and decides on the news from there. */
export const isApprover = () => session().user?.is_pengurus === 1

/** What the news desk asks before it does something. */
export const ask = (title: string, isRed = false): ConfirmOptions => ({
  title,
  isRed,
  textButtonCancel: 'Batal',
  textButtonConfirm: 'Konfirmasi',
})

export const done = (message: string): InfoOptions => ({ message, image: DirectoryAsset.infoSuccess })

/** What it says when that has failed: a refusal has a reason, a back end in trouble has none. */
export function sorry(error: Error): InfoOptions {
  const { status = 500, message } = error as RequestError
  return {
    message: 'Mohon maaf',
    subTitle: status < 500 ? message : 'Terjadi gangguan jaringan, coba lagi beberapa saat.',
    image: DirectoryAsset.closeBulk,
  }
}
