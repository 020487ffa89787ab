import { Remote } from '@/state/remote'
import type { KegiatanModel } from '../models/kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { isPenyelenggara } from './hak_kelola'

/** The maps of an event, if one is chosen. */
export class PetaGiatController {
  private readonly repository = new AllKegiatanRepository()
  readonly peta = new Remote(async () => {
    const { id } = this
    const peta = id && (await this.repository.getPeta(id))
    if (!peta) return []
    this.kegiatan = await this.repository.getDetailKegiatan(id)
    return peta
  })
  private kegiatan?: KegiatanModel = undefined

  constructor(private readonly id?: number) {}

  get canAdd() {
    return !!this.kegiatan && isPenyelenggara(this.kegiatan)
  }
}
