import type { Level, Region } from '../world'
import { subDistricts, wilayah } from './wilayah'

const villages =
  'Sukamaju Cempaka Tanjungsari Mekarjaya Sumberejo Karanganyar Banjarsari Wanasari Sidomulyo Margahayu Rejosari Kertajaya Purwodadi Tirtomoyo Gunungsari Bojongsari Pulosari Jatiwangi Lembahsari Muaradua'.split(
    ' ',
  )
const schools = ['SD', 'SMP', 'SMA']
const schoolNames = ['Tunas Harapan', 'Bina Cendekia', 'Mentari Pagi', 'Karya Bangsa', 'Pelita Nusantara', 'Cakrawala']
/** The first sub-branch of all has as many units as a list may ever hold. */
const CROWDED = 700

/** The bodies of the movement: 34 kwarda, 514 kwarcab, some 7,000 kwarran and ten times as many units. */
export class Regions {
  readonly dolvek: Region
  /** Those to which the members of the sandbox belong, each before those below it. */
  readonly peopled: Region[]
  private readonly known = new Map<number, Region>()
  private readonly lower = new Map<Region, Region[]>()

  constructor(dolvekId: number) {
    this.dolvek = this.add({ level: 'dolvek', id: 1, sekolahId: dolvekId, name: 'Dolvek Nasional' })
    const kwarda = wilayah.trim().split('\n').map(this.addKwarda)
    this.lower.set(this.dolvek, kwarda)
    this.peopled = [this.dolvek, ...this.homes()]
  }

  /** Known by either of its numbers, which tell to which headquarters it belongs. */
  find = (id: unknown): Region | undefined => {
    const number = Number(id)
    const isLower = number > 1e5 && number < 1e9 && !this.known.has(number)
    const upper = isLower && this.find(Math.floor(number / (number > 1e6 ? 1000 : 100)))
    if (upper) this.below(upper)
    return this.known.get(number)
  }

  /** The bodies right below a headquarters. Sub-branches and units are made when somebody asks for them. */
  below = (upper: Region) => {
    const made = this.lower.get(upper) ?? this.make(upper)
    this.lower.set(upper, made)
    return made
  }

  private homes() {
    const kwarcab = new Map(
      this.below(this.dolvek)
        .flatMap(this.below)
        .map((body) => [placeOf(body), body]),
    )
    const homes = Object.entries(subDistricts).flatMap(([place, { length }]) => {
      const home = kwarcab.get(place) as Region
      const kwarran = this.below(home).slice(0, length)
      return [home.parent as Region, home, ...kwarran.flatMap((body) => [body, ...this.below(body).slice(0, 3)])]
    })
    return new Set(homes)
  }

  /** Those of a level within a headquarters, one after the other: nobody needs all units at once. */
  *within(upper: Region, level: Level): Generator<Region> {
    if (upper.level === level) yield upper
    else for (const body of this.below(upper)) yield* this.within(body, level)
  }

  private add(region: Region) {
    this.known.set(region.id, region)
    this.known.set(region.sekolahId, region)
    return region
  }

  private addKwarda = (line: string) => {
    const [, code, name, branches = ''] = /^(\d+) (.+?): (.+)$/.exec(line) ?? []
    const id = Number(code)
    const own = { id, sekolahId: this.dolvek.sekolahId + id, name: `Kwarda ${name}` }
    const kwarda = this.add({ level: 'kwarda', parent: this.dolvek, ...own })
    const kwarcab = branches.split(', ').map((branch, index) => {
      const name = `Kwarcab ${branch.startsWith('Kota ') ? '' : 'Kabupaten '}${branch}`
      const id = kwarda.id * 100 + index + 1
      return this.add({ level: 'kwarcab', id, sekolahId: 50_000 + id, name, parent: kwarda })
    })
    this.lower.set(kwarda, kwarcab)
    return kwarda
  }

  private make(upper: Region) {
    if (upper.level === 'kwarcab') return this.makeKwarran(upper)
    return upper.level === 'kwarran' ? this.makeUnits(upper) : []
  }

  private makeKwarran(kwarcab: Region) {
    const peopled = subDistricts[placeOf(kwarcab)] ?? []
    const names = [...peopled, ...villages.slice(kwarcab.id % 7, 13 + (kwarcab.id % 8))]
    return names.map((name, index) => {
      const id = kwarcab.id * 1000 + (index + 1) * 10
      return this.add({ level: 'kwarran', id, sekolahId: id / 10, name: `Kwarran ${name}`, parent: kwarcab })
    })
  }

  private makeUnits(kwarran: Region) {
    const place = placeOf(kwarran)
    const count = place === 'Coblong' ? CROWDED : 6 + (kwarran.sekolahId % 9)
    return Array.from({ length: count }, (_, index) => {
      const id = kwarran.sekolahId * 1000 + index + 1
      const school = schools[index % schools.length]
      const name = schoolNames[(kwarran.sekolahId + index) % schoolNames.length]
      const number = index < schoolNames.length ? '' : ` ${Math.floor(index / schoolNames.length) + 1}`
      const codes = { kodePria: code(index * 2 + 1), kodeWanita: code(index * 2 + 2) }
      const unit = { level: 'pangkalan' as const, id, sekolahId: id, name: `${school} ${name}${number} ${place}` }
      return this.add({ ...unit, parent: kwarran, ...codes })
    })
  }
}

/** The region of a headquarters, without the word for its level. */
export const regionName = ({ name }: Pick<Region, 'name'>) => name.replace(/^Kwar\w+ /, '')
const placeOf = (region: Region) => regionName(region).replace('Kabupaten ', '')
const code = (number: number) => `${number % 1000}`.padStart(3, '0')
