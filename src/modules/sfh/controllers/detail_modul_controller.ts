/*
 * Loads one module in two separate requests, its materials and its description, and opens a single
 * item of it.
 */
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { SfhRepository } from '../services/sfh_repository'

export class DetailModulController {
  private readonly sfhRepository = new SfhRepository()
  /**
   * SubMateriController looks this controller up by modulId and walks the items held here.
   */
  readonly detailMateri = new Remote(() => this.sfhRepository.getDetailModul(this.modulId))
  readonly detailModul = new Remote(() => this.sfhRepository.getDetailModuldata(this.modulId))

  constructor(private readonly modulId: number) {}

  openSubMateri(place: { kursusId: number; materiId: number; subMateriId: number }) {
    Nav.to('/sub-materi-page', { ...place, modulId: this.modulId })
  }
}
