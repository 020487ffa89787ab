/*
 * Decides who may manage units, and lists the units of one area in a tab for each basis. The
 * filter gets `units.renew` to call, and each request reads `area`, which is derived from the
 * filter's applied values and not from those still being edited.
 */
import { RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import type { TingkatanListModel } from '@/models/tingkatan_list_model'
import { levels } from '@/services/repository/tingkatan_list_repository'
import { Filter } from '@/state/filter'
import { Field, Form, optional } from '@/state/form'
import { PagedTabs } from '@/state/paged_tabs'
import type { Basis } from '../models/saka_sako_model'
import { SakaSakoRepository } from '../services/saka_sako_repository'

/** Whether the person looks after the units of a headquarters. */
export function mayManageSakaSako() {
  const { user } = session()
  // For a `pengurus` the level alone decides, even if `is_admin` is set too.
  if (user?.is_pengurus === 1) return ['dolvek', 'kwarda', 'kwarcab'].includes(user.hak_edit_tingkatan)
  return !!user?.is_admin
}

/** The specialised units of one area, at first those of the person's own. */
export class SakaSakoController {
  private readonly repository = new SakaSakoRepository()
  readonly regions = new RegionChoice({ depth: 'kwarcab', own: 'start' })
  readonly units: PagedTabs<Basis, TingkatanListModel> = new PagedTabs((basis, query) =>
    this.repository.getListSakaSako(basis, query, this.area),
  )
  /**
   * Uses `regions` and `units` at once, so it must stay below them. `units` reads `area` only when
   * it requests.
   */
  readonly filter = new Filter(areaForm(this.regions), this.units.renew)

  get area() {
    // A region counts only at its level: "kwarda" sends `prov_id` but a blank `kab_id`, even if a
    // kwarcab is still held, and "nasional" sends both blank.
    const { level, kwarda, kwarcab } = this.filter.applied
    const isBranch = level === 'kwarcab'
    return {
      tingkatan: level,
      prov_id: (level !== 'nasional' && kwarda?.id) || '',
      kab_id: (isBranch && kwarcab?.id) || '',
    }
  }

  get areaLabel() {
    const { level, kwarda, kwarcab } = this.filter.applied
    const names: Record<string, string | undefined> = { kwarda: kwarda?.name, kwarcab: kwarcab?.name }
    // "kwarda" with the name "Bali" gives "KWARDA BALI"; "nasional" has no name and gives just
    // "NASIONAL".
    return `${level} ${names[level] ?? ''}`.trim().toUpperCase()
  }

  /** The headquarters of another level are chosen anew. */
  emptyArea() {
    this.regions.fields.kwarda.empty()
    this.regions.emptyBelow('kwarda')
  }
}

function areaForm({ fields: { kwarda, kwarcab } }: RegionChoice) {
  const hasLevel = levels.some((level) => level === session().user?.hak_edit_tingkatan)
  // Starts at the narrowest region that is filled, but at "nasional" if the person's level is not
  // a known one.
  const own = hasLevel && kwarcab.value ? 'kwarcab' : hasLevel && kwarda.value ? 'kwarda' : 'nasional'
  return new Form({ level: new Field('Kwartir', own, optional), kwarda, kwarcab })
}
