/*
 * Fetches levels, achievements, rankings and daily earnings, and turns the answers into records.
 */
import { Repository } from '@/services/repository/repository'
import { readAll, record, whole } from '@/state/record'
import { CapaianHarianModel } from '../models/capaian_harian_model'
import { PencapaianLevelModel } from '../models/pencapaian_level_model'
import { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'
import { PointReffModel } from '../models/point_reff_model'
import { ProgresLevelModel } from '../models/progres_level_model'

/** Whose members a ranking compares; all of them without one. */
export type Lingkup = '' | 'Kwarda' | 'Kwarcab' | 'Kwarran' | 'Gudep'

const Total = record({ total_poin_harian: whole(0) })

/**
 * The methods are arrow functions because the controller hands them on unbound; as ordinary
 * methods they would lose "this".
 */
export class LevelActivityRepository extends Repository {
  getPointReff = () => this.list('user-level/ref-point', PointReffModel)
  getProgesLevel = () => this.certain('user-level/progress-level', ProgresLevelModel)
  getPencapaianLevel = () => this.list('user-level/list-pencapaian', PencapaianLevelModel)

  getPeringkatMingguan = async (getBy: Lingkup): Promise<PeringkatMingguanModel[]> => {
    // The empty scope becomes undefined rather than an empty string; "Kwarda" is sent as "kwarda".
    const query = { get_by: getBy.toLowerCase() || undefined }
    const rows = await this.list('user-level/list-peringkat', PeringkatMingguanModel, query)
    return rows.map((row, index) => {
      // A row without a position takes its place in the list: the third, for member 7, gets
      // position 3 and id "3/7". Adding the member keeps ids apart when a place is shared.
      const posisi = row.posisi ?? index + 1
      return { ...row, posisi, id: `${posisi}/${row.anggota_id}` }
    })
  }

  /** What was done today, and the points of all of it; without a limit, all lines. */
  getCapaianHarian = async (limit?: number) => {
    const answer = await this.get('user-level/capaian-harian', { limit })
    // The total stands beside the list in the answer, so it is read from the answer itself.
    const { total_poin_harian } = Total.fromJson(answer)
    return { total_poin_harian, capaian: readAll(answer.data ?? [], CapaianHarianModel.fromJson) }
  }
}
