import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { SfhRepository } from '../services/sfh_repository'

export class DetailModulController {
  private readonly sfhRepository = new SfhRepository()
  readonly detailMateri = new Remote(() => this.sfhRepository.getDetailModul(this.modulId))
  readonly detailModul = new Remote(() => this.sfhRepository.getDetailModuldata(this.modulId))

  constructor(private readonly modulId: number) {}

  async openSubMateri(place: { kursusId: number; materiId: number; subMateriId: number }) {
    await Nav.to('/sub-materi-page', { ...place, modulId: this.modulId })
    this.detailMateri.reload()
  }
}
