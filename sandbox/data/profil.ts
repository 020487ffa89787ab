import type { World } from '../world'

/** What an organisation tells about itself. Only units have a school, under the names that its form gives. */
export type Profil = {
  struktur: string[]
  sekolah: Record<string, string>
  sarpras: { id: number; sarpras: string; jumlah: string }[]
}

const facilities = ['Aula', 'Lapangan Upacara', 'Tenda Regu', 'Perpustakaan', 'Ruang Kesehatan']

const create = ({ members }: World, id: number): Profil => ({
  struktur: id % 5 === 3 ? [] : [`/api/files/struktur/${id}.svg`],
  sekolah: {
    npsn: `${20_200_000 + (id % 99_999)}`,
    kepsek: members[id % members.length]?.nama ?? '',
    status_kepemilikan: 'Negeri',
    kurikulum: 'Kurikulum 2013',
    jumlah_guru: '24',
    jumlah_siswa: '210',
    jumlah_siswi: '232',
    sk_pendirian_sekolah: `${id % 900}/SK/1985`,
    tanggal_sk_pendirian: '17/07/1985',
    sk_ijin_operasional: `${id % 700}/IO/1986`,
    tanggal_sk_ijin_operasional: '02/01/1986',
  },
  sarpras: facilities.slice(0, id % 4).map((sarpras, index) => ({ id: index + 1, sarpras, jumlah: `${index + 1}` })),
})

const profiles = new WeakMap<World, Map<number, Profil>>()

/** Made when somebody first asks: there are far more units than anybody looks at. */
export function profilOf(world: World, bodyId: unknown) {
  const id = Number(bodyId)
  const known = profiles.get(world) ?? new Map<number, Profil>()
  const profil = known.get(id) ?? create(world, id)
  profiles.set(world, known.set(id, profil))
  return profil
}
