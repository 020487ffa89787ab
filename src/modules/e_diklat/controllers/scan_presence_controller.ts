import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { explained } from '@/services/repository/unanswered'
import { doubtShown, refreshShown } from '@/state/shown'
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
    const page = Nav.key()
    // Without an answer they may be present all the same. The page below the camera asks when it is back.
    const doubt = () => void (page === Nav.key() ? doubtShown() : refreshShown())
    try {
      await LoadingUtils.during(() => send().finally(doubt), { isSending: true })
    } catch (error) {
      const { message: subTitle } = explained(error)
      await CustomInfoDialog.show('Terjadi Kesalahan', { subTitle, image: DirectoryAsset.closeBulk })
      return false
    }
    await CustomInfoDialog.show('Presensi Berhasil', { image: DirectoryAsset.infoSuccess })
    return true
  }
}
