import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { SfhRepository } from '../services/sfh_repository'
import { BerandaSfhControlller } from './beranda_sfh_controller'

/** One course as the member goes through it. */
export class DetailKursusController {
  private readonly sfhRepository = new SfhRepository()
  readonly detailKursus = new Remote(() => this.getDetailKursus())
  private isPeserta = false

  constructor(private readonly idKursus: number) {}

  mulai() {
    // Who leaves the course goes back to where it was found.
    Nav.replace('/sfh-modul-page', this.idKursus)
  }
  /** The home beneath shows how far the member has come. */
  keluar() {
    if (Controllers.isRegistered(BerandaSfhControlller)) Controllers.find(BerandaSfhControlller).getListDataRiwayat()
  }

  async openModul(modulId: number) {
    await Nav.to('/detail-modul-page', { kursusId: this.idKursus, modulId })
    this.detailKursus.reload()
  }
  async openHasil() {
    await Nav.to('/hasil-akhir-page', this.idKursus)
    this.detailKursus.reload()
  }

  /** The back end shows a course to participants only. */
  private async getDetailKursus() {
    if (!this.isPeserta) await this.sfhRepository.getCreatePeserta()
    this.isPeserta = true
    return this.sfhRepository.getDetailKursus(this.idKursus)
  }
}
