/*
 * Holds the list of applications in one state together with its search filter. The filter's form
 * joins the region fields with the section, and applying it renews the list. Each query then reads
 * the applied values through asked, which trims them for branch roles.
 */
import { SkkSkuGolongan } from '@/constants/enums/skk_sku_enums'
import { RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { CountedList } from '@/state/counted_list'
import { Filter } from '@/state/filter'
import { Field, Form } from '@/state/form'
import type { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'
import { type Saringan, type StatusPengajuan, VantrelGarudaRepository } from '../services/vantrel_garuda_repository'

const semua = { id: '', name: 'Semua' }
/**
 * The first entry has an empty id and stands for no restriction.
 */
export const listGolongan = [semua, ...Object.values(SkkSkuGolongan).map((name) => ({ id: name.toLowerCase(), name }))]

/** Some speak for a branch whose rights end at their own unit. */
const branches = {
  kwarcab: ['ka dewan kehormatan kwarcab', 'admin kwartir cabang'],
  kwarran: ['ka dewan kehormatan kwarran', 'admin kwarran'],
}
/**
 * Tries kwarcab first, so somebody with roles at both levels gets the wider one.
 */
const branch = () =>
  (['kwarcab', 'kwarran'] as const).find((level) => session().roleNames.some((role) => branches[level].includes(role)))

/** The applications in one state, of the bodies that somebody looks after. */
export class ListVantrelGarudaController {
  private readonly vantrelGarudaRepository = new VantrelGarudaRepository()
  readonly regions = new RegionChoice({ own: 'bounds', reach: branch() })
  readonly golongan = new Field<Saringan['golongan']>('Golongan', semua)
  /**
   * The form needs regions and golongan to be set already, so their order matters. The list is
   * declared later and is reached only inside the callback.
   */
  readonly filter: Filter<Saringan> = new Filter(
    new Form<Saringan>({ ...this.regions.fields, golongan: this.golongan }),
    () => this.pengajuan.list.renew(),
  )
  readonly pengajuan: CountedList<VantrelGarudaListModel, { total: number }> = new CountedList((query) =>
    this.vantrelGarudaRepository.getListPengajuan(this.status, query, this.asked),
  )

  constructor(private readonly status: StatusPengajuan) {}

  /** Branches ask by their own region alone. */
  private get asked(): Saringan {
    const { regions, filter } = this
    const { applied } = filter
    if (!regions.isFixed('kwarcab') || regions.isFixed('pangkalan')) return applied
    // With kwarcab fixed, only that is sent; with kwarran fixed too, kwarcab is dropped and
    // kwarran remains.
    return { ...applied, kwarda: undefined, kwarcab: regions.isFixed('kwarran') ? undefined : applied.kwarcab }
  }

  /** What the list is narrowed to, in words. */
  get filterText() {
    // "Semua" has an empty id and is left out. A fixed region is not named, as nobody chose it.
    const { golongan, kwarda, kwarcab } = this.filter.applied
    const body = this.regions.isFixed('kwarcab') ? undefined : (kwarcab ?? kwarda)
    return [golongan?.id && golongan.name, body?.name].filter(Boolean).join(', ')
  }

  resetFilter() {
    this.filter.reset()
    this.filter.apply()
  }
}
