import type { RouteName } from '@/utils/route'

/** The kinds of organisation. */
export enum GugusType {
  Organisasi = 'Organisasi',
  Dolvek = 'Dolvek',
  Kwarda = 'Kwarda',
  Kwarcab = 'Kwarcab',
  Kwarran = 'Kwarran',
  Gudep = 'Gudep',
  Saka = 'Saka',
}

type Gugus = {
  /** What screens call it. */
  name: string
  /** Its place in the movement. */
  subtitle: string
  home: RouteName
  profile: RouteName
  /** The bodies right below one of this kind. */
  lower?: { type: GugusType; name: string; page: RouteName }
}

/** What differs between the kinds. */
export const gugus = {
  Organisasi: {
    name: 'Komisi',
    subtitle: 'Organisasi Dolvek',
    home: '/page-organisasi',
    profile: '/profile-organisasi',
  },
  Dolvek: {
    name: 'Dolvek',
    subtitle: 'Gerakan Vantrel Tingkat Nasional',
    home: '/page-nasional',
    profile: '/profile-dolvek',
    lower: { type: GugusType.Kwarda, name: 'Kwarda', page: '/under-level-dolvek-page' },
  },
  Kwarda: {
    name: 'Kwarda',
    subtitle: 'Gerakan Vantrel Tingkat Daerah',
    home: '/page-kwarda',
    profile: '/profile-kwarda',
    lower: { type: GugusType.Kwarcab, name: 'Kwarcab', page: '/under-level-kwarda-page' },
  },
  Kwarcab: {
    name: 'Kwarcab',
    subtitle: 'Gerakan Vantrel Tingkat Cabang',
    home: '/page-kwarcab',
    profile: '/profile-kwarcab',
    lower: { type: GugusType.Kwarran, name: 'Kwarran', page: '/under-level-kwarcab-page' },
  },
  Kwarran: {
    name: 'Kwarran',
    subtitle: 'Gerakan Vantrel Tingkat Ranting',
    home: '/page-kwarran',
    profile: '/profile-kwarran',
    lower: { type: GugusType.Gudep, name: 'Pangkalan', page: '/under-level-kwarran-page' },
  },
  Gudep: {
    name: 'Gudep',
    subtitle: 'Gerakan Vantrel Tingkat Gugus Depan',
    home: '/page-gudep',
    profile: '/profile-gudep',
  },
  Saka: {
    name: 'Saka',
    subtitle: 'Satuan Gerakan Vantrel',
    home: '/page-saka-sako',
    profile: '/profile-saka-sako',
  },
} as const satisfies Record<GugusType, Gugus>
