import { BackHandler } from 'react-native'
import { LoadingUtils } from '@/utils/loader'
import { getMaintenece } from '@/utils/remote_config'
import { CustomInfoDialog } from './custom_info_dialog'

export const MaintenanceDialog = {
  /** Its button closes the app. Where the system does not allow that, the dialog stays until the work is done. */
  async show(): Promise<void> {
    await CustomInfoDialog.show('Dalam Pemeliharaan', {
      subTitle: 'Mohon maaf, aplikasi  Dolvek sedang dalam pemeliharaan. Kami akan kembali beberapa saat lagi',
      isDismissable: false,
    })
    if (!(await LoadingUtils.during(getMaintenece))) return
    BackHandler.exitApp()
    return MaintenanceDialog.show()
  },
}
