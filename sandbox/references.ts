import { type BackEnd, isTrue } from './core'
import { agama, golDarah, golongan, pendidikan } from './data/references'
import type { Level, Region } from './world'

/** The lists from which forms let people choose. */
export function references(back: BackEnd) {
  const { world } = back
  const reference = ({ id, sekolahId, name, kodePria, kodeWanita }: Region) => ({
    id,
    sekolah_id: sekolahId,
    name,
    kode: `${id}`.slice(-4),
    kode_pria: kodePria,
    kode_wanita: kodeWanita,
  })
  const below = (level: Level, upper?: string) =>
    world.regions
      .filter((region) => region.level === level && (upper === undefined || region.parent === world.regionOf(upper)))
      .map(reference)

  const levels = [
    ['get-kwarda', 'kwarda'],
    ['get-kwarcab', 'kwarcab'],
    ['get-kwartir', 'kwarran'],
    ['get-pangkalan', 'pangkalan'],
  ] as const
  for (const [path, level] of levels) {
    const isTop = level === 'kwarda'
    back.on('GET', `kevantrelan/reference/${path}${isTop ? '' : '/:upper?'}`, ({ params }) =>
      below(level, isTop ? undefined : (params.upper ?? '')),
    )
  }
  back.on('GET', 'kevantrelan/tkk/get-agama', () => agama)
  back.on('GET', 'kevantrelan/reference/get-golongan-darah', () => golDarah)
  back.on('GET', 'tpod/list-pendidikan', () => pendidikan)
  back.on('GET', 'kevantrelan/get-tingkatan-golongan', ({ query: { is_muda, is_dewasa } }) =>
    golongan.filter(({ isMuda }) => (!isTrue(is_muda) || isMuda) && (!isTrue(is_dewasa) || !isMuda)),
  )
}
