import { PagedList } from '@/state/paged_list'
import { PagedTabs } from '@/state/paged_tabs'
import { Nav } from '@/utils/navigation'
import type { ListKegiatanModel } from '../models/list_kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'

/** The levels by what the back end calls them. */
export const tingkatan = [
  { label: 'Semua', code: '' },
  { label: 'Nasional', code: 'dolvek' },
  { label: 'Kwarda', code: 'kwarda' },
  { label: 'Kwarcab', code: 'kwarcab' },
  { label: 'Kwarran', code: 'kwarran' },
  { label: 'Gugus Depan', code: 'sekolah' },
]

/** The events of every level, all or those in which the person takes part. */
export class AllKegiatanController {
  private readonly repository = new AllKegiatanRepository()
  /** One list for each level of each tab. */
  private readonly lists = new PagedTabs<string, ListKegiatanModel>((key, query) =>
    this.repository.getListAllKegiatan(query, key.slice(1), key.startsWith('1')),
  )
  readonly found = new PagedList((query) =>
    this.repository.getListAllKegiatan(query, tingkatan[this.tingkatan]?.code, !!this.isKegiatanSaya),
  )
  /** Which of the tabs, and which of the levels, is open. */
  isKegiatanSaya = 0
  tingkatan = 0

  get key() {
    return `${this.isKegiatanSaya}${tingkatan[this.tingkatan]?.code}`
  }
  get listKegiatan() {
    return this.lists.of(this.key)
  }

  /** Where a search looks, unless that is everywhere. */
  get cakupan() {
    const parts = [this.isKegiatanSaya && 'Kegiatan Saya', this.tingkatan && tingkatan[this.tingkatan]?.label]
    return parts.filter(Boolean).join(', ')
  }

  openTab(index: number) {
    this.isKegiatanSaya = index
    this.tingkatan = 0
  }
  openTingkatan(index: number) {
    this.tingkatan = index
  }
  /** Looks among what the open list shows. */
  openSearch() {
    this.found.keyword = ''
    Nav.to('/giat-kegiatan-search')
  }
}
