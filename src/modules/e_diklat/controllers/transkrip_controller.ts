import { DirectoryAsset } from '@/constants/directory_asset'
import { downloadTable } from '@/services/repository/download'
import { orRepeat } from '@/services/repository/unanswered'
import { CountedList } from '@/state/counted_list'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Counts } from '../models/participant_model'
import type { BobotNilaiModel, TranskripModel } from '../models/transkrip_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

const LIMIT = 15

/** The marks of all who take part in a training. The back end works them out. */
export class TranskripController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<TranskripModel, Counts>(
    (query) => this.repository.getTranskripList(this.diklat, query),
    LIMIT,
  )
  readonly bobotNilai = new Remote(() => this.repository.getBobotNilai(this.diklat))

  constructor(private readonly diklat: number) {}

  refreshScore() {
    return runAction({
      run: () => this.repository.refreshScore(this.diklat).catch(orRepeat),
      after: this.people.list.reload,
      success: { message: 'Nilai Diperbarui', image: DirectoryAsset.infoSuccess },
    })
  }

  /** The marks of everybody, for a spreadsheet. */
  unduh(diklat: string) {
    return downloadTable(`Transkrip ${diklat}`, async () => {
      const all = await allPages(async (query) => (await this.repository.getTranskripList(this.diklat, query)).rows)
      const rows = all.map(({ nama, kontingen, kehadiran, nilai_ujian, nilai_tugas, total_nilai }) => [
        nama,
        kontingen,
        kehadiran,
        nilai_ujian,
        nilai_tugas,
        total_nilai,
      ])
      return [['Nama', 'Kwartir', 'Kehadiran', 'Ujian', 'Tugas', 'Nilai'], ...rows]
    })
  }

  /** The three are sent together: what somebody has changed of the others since they were read stays. */
  async updatePresentase(part: keyof BobotNilaiModel, percent: number) {
    const bobot = await this.repository.getBobotNilai(this.diklat)
    return this.repository.updatePresentase(this.diklat, { ...bobot, [part]: percent })
  }
}
