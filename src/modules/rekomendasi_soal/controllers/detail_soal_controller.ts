import { Remote } from '@/state/remote'
import { RekomendasiSoalRepository } from '../services/rekomendasi_soal_repository'

export class DetailSoalController {
  readonly item = new Remote(() => new RekomendasiSoalRepository().findRekomendasiSoal(this.id))

  constructor(private readonly id: string) {}
}
