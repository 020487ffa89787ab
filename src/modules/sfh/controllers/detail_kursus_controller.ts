import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { SfhRepository } from '../services/sfh_repository'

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
  openModul(modulId: number) {
    Nav.to('/detail-modul-page', { kursusId: this.idKursus, modulId })
  }
  openHasil() {
    Nav.to('/hasil-akhir-page', this.idKursus)
  }

  /** The back end shows a course to participants only. */
  private async getDetailKursus() {
    if (!this.isPeserta) await this.sfhRepository.getCreatePeserta()
    this.isPeserta = true
    return this.sfhRepository.getDetailKursus(this.idKursus)
  }
}
