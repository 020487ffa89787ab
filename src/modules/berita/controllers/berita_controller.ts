/*
 * Supplies the news lists, one per tab, and a separate list for searching. Each tab can be
 * narrowed to the member's own headquarters; the choice is kept per tab and read when that tab's
 * list loads. The tabs on offer depend on who is signed in.
 */
import type { DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { BeritaType } from '@/constants/type/berita_type'
import { session } from '@/controllers/user_controller'
import { PagedList } from '@/state/paged_list'
import { PagedTabs } from '@/state/paged_tabs'
import type { BeritaModel } from '../models/berita_model'
import { BeritaRepository } from '../services/berita_repository'

/** The tabs by what the back end calls them. `own`: the field of a member that names the own headquarters. */
export const tabs = {
  '': { label: 'Semua' },
  Nasional: { label: 'Nasional' },
  Kwarda: { label: 'Kwarda', own: 'kwarda' },
  Kwarcab: { label: 'Kwarcab', own: 'kwarcab' },
  Kwarran: { label: 'Kwarran', own: 'kwarran' },
  sekolah: { label: 'Gugus Depan', own: 'pangkalan' },
  SakaSako: { label: 'Saka & Sako' },
} as const
export type Tab = keyof typeof tabs

const all: DropdownOptionItem = { text: 'Semua', code: '' }

export class BeritaController {
  readonly beritaRepository = new BeritaRepository()
  /**
   * The choice is read on each load, not when the lists are made; a tab without one sends no code.
   */
  readonly lists = new PagedTabs<Tab, BeritaModel>((tab, query) =>
    this.beritaRepository.getListData(tab, query, this.chosen[tab]?.code),
  )
  /** Whose news each tab shows. */
  private chosen: Partial<Record<Tab, DropdownOptionItem>> = {}

  get tabs() {
    const { user, isGuest } = session()
    // A guest counts as young unless jenisAnggota is 'Dewasa', a missing value included, but only
    // with editing rights at 'pangkalan'. For them the 'sekolah' tab is left out.
    const isYoungGuest = isGuest && user?.jenisAnggota !== 'Dewasa' && user?.hak_edit_tingkatan === 'pangkalan'
    return (Object.keys(tabs) as Tab[]).filter((tab) => !(tab === 'sekolah' && isYoungGuest))
  }

  /** Everybody's news, or that of the own headquarters alone. Somebody without a profile has none. */
  filterOf(tab: Tab) {
    // The default gives tabs without `own`, such as Nasional, an undefined one, and so no filter.
    const { own } = { own: undefined, ...tabs[tab] }
    const { user } = session()
    if (!own || !user) return
    // For Kwarda the second item shows the member's own kwarda, or the name of the type when that
    // is empty, and carries the code 'kwarda'.
    const items = [all, { text: user[own] || BeritaType.getTypeString(tab), code: tab.toLowerCase() }]
    return { items, value: this.chosen[tab] ?? all }
  }
  choose(tab: Tab, item: DropdownOptionItem) {
    // Stored before the list is renewed, because the loader takes the code from here. The copy
    // leaves the choices of other tabs as they were.
    this.chosen = { ...this.chosen, [tab]: item }
    this.lists.of(tab).renew()
  }
}

export class BeritaSearchController {
  readonly beritaRepository = new BeritaRepository()
  /**
   * Searches with the empty tab name, the one labelled "Semua", and passes no headquarters code.
   */
  readonly found = new PagedList((query) => this.beritaRepository.getListData('', query))

  constructor(searchText: string) {
    // Puts the text in place as the list's keyword; no load is started here.
    this.found.keyword = searchText
  }
}
