/*
 * Loads one proposal by its id, handing Remote the row that a list already holds, or undefined, as
 * the known value.
 */
import { Remote } from '@/state/remote'
import type { ItemRekomendasiSoalModel } from '../models/item_rekomendasi_soal_model'
import { RekomendasiSoalRepository } from '../services/rekomendasi_soal_repository'
import { listedSoal } from './soal_controller'

export class DetailSoalController {
  readonly item: Remote<ItemRekomendasiSoalModel>

  constructor(id: string) {
    this.item = new Remote(() => new RekomendasiSoalRepository().findRekomendasiSoal(id), { known: listedSoal(id) })
  }
}
