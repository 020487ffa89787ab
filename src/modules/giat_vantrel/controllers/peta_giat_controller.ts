import { Remote } from '@/utils/remote'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { isPenyelenggara } from './hak_kelola'

/** The maps of an event, if one is chosen. */
export class PetaGiatController {
  private readonly repository = new AllKegiatanRepository()
  readonly peta = new Remote(async () => {
    const { id } = this
    const peta = id && (await this.repository.getPeta(id))
    if (!peta) return []
    this.canAdd = isPenyelenggara(await this.repository.getDetailKegiatan(id))
    return peta
  })
  canAdd = false

  constructor(private readonly id?: number) {}
}
