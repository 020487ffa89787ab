/*
 * Loads the past transfers of one member as a remote list and fetches the detail of a single
 * transfer when asked.
 */
import { Remote } from '@/state/remote'
import { RiwayatMutasiRepository } from '../services/riwayat_mutasi_repository'

/** Where a member has been before. */
export class RiwayatMutasiController {
  private readonly riwayatMutasiRepository = new RiwayatMutasiRepository()
  readonly riwayat = new Remote(() => this.riwayatMutasiRepository.getListMutasi(this.anggotaId))

  constructor(private readonly anggotaId: number) {}

  getDetailMutasi(id: number) {
    return this.riwayatMutasiRepository.geDetailMutasi(id)
  }
}
