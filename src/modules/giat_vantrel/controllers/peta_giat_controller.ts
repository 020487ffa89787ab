/*
 * Loads the maps of an event together with the event itself, which decides whether the person may
 * add one.
 */
import { Remote } from '@/state/remote'
import type { KegiatanModel } from '../models/kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { isPenyelenggara } from './hak_kelola'

/** The maps of an event, if one is chosen. */
export class PetaGiatController {
  private readonly repository = new AllKegiatanRepository()
  readonly peta = new Remote(async () => {
    const { id, repository } = this
    if (!id) return []
    const [peta, kegiatan] = await Promise.all([repository.getPeta(id), repository.getDetailKegiatan(id)])
    // Without an answer for the maps the list is empty, and kegiatan stays as it was.
    if (!peta) return []
    this.kegiatan = kegiatan
    return peta
  })
  private kegiatan?: KegiatanModel = undefined

  constructor(private readonly id?: number) {}

  /**
   * False until a load has brought the event, and without an id.
   */
  get canAdd() {
    return !!this.kegiatan && isPenyelenggara(this.kegiatan)
  }
}
