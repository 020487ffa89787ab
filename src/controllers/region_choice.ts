import { observable } from 'mobx'
import { ConfigApps } from '@/config/config_apps'
import { NameIdModel } from '@/models/name_id_model'
import type { UserModel } from '@/models/user_model'
import {
  type Level,
  levels,
  type RegionIds,
  TingkatanListRepository,
} from '@/services/repository/tingkatan_list_repository'
import type { Filter } from '@/state/filter'
import { Field, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { session } from './user_controller'

type Options = {
  /** The lowest level that is asked for. */
  depth?: Level
  /** A check says in words of its own what is missing. */
  isRequired?: boolean | ((chosen: unknown, label: string) => string | undefined)
  /**
   * What the bodies of the signed-in person are to the choice: where it begins, the bounds that the person's rights
   * set to it, or all of it. The page has to wait for the person's profile.
   */
  own?: 'start' | 'bounds' | 'all'
  /** How far up a role of the person reaches, whatever the person's rights are. */
  reach?: Level
  labels?: Partial<Record<Level, string>>
  /** Whoever does not find the unit writes its name: it has no id then. */
  canType?: boolean
}
export type ChosenRegions = Record<Level, NameIdModel | undefined>

const names = { kwarda: 'Kwarda', kwarcab: 'Kwarcab', kwarran: 'Kwarran', pangkalan: 'Gudep / Pangkalan' }

/** A body of each level, chosen from those of the one above it. `fields` go into the form that they belong to. */
export class RegionChoice {
  readonly levels: readonly Level[]
  /** There when a unit may be written, and on while it is. */
  readonly typed?: Field<boolean>
  readonly fields: { [L in Level]: Field<ChosenRegions[L]> }
  private readonly lists: Partial<Record<Level, { upper: string; items: Remote<NameIdModel[]> }>> = {}
  /** The lowest level that is fixed. */
  private readonly bound
  private readonly isOwn: boolean

  constructor({ depth = 'pangkalan', isRequired = false, own, reach, labels, canType }: Options = {}) {
    // All guests share one account, whose home says nothing of theirs.
    const user = own && !session().isGuest ? session().user : undefined
    this.levels = levels.slice(0, levels.indexOf(depth) + 1)
    const highest = reach ? levels.indexOf(reach) : levels.length
    const first = user && ownBodies(user)
    // A filter asks for what is known. A form takes no body without those above it.
    const known = own === 'bounds' && !isRequired ? levels.length : knownIn(first)
    const rank = own ? Math.min(own === 'all' ? levels.length : rankOf(user), known, highest) : -1
    this.bound = observable.box(own === 'start' ? -1 : rank)
    this.isOwn = own === 'all'
    if (canType) this.typed = new Field('Tidak menemukan Gudep/Pangkalan ?', false, optional)
    const field = (level: Level) => {
      const place = this.levels.indexOf(level)
      const initial = place >= 0 && place <= rank ? first?.[level] : undefined
      const check = isRequired === true ? undefined : isRequired || optional
      return new Field(labels?.[level] ?? names[level], initial, place >= 0 ? check : optional)
    }
    this.fields = {
      kwarda: field('kwarda'),
      kwarcab: field('kwarcab'),
      kwarran: field('kwarran'),
      pangkalan: field('pangkalan'),
    }
  }

  isFixed(level: Level) {
    return levels.indexOf(level) <= this.bound.get()
  }

  /** What a level is chosen from. There is nothing before the level above it is chosen. */
  itemsOf(level: Level) {
    const above = levels[levels.indexOf(level) - 1]
    const upper = above ? this.fields[above].value?.id : ''
    if (upper === undefined) return undefined
    const held = this.lists[level]
    if (held?.upper === upper) return held.items
    const items = new Remote(() => this.load(level, upper))
    this.lists[level] = { upper, items }
    return items
  }

  /** Begins anew in the other way. */
  toggleTyped = (isTyped: boolean) => {
    this.typed?.set(isTyped)
    this.clear('pangkalan')
  }
  type = (name: string) => {
    this.fields.pangkalan.set(name.trim() ? NameIdModel.fromJson({ id: '', name }) : undefined)
  }

  emptyBelow(level: Level) {
    for (const lower of levels.slice(levels.indexOf(level) + 1)) {
      if (lower === 'pangkalan' && this.typed?.value) continue
      this.clear(lower)
    }
  }

  /** A reset would bring back the person's own body, whatever is chosen above it. */
  private clear(level: Level) {
    Object.assign(this.fields[level], { value: undefined, error: '' })
  }

  private release(level: Level) {
    this.bound.set(levels.indexOf(level) - 1)
    this.clear(level)
    this.emptyBelow(level)
  }

  private async load(level: Level, upper: string) {
    const items = await listOf(level, upper)
    const field = this.fields[level]
    const listed = items.find(({ id }) => id === field.value?.id)
    // The profile knows less of a body than the list does, such as the codes of a unit.
    if (listed) field.value = listed
    // An officer's profile names the office in place of a unit, which is then for the person to choose.
    else if (this.isOwn && this.isFixed(level)) this.release(level)
    return items
  }
}

function listOf(level: Level, upper: string) {
  const { getKwarda, getKwarcab, getKwarran, getPangkalan } = new TingkatanListRepository()
  return { kwarda: getKwarda, kwarcab: getKwarcab, kwarran: getKwarran, pangkalan: getPangkalan }[level](upper)
}

/** The chosen bodies as requests name them by their regions. */
export const regionIds = (chosen: ChosenRegions): RegionIds =>
  Object.fromEntries(levels.map((level) => [level, chosen[level]?.id]))

/** The numbers of the chosen bodies themselves. Not every profile has those of its own, but the lists do. */
export async function bodyIds(chosen: ChosenRegions): Promise<RegionIds> {
  const numberOf = async (level: Level, place: number) => {
    const body = chosen[level]
    if (!body || isKnown(body.sekolah_id)) return body?.sekolah_id
    const above = levels[place - 1]
    const listed = await listOf(level, (above && chosen[above]?.id) ?? '')
    return listed.find(({ id, sekolah_id }) => id === body.id && isKnown(sekolah_id))?.sekolah_id
  }
  const numbers = await Promise.all(levels.map(numberOf))
  return Object.fromEntries(levels.map((level, place) => [level, numbers[place]]))
}

/** The lowest level down to which all of the person's bodies are known. */
function knownIn(own?: ChosenRegions) {
  const unknown = levels.findIndex((level) => !own?.[level])
  return (unknown < 0 ? levels.length : unknown) - 1
}

/** The lowest level that is above the person's work: national staff has none. */
function rankOf(user?: UserModel) {
  if (user?.is_admin || user?.hak_edit_tingkatan === 'dolvek') return -1
  const rank = (levels as readonly string[]).indexOf(user?.hak_edit_tingkatan ?? '')
  return rank < 0 ? rankOfOffice(user) : rank
}

/** Not every officer's profile names the level, but all have the number of the office in place of that of a unit. */
function rankOfOffice(user?: UserModel) {
  if (!user || !isKnown(user.sekolah_id)) return levels.length
  if (user.sekolah_id === ConfigApps.dolvekId) return -1
  const own = ownBodies(user)
  const rank = levels.findIndex((level) => own[level]?.sekolah_id === user.sekolah_id)
  return rank < 0 ? levels.length : rank
}

export const ownBodies = (user: UserModel): ChosenRegions => ({
  kwarda: body(user.propinsi_id, user.propinsi_sekolah_id, user.propinsi_name, user.kwarda),
  kwarcab: body(user.kabupaten_id, user.kabupaten_sekolah_id, user.kabupaten_name, user.kwarcab),
  kwarran: body(user.kecamatan_id, user.kecamatan_sekolah_id, user.kecamatan_name, user.kwarran),
  pangkalan: body(user.sekolah_id, user.sekolah_id, user.pangkalan),
})

/** Applies the person's own bodies at first. Those who may see all begin with the ones around them, too. */
export function beginWithOwn(filter: Filter<ChosenRegions>, { fields }: RegionChoice) {
  const { user } = session()
  if (!user) return
  const own = ownBodies(user)
  const depth = Math.max(0, levels.indexOf(user.hak_edit_tingkatan as Level))
  for (const level of levels.slice(0, depth + 1)) fields[level].value ??= own[level]
  filter.applied = filter.form.values
}

/** The profile writes "null" for what it does not know. */
const isKnown = (value: unknown) => !!value && value !== 'null'
const body = (id: string | number | undefined, sekolah_id: string, ...names: string[]) =>
  isKnown(id) ? NameIdModel.fromJson({ id, sekolah_id, name: names.find(isKnown) }) : undefined
