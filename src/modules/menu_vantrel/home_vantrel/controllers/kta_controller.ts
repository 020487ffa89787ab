import { session } from '@/controllers/user_controller'
import type { Kta } from '@/models/kta'
import { Preferences } from '@/utils/preferences'
import { Remote } from '@/utils/remote'
import { runAction } from '@/utils/run_action'
import { BiodataRepository } from '../services/biodata_repository'

/** A member's card. The own one is kept on the device: where cards are asked for there is often no network. */
export class KtaController {
  readonly biodataRepository = new BiodataRepository()
  readonly card = new Remote(() => this.load())

  constructor(private readonly anggotaId: number) {
    const kept = Preferences.getKta()
    if (kept?.id === anggotaId) this.card.recall(kept)
  }

  downloadTranskrip({ id, nama }: Kta) {
    const name = `TRANSKRIP-VANTREL-${nama} - ${Date.now()}.pdf`
    return runAction({
      run: () => this.biodataRepository.download(`transkrip-vantrel/download/${id}`, name),
      success: 'Dokumen berhasil diunduh',
      failure: 'Dokumen gagal diunduh',
    })
  }

  private async load(): Promise<Kta> {
    const profile = await this.biodataRepository.getDataProfilVantrel(this.anggotaId)
    const { nama = '', nta = '', jenis_kta = '', profile_pic: foto, golongan, sekolah } = profile
    const { user } = session()
    const card = { id: this.anggotaId, nama, nta, jenis_kta, foto, golongan: golongan?.name, pangkalan: sekolah?.name }
    if (user?.id === this.anggotaId) Preferences.addKta({ ...card, userId: user.userId })
    return card
  }
}
