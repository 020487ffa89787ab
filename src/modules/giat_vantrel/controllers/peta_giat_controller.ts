import { Remote } from '@/utils/remote'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { isPenyelenggara } from './hak_kelola'

/** The maps of an event, if one is chosen. */
export class PetaGiatController {
  private readonly repository = new AllKegiatanRepository()
  readonly peta = new Remote(async () => {
    const { id } = this
    if (!id) return []
    const [peta, kegiatan] = await Promise.all([this.repository.getPeta(id), this.repository.getDetailKegiatan(id)])
    this.isOwn = isPenyelenggara(kegiatan)
    return peta
  })
  isOwn = false

  constructor(private readonly id?: number) {}
}
