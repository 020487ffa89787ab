/*
 * Fetches the update state and then shows one of two dialogs.
 */
import { UpdateDialog } from '@/components/dialogs/update_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { runAction } from '@/state/run_action'
import { DialogUtils } from '@/utils/dialog_utils'
import { getForceUpdate } from '@/utils/remote_config'

export const checkUpdate = () =>
  runAction({
    isReading: true,
    run: getForceUpdate,
    // Without a needed update the message names the store's version: a storeVersion of 2.1.0 reads
    // v2.1.0.
    after: (update) =>
      update.needUpdate
        ? UpdateDialog.show(update)
        : DialogUtils.showInfoDialog({
            message: `v${update.storeVersion}`,
            image: DirectoryAsset.infoSuccess,
            subTitle: 'Anda sudah menggunakan aplikasi versi terbaru',
          }),
  })
