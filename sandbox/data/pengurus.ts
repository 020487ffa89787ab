import { table } from '../table'
import type { Member, Region, World } from '../world'
import { komisi } from './organisasi'
import { bodyIdOf, sakaSako } from './saka_sako'

/** The terms of all boards. */
export const periode = [
  { id: 3, nama: '2023 - 2028', tahun_mulai: 2023, tahun_selesai: 2028, is_active: 1 },
  { id: 2, nama: '2018 - 2023', tahun_mulai: 2018, tahun_selesai: 2023, is_active: 0 },
  { id: 1, nama: '2013 - 2018', tahun_mulai: 2013, tahun_selesai: 2018, is_active: 0 },
]

/** Somebody who holds an office in an organisation for one period. Not everybody is in the register of members. */
export type Pengurus = {
  /** The id under which all bodies are known, also the specialised units and the commissions. */
  bodyId: number
  periode: number
  anggota?: Member
  nama: string
  jabatan: string
  no_urut: number
  isActive: boolean
}

const offices =
  'Ketua,Wakil Ketua,Sekretaris,Bendahara,Andalan Urusan Pembinaan Anggota Muda,Andalan Urusan Pembinaan Anggota Dewasa,Andalan Urusan Hubungan Masyarakat,Andalan Urusan Sarana dan Prasarana'.split(
    ',',
  )
const MANY = 14

/** Today those who may edit the pages of a headquarters; before them, and elsewhere, others who live near. */
function createPengurus(world: World): Pengurus[] {
  const { regions, members, bodies } = world
  const adults = members.filter(({ jenisAnggota }) => jenisAnggota === 'Dewasa')
  const all: { bodyId: number; place: Region }[] = [
    ...regions.filter(({ level }) => level !== 'pangkalan').map((place) => ({ bodyId: place.sekolahId, place })),
    ...sakaSako(world).rows.map((unit) => ({ bodyId: bodyIdOf(unit), place: unit.headquarters })),
    ...komisi.flatMap(({ children }) => children.map(({ id }) => ({ bodyId: id, place: bodies.dolvek }))),
  ]
  return all.flatMap(({ bodyId, place }) =>
    periode.flatMap(({ id: term, is_active }) => {
      const isToday = is_active && bodyId === place.sekolahId
      const editors = isToday ? adults.filter(({ isPengurus, body }) => isPengurus && body === place) : []
      const near = adults.filter(({ id, body }) => (id + bodyId + term) % 3 === 0 && world.isWithin(body, place))
      return (editors.length ? editors : near.slice(0, MANY)).map((anggota, index) => ({
        bodyId,
        periode: term,
        anggota,
        nama: anggota.nama,
        jabatan: offices[index % offices.length] as string,
        no_urut: index + 1,
        isActive: true,
      }))
    }),
  )
}
export const pengurus = table(createPengurus)

/** In the order of their offices; without a period, those of all. */
export const boardOf = (world: World, bodyId: unknown, term?: number) =>
  pengurus(world)
    .rows.filter((one) => one.bodyId === Number(bodyId) && (!term || one.periode === term))
    .sort((one, other) => one.no_urut - other.no_urut)
