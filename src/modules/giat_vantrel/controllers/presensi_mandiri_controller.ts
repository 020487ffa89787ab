import { DirectoryAsset } from '@/constants/directory_asset'
import { explained, isUndecided } from '@/services/repository/unanswered'
import { DialogUtils } from '@/utils/dialog_utils'
import { KeptPlace } from '@/utils/kept_place'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import { GiatPresensiRepository } from '../services/giat_presensi_repository'

/** A participant says with the organisers' code that they are there. Without an answer the phone keeps the code. */
export class PresensiMandiriController {
  private readonly repository: GiatPresensiRepository
  private readonly place: KeptPlace
  /** What waits to be sent again. */
  kode: string

  constructor(aktivitas: number, sesi: number, noUrut: number) {
    this.repository = new GiatPresensiRepository({ aktivitas, sesi, noUrut })
    this.place = new KeptPlace((whose) => `MervosaBox.kode/${whose}/${aktivitas}/${sesi}`)
    this.kode = this.place.read() ?? ''
  }

  async kirim(kode: string, peserta: number) {
    this.place.write(kode)
    try {
      await LoadingUtils.during(() => this.repository.presensiPeserta(kode, peserta), { isSending: true })
    } catch (error) {
      SoundUtils.alertFailed()
      const { message: subTitle } = explained(error)
      if (isUndecided(error)) {
        this.kode = kode
        return MessageUtils.failed(subTitle)
      }
      this.lupakan()
      return DialogUtils.showInfoDialog({ message: 'Presensi Gagal', subTitle, image: DirectoryAsset.infoFailed })
    }
    this.lupakan()
    SoundUtils.alertSuccess()
    Nav.back()
    DialogUtils.showInfoDialog({ message: 'Presensi Berhasil', image: DirectoryAsset.infoSuccess })
  }

  /** Another code can be read in place of the one that is kept. */
  lupakan() {
    this.kode = ''
    this.place.clear()
  }
}
