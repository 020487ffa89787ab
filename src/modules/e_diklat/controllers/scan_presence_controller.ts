import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { explained } from '@/services/repository/unanswered'
import { refreshShown } from '@/state/shown'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { Nav } from '@/utils/navigation'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** Presence by codes: those on the cards of members, or that of the session. The camera waits for the dialogs. */
export class ScanPresenceController {
  private readonly repository = new EdiklatRepository()

  presenceFromAdmin(sesi: number, code: string) {
    return this.report(() => this.repository.presenceFromAdmin(sesi, memberIdOf(code)))
  }

  async presenceUser(code: string) {
    const page = Nav.key()
    const isDone = await this.report(() => this.repository.presenceUser(code))
    // Whoever did not wait has left the camera.
    if (isDone && page === Nav.key()) Nav.back()
  }

  private async report(send: () => Promise<unknown>) {
    try {
      // Without an answer they may be present all the same.
      await LoadingUtils.during(() => send().finally(() => void refreshShown()), { isSending: true })
    } catch (error) {
      const { message: subTitle } = explained(error)
      await CustomInfoDialog.show('Terjadi Kesalahan', { subTitle, image: DirectoryAsset.closeBulk })
      return false
    }
    await CustomInfoDialog.show('Presensi Berhasil', { image: DirectoryAsset.infoSuccess })
    return true
  }
}
