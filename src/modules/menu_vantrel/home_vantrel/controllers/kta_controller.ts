/*
 * Fills a card from the copy on the device if there is one for this member, and otherwise from the
 * member's profile, which `load` reduces to the fields that the card needs.
 */
import { session } from '@/controllers/user_controller'
import type { Kta } from '@/models/kta'
import { downloadOwnFile } from '@/services/repository/download'
import { Remote } from '@/state/remote'
import { Preferences } from '@/utils/preferences'
import { BiodataRepository } from '../services/biodata_repository'

/** A member's card. The own one is kept on the device: where cards are asked for there is often no network. */
export class KtaController {
  readonly biodataRepository = new BiodataRepository()
  readonly card = new Remote(() => this.load())

  constructor(private readonly anggotaId: number) {
    const kept = Preferences.getKta()
    // The kept card may belong to somebody else, so it is used only if the number matches.
    if (kept?.id === anggotaId) this.card.recall(kept)
  }

  downloadTranskrip({ id, nama }: Kta) {
    return downloadOwnFile(`transkrip-vantrel/download/${id}`, `TRANSKRIP-VANTREL-${nama}`, 'pdf')
  }

  private async load(): Promise<Kta> {
    const profile = await this.biodataRepository.getDataProfilVantrel(this.anggotaId)
    const { nama = '', nta = '', jenis_kta = '', profile_pic: foto, golongan, sekolah } = profile
    const { user } = session()
    const card = { id: this.anggotaId, nama, nta, jenis_kta, foto, golongan: golongan?.name, pangkalan: sekolah?.name }
    // Reached only after the profile has arrived, so a failed request leaves the kept card as it
    // was. `userId` is stored too, because the page compares it before it knows the member's
    // number.
    if (user?.id === this.anggotaId) Preferences.addKta({ ...card, userId: user.userId })
    return card
  }
}
