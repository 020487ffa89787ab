import { SkkSkuGolongan } from '@/constants/enums/skk_sku_enums'
import { RegionChoice } from '@/controllers/region_choice'
import { CountedList } from '@/utils/counted_list'
import { Filter } from '@/utils/filter'
import { Field, Form, optional } from '@/utils/form'
import type { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'
import { type Saringan, type StatusPengajuan, VantrelGarudaRepository } from '../services/vantrel_garuda_repository'

export const listGolongan = Object.values(SkkSkuGolongan).map((name) => ({ id: name.toLowerCase(), name }))

/** The applications in one state, of the bodies that somebody looks after. */
export class ListVantrelGarudaController {
  private readonly vantrelGarudaRepository = new VantrelGarudaRepository()
  readonly regions = new RegionChoice({ own: 'bounds' })
  readonly golongan = new Field<Saringan['golongan']>('Golongan', undefined, optional)
  readonly filter: Filter<Saringan> = new Filter(
    new Form<Saringan>({ ...this.regions.fields, golongan: this.golongan }),
    () => this.pengajuan.list.renew(),
  )
  readonly pengajuan: CountedList<VantrelGarudaListModel, { total: number }> = new CountedList((query) =>
    this.vantrelGarudaRepository.getListPengajuan(this.status, query, this.filter.applied),
  )

  constructor(private readonly status: StatusPengajuan) {}

  /** What the list is narrowed to, in words. */
  get filterText() {
    const { golongan, ...regions } = this.filter.applied
    const chosen = this.regions.levels.flatMap((level) => (this.regions.isFixed(level) ? [] : (regions[level] ?? [])))
    return [golongan, ...chosen].flatMap((choice) => choice?.name ?? []).join(', ')
  }

  resetFilter() {
    this.filter.reset()
    this.filter.apply()
  }
}
