import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { BiodataRepository } from '@/modules/menu_vantrel/home_vantrel/services/biodata_repository'
import { explained } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'

/** `code` is what the certificate bears: the content of its QR code. */
export type Preview = { sertifikat: ReturnType<typeof SafeFromHarmModel.toJson>; code: string }

/** The safeguarding certificates of the signed-in member. */
export class SertifikatController {
  readonly biodataRepository = new BiodataRepository()
  readonly listSafeFromHarm = new Remote(this.biodataRepository.getSafeFromHarmList)
  /** Whether the person had it before the first try to add it, by its code. */
  private readonly wasHeld = new Map<string, boolean>()

  /** Hands over the certificate with this code, or says why there is none. */
  getPreviewSertif(text: string, show: (preview: Preview) => void) {
    // Keyboards put a blank after a word that they complete.
    const code = text.trim()
    return orExplain(async () => {
      const sertifikat = await LoadingUtils.during(() => this.biodataRepository.getPreviewSertifikat(code))
      show({ sertifikat: SafeFromHarmModel.toJson(sertifikat), code })
    })
  }

  onClaimSertifikat(preview: Preview) {
    return orExplain(async () => {
      await LoadingUtils.during(() => this.claim(preview), { isSending: true }).finally(
        () => void this.listSafeFromHarm.reload(),
      )
      Nav.back()
      CustomInfoDialog.show('Berhasil disimpan', { image: DirectoryAsset.success })
    })
  }

  private async claim({ sertifikat: { id }, code }: Preview) {
    const { claimSertifikat, getSafeFromHarmList } = this.biodataRepository
    const isHeld = async () => !!id && (await getSafeFromHarmList()).some((one) => one.id === id)
    if (!this.wasHeld.has(code)) this.wasHeld.set(code, await isHeld())
    await claimSertifikat(code).catch(async (error) => {
      // A try whose answer was lost may have added it.
      if (this.wasHeld.get(code) || !(await isHeld())) throw error
    })
    this.wasHeld.delete(code)
  }
}

/** The scanner waits until the reason of a failure has been read. */
async function orExplain(work: () => Promise<void>) {
  try {
    await work()
  } catch (error) {
    await CustomInfoDialog.show(explained(error).message, { image: DirectoryAsset.close, isDismissable: false })
  }
}
