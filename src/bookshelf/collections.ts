import type { TargetKey, TourName } from '@/controllers/tutorial/tours'

type Collection = {
  title: string
  detailTitle: string
  /** What the back end calls it. The videos have a place of their own there. */
  category?: string
  /** Whether members of each level have their own. */
  hasLevels: boolean
  detail: '/detail-buku-saku-page' | '/detail-panduan-page' | '/detail-e-buletin-page' | '/detail-e-learning-page'
  search: '/search-buku-saku-page' | '/search-buku-panduan-page' | '/search-ebuletin-page' | '/search-elearning-page'
  /** Stands before the words that were searched for in vain. */
  notFound: string
  tour?: TourName
  filterKey?: TargetKey
  searchKey?: TargetKey
}

/** What there is to read and to watch. */
export const collections = {
  bukuSaku: {
    title: 'Buku Saku',
    detailTitle: 'Detail Buku Saku',
    category: 'buku saku',
    hasLevels: true,
    detail: '/detail-buku-saku-page',
    search: '/search-buku-saku-page',
    notFound: 'Tidak ada pencarian',
    tour: 'BukuSaku',
    filterKey: 'buku-saku/filter',
    searchKey: 'buku-saku/cari',
  },
  panduan: {
    title: 'Buku Panduan',
    detailTitle: 'Detail Buku Panduan',
    category: 'buku panduan',
    hasLevels: true,
    detail: '/detail-panduan-page',
    search: '/search-buku-panduan-page',
    notFound: 'Tidak Ada Buku Panduan pencarian',
    tour: 'Panduan',
    filterKey: 'panduan/filter',
    searchKey: 'panduan/cari',
  },
  buletin: {
    title: 'E-Buletin',
    detailTitle: 'Detail Buletin',
    category: 'e-bulletin',
    hasLevels: false,
    detail: '/detail-e-buletin-page',
    search: '/search-ebuletin-page',
    notFound: 'Tidak Ada pencarian',
    tour: 'Buletin',
    searchKey: 'buletin/cari',
  },
  video: {
    title: 'E-Learning',
    detailTitle: 'E-Learning',
    hasLevels: true,
    detail: '/detail-e-learning-page',
    search: '/search-elearning-page',
    notFound: 'Tidak Ada video pencarian',
  },
} satisfies Record<string, Collection>
export type CollectionName = keyof typeof collections

export const collectionOf = (name: CollectionName): Collection => collections[name]
