/*
 * Registers GET routes that feed the pickers in forms. Regions are looked up in the world at each
 * request and reshaped by `reference`, while the fixed lists go out as they are or filtered by a
 * flag. The search for members reads the same world.
 */
import { type BackEnd, isTrue } from './core'
import { agama, golDarah, golongan, pendidikan } from './data/references'
import { regionName } from './data/regions'
import type { Region } from './world'

/** The lists from which forms let people choose. */
export function references(back: BackEnd) {
  const { world } = back
  // `kode` is the end of the id as text: 123456 gives "3456", and an id of four digits or fewer
  // stays whole, without padding.
  const reference = ({ id, sekolahId, kodePria, kodeWanita, ...region }: Region) => ({
    id,
    sekolah_id: sekolahId,
    name: regionName(region),
    kode: `${id}`.slice(-4),
    kode_pria: kodePria,
    kode_wanita: kodeWanita,
  })
  // Without an upper region the list is empty, not an error.
  const listed = (upper?: Region) => (upper ? world.bodies.below(upper) : []).map(reference)
  back.on('GET', 'kevantrelan/reference/get-kwarda', () => listed(world.bodies.dolvek))
  for (const level of ['kwarcab', 'kwartir', 'pangkalan']) {
    back.on('GET', `kevantrelan/reference/get-${level}/:upper?`, ({ params }) => listed(world.regionOf(params.upper)))
  }
  back.on('GET', 'kevantrelan/tkk/get-agama', () => agama)
  back.on('GET', 'kevantrelan/reference/get-golongan-darah', () => golDarah)
  back.on('GET', 'tpod/list-pendidikan', () => pendidikan)
  // A flag narrows the list only when it is true. With neither, the whole list comes back; with
  // both, nothing can match.
  back.on('GET', 'kevantrelan/get-tingkatan-golongan', ({ query: { is_muda, is_dewasa } }) =>
    golongan.filter(({ isMuda }) => (!isTrue(is_muda) || isMuda) && (!isTrue(is_dewasa) || !isMuda)),
  )
  // This one nests its list once more.
  back.on(
    'GET',
    'tpod/search-anggota',
    ({ query }) => {
      // The query holds text, so it is converted first. A missing id becomes NaN, which equals no
      // id, and the list is empty.
      const members = world.members.filter(({ body }) => body.id === Number(query.pangkalan_id))
      const data = members.map((member) => ({
        id: member.id,
        name: member.nama,
        photo_profile: member.foto,
        tempat_lahir: member.tempatLahir,
        tanggal_lahir: member.tanggalLahir,
        alamat_primer: member.alamat,
        agama_id: member.agama.id,
        gol_darah_id: member.golDarah.id,
      }))
      return { data }
    },
    'post-pengajuan-tpod',
  )
}
