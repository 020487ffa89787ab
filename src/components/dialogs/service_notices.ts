import { getForceUpdate, getMaintenece } from '@/utils/remote_config'
import { cprint } from '@/utils/utility'
import { MaintenanceDialog } from './maintenance_dialog'
import { UpdateDialog } from './update_dialog'

/** Says which newer version there is. */
export async function showUpdateDialog() {
  try {
    const update = await getForceUpdate()
    if (update.needUpdate) await UpdateDialog.show(update)
  } catch (error) {
    cprint(error, { errorIn: 'showUpdateDialog' })
  }
}

/** Says that the back end rests. */
export async function showMaintenance() {
  if (await getMaintenece()) await MaintenanceDialog.show()
}
