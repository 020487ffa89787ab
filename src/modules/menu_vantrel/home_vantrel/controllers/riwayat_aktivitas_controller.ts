import { PagedList } from '@/state/paged_list'
import { BiodataRepository } from '../services/biodata_repository'

/** What a member has done, the latest first. */
export class RiwayatAktivitasController {
  readonly biodataRepository = new BiodataRepository()
  readonly riwayat = new PagedList(async ({ page, limit }) => {
    const rows = await this.biodataRepository.getRiwayatAnggota(this.anggotaId, page - 1)
    return rows.map((row, index) => ({ ...row, id: page * limit + index }))
  }, 5)

  constructor(private readonly anggotaId: number) {}
}
