import { PagedList } from '@/state/paged_list'
import type { RiwayatAktivitasModel } from '../models/riwayat_aktivitas_model'
import { BiodataRepository } from '../services/biodata_repository'

/** Records have no numbers here. What is decided about one changes, and its place, too. */
const nameOf = ({ type, tanggal_terima, desc }: RiwayatAktivitasModel) => [type, tanggal_terima, desc].join('/')

/** What a member has done, the latest first. */
export class RiwayatAktivitasController {
  readonly biodataRepository = new BiodataRepository()
  readonly riwayat = new PagedList(async ({ page }) => {
    const rows = await this.biodataRepository.getRiwayatAnggota(this.anggotaId, page - 1)
    const names = rows.map(nameOf)
    return rows.map((row, index) => {
      const equal = names.slice(0, index).filter((name) => name === names[index])
      return { ...row, id: `${names[index]}/${equal.length}` }
    })
  }, 5)

  constructor(private readonly anggotaId: number) {}
}
