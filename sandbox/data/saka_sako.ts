import { table } from '../table'
import type { Region, World } from '../world'

/** A unit of members of one headquarters who share a field of work. It has a home page like every other body. */
export type SakaSako = {
  headquarters: Region
  basis: 'saka' | 'sako'
  name: string
  kode: string
  ketua: string
  nomorSk: string
  alamat: string
  foto: string
  sk: { address: string; name: string }
}

const fields = {
  saka: [
    'Bahari',
    'Dirgantara',
    'Rimba',
    'Tani',
    'Kesehatan',
    'Lingkungan',
    'Wisata',
    'Budaya',
    'Informatika',
    'Siaga Bencana',
    'Olahraga',
    'Kuliner',
  ],
  sako: ['Cendekia', 'Madani', 'Nusantara', 'Pelita'],
}
/** The national headquarters has all of them, the others have some. */
const share = { dolvek: 12, kwarda: 4, kwarcab: 2, kwarran: 0, pangkalan: 0 }

/** All bodies share one id space, in which these have a place of their own. */
export const bodyIdOf = ({ id }: { id: number }) => 960_000 + id

export const sakaSako = table(({ regions, members }: World): SakaSako[] => {
  const units = regions.flatMap((headquarters) =>
    (['saka', 'sako'] as const).flatMap((basis) =>
      fields[basis].slice(0, share[headquarters.level]).map((field) => ({ headquarters, basis, field })),
    ),
  )
  return units.map(({ headquarters, basis, field }, index) => {
    const ketua = members[(index * 7) % members.length]
    const place = headquarters.level === 'dolvek' ? '' : ` ${headquarters.name.replace(/^Kwar\w+ /, '')}`
    const kode = `${basis === 'saka' ? 'SK' : 'SO'}-${`${index + 1}`.padStart(3, '0')}`
    return {
      headquarters,
      basis,
      name: `${basis === 'saka' ? 'Saka' : 'Sako'} ${field}${place}`,
      kode,
      ketua: ketua?.nama ?? '',
      nomorSk: `${index + 1}/SK/2025`,
      alamat: ketua?.alamat ?? '',
      foto: ketua?.foto ?? '',
      sk: { address: `/api/files/pdf/SK_${kode}.pdf`, name: `sk/SK_${kode}.pdf` },
    }
  })
})
