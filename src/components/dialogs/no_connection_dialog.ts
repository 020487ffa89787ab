import { DirectoryAsset } from '@/constants/directory_asset'
import { OFFLINE, RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'
import { CustomInfoDialog } from './custom_info_dialog'

/** Nobody has answered. A back end in trouble says so itself. */
export const showNoConnectionDialog = (error?: unknown) =>
  CustomInfoDialog.show('Mohon Maaf', {
    image: DirectoryAsset.closeBulk,
    isPrimary: true,
    subTitle: error instanceof RequestError && !isUnanswered(error) ? error.message : OFFLINE,
  })
