import { table } from '../table'
import type { Region, World } from '../world'

/** A meeting at which a kwarda or a kwarcab elects its board. */
export type Musyawarah = { headquarters: Region; place: string; date: string }

const halls = ['Balai Kota', 'Gedung Pemuda', 'Aula Dinas Pendidikan', 'Gedung Serbaguna']
const PERIOD = 5

/** One for each board, and here and there the next one. */
export const musyawarah = table(({ bodies, startedAt, accountOf }: World): Musyawarah[] => {
  const today = new Date(startedAt)
  const day = (years: number, days: number) =>
    new Date(Date.UTC(today.getFullYear() - years, today.getMonth(), today.getDate() + days)).toISOString().slice(0, 10)
  const busy = accountOf('kwarcab')?.member?.body
  const kwarda = bodies.below(bodies.dolvek)
  return [...kwarda, ...kwarda.flatMap(bodies.below)].flatMap((headquarters) => {
    const { id } = headquarters
    const place = `${halls[id % halls.length]} ${headquarters.name.replace(/^Kwar\w+ /, '')}`
    const held = [1, 1 + PERIOD].map((years) => ({ headquarters, place, date: day(years, id % 90) }))
    const isSoon = headquarters === busy || id % 7 === 5
    return isSoon ? [{ headquarters, place, date: day(0, 21 + (id % 60)) }, ...held] : held
  })
})
