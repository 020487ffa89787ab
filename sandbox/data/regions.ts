import type { Level, Region } from '../world'

/** Kwarda by its code, with its kwarcab and their kwarran. */
const tree: [number, string, Record<string, string[]>][] = [
  [
    32,
    'Jawa Barat',
    { 'Kota Bandung': ['Coblong', 'Lengkong', 'Cicendo'], 'Kabupaten Garut': ['Cisurupan', 'Samarang'] },
  ],
  [33, 'Jawa Tengah', { 'Kota Semarang': ['Gunungpati', 'Tembalang'], 'Kabupaten Klaten': ['Kemalang'] }],
  [34, 'DI Yogyakarta', { 'Kabupaten Sleman': ['Pakem', 'Kalasan'], 'Kabupaten Bantul': ['Kasihan'] }],
  [35, 'Jawa Timur', { 'Kota Malang': ['Klojen', 'Lowokwaru'], 'Kabupaten Banyuwangi': ['Glagah'] }],
  [31, 'DKI Jakarta', { 'Kota Jakarta Timur': ['Cipayung', 'Duren Sawit'] }],
  [36, 'Banten', { 'Kota Serang': ['Cipocok Jaya'] }],
  [12, 'Sumatera Utara', { 'Kota Medan': ['Medan Baru'], 'Kabupaten Karo': ['Berastagi'] }],
  [13, 'Sumatera Barat', { 'Kota Bukittinggi': ['Guguk Panjang'] }],
  [51, 'Bali', { 'Kota Denpasar': ['Denpasar Utara'] }],
  [64, 'Kalimantan Timur', { 'Kota Samarinda': ['Samarinda Ulu'] }],
  [73, 'Sulawesi Selatan', { 'Kota Makassar': ['Tamalanrea'], 'Kabupaten Maros': ['Bantimurung'] }],
]
const schools = ['SD', 'SMP', 'SMA']
const schoolNames = ['Tunas Harapan', 'Bina Cendekia', 'Mentari Pagi', 'Karya Bangsa', 'Pelita Nusantara', 'Cakrawala']

/** The bodies of the movement, each before those below it. A headquarters is known by two numbers, a unit by one. */
export function createRegions(dolvekId: number) {
  const regions: Region[] = []
  let headquarters = dolvekId
  const add = (level: Level, id: number, name: string, parent?: Region, codes = {}) => {
    const region = { level, id, sekolahId: level === 'pangkalan' ? id : headquarters++, name, parent, ...codes }
    regions.push(region)
    return region
  }
  const dolvek = add('dolvek', 1, 'Dolvek Nasional')
  for (const [code, name, branches] of tree) {
    const kwarda = add('kwarda', code, `Kwarda ${name}`, dolvek)
    for (const [index, [branch, subBranches]] of Object.entries(branches).entries()) {
      const kwarcab = add('kwarcab', code * 100 + index + 1, `Kwarcab ${branch}`, kwarda)
      for (const [index, subBranch] of subBranches.entries()) {
        const kwarran = add('kwarran', kwarcab.id * 1000 + (index + 1) * 10, `Kwarran ${subBranch}`, kwarcab)
        for (const [index, school] of schools.entries()) {
          const number = regions.length
          const name = `${school} ${schoolNames[(number + index) % schoolNames.length]} ${subBranch}`
          const codes = { kodePria: `00${index * 2 + 1}`, kodeWanita: `00${index * 2 + 2}` }
          add('pangkalan', 20_000 + number, name, kwarran, codes)
        }
      }
    }
  }
  return regions
}
