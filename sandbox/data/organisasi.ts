import type { Account, World } from '../world'
import { bodyIdOf, sakaSako } from './saka_sako'

const fields =
  'Pendidikan,Kepemudaan,Kesehatan,Lingkungan,Kebencanaan,Komunikasi,Keuangan,Kerja Sama,Hukum,Kebudayaan,Olahraga'
/** The commissions of the national headquarters. Their bodies have a place of their own in the ids that all share. */
export const komisi = fields.split(',').map((field, index) => ({
  id: 970_000 + index * 10,
  name: `Komisi ${field}`,
  children: ['Dewan Kerja', 'Pusat Pelatihan'].map((name, place) => ({
    id: 970_001 + index * 10 + place,
    name: `${name} ${field}`,
    image_url: `/api/files/lambang/${970_001 + index * 10 + place}.webp`,
  })),
}))

/** The board of a body looks after all below it as well, and after its specialised units. */
export function edits(world: World, { isAdmin, member }: Account, id?: string) {
  const unit = sakaSako(world).rows.find((unit) => bodyIdOf(unit) === Number(id))
  return isAdmin || (!!member?.isPengurus && world.isWithin(unit?.headquarters ?? world.regionOf(id), member.body))
}
