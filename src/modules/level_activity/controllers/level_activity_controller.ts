import { session } from '@/controllers/user_controller'
import { PagedTabs } from '@/state/paged_tabs'
import { Remote } from '@/state/remote'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import type { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'
import { LevelActivityRepository, type Lingkup } from '../services/level_activity_repository'

/** How many lines of the day the dashboard asks for. */
const FEW = 4

/** What the signed-in member has earned by being active. */
export class LevelActivityController {
  private readonly repository = new LevelActivityRepository()
  readonly progresLevel = new Remote(this.repository.getProgesLevel)
  readonly pointReff = new Remote(this.repository.getPointReff)
  readonly pencapaian = new Remote(this.repository.getPencapaianLevel)
  readonly capaianHarian = new Remote(() => this.repository.getCapaianHarian(FEW))
  readonly semuaCapaian = new Remote(() => this.repository.getCapaianHarian())
  /** A ranking comes as a whole. */
  readonly peringkatMingguan = new PagedTabs<Lingkup, PeringkatMingguanModel>(
    this.repository.getPeringkatMingguan,
    Number.POSITIVE_INFINITY,
  )

  onRefresh() {
    return Promise.all([
      this.progresLevel.reload(),
      this.capaianHarian.reload(),
      this.peringkatMingguan.of('').reload(),
    ])
  }
}

export const isOwn = ({ anggota_id }: PeringkatMingguanModel) =>
  anggota_id !== undefined && anggota_id === session().user?.id

/** The levels begin anew with each year. */
export const getLastMomentOfCurrentYear = () =>
  DateHelper.simpleDate(new Date(getTimeNow().getFullYear(), 11, 31, 23, 59, 59, 999))
