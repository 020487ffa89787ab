/*
 * Keeps the state of the explore tab and decides where its taps lead. Four remote lists feed the
 * sections of the page, and the search type chosen last directs the next search. Most ways out
 * pass through definePermissions with the navigation as a callback. Starting the controller also
 * starts the opening dialogs, which ask it whether it has been closed meanwhile.
 */
import type { DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import type { BeritaModel } from '@/modules/berita/models/berita_model'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Preferences } from '@/utils/preferences'
import type { RouteName } from '@/utils/route'
import { openWebPage, pause } from '@/utils/utility'
import { showStartDialogs } from '../components/start_dialogs'
import type { SponsorItemModel } from '../models/sponsor_item_model'
import type { UserRecomModel } from '../models/user_recom_model'
import { ExploreRepository } from '../services/explore_repository'

type SearchType = DropdownOptionItem & {
  permission: PermissionKey
  /** The page of the feature, to which the results lead back. */
  list?: RouteName
  /**
   * Opened with the search text as its argument.
   */
  results: RouteName
}
/**
 * Stands apart from the list because it is both the first choice and the fallback. Without a list
 * page, its results open directly.
 */
const pengguna: SearchType = {
  code: 'pengguna',
  text: 'Pengguna',
  permission: 'get-search-list-user',
  results: '/search-user',
}
const searchOptions: SearchType[] = [
  pengguna,
  {
    code: 'berita',
    text: 'Berita',
    permission: 'get-berita-index',
    list: '/berita-page',
    results: '/search-berita-page',
  },
  {
    code: 'buku saku',
    text: 'Buku Saku',
    permission: 'get-article-list',
    list: '/buku-saku-page',
    results: '/search-buku-saku-page',
  },
  {
    code: 'elearning',
    text: 'E-Learning',
    permission: 'get-video-index',
    list: '/e-learning-page',
    results: '/search-elearning-page',
  },
  {
    code: 'panduan',
    text: 'Panduan',
    permission: 'get-article-list',
    list: '/panduan-page',
    results: '/search-buku-panduan-page',
  },
]

/** The explore tab. It lasts as long as the session, so that a return to the tab finds everything again. */
export class ExploreController {
  /**
   * Must stay above the lists: class fields are set in the order they are written, and each list
   * takes a method from this object.
   */
  readonly exploreRepository = new ExploreRepository()
  /**
   * The method is handed over without its object. That works because the repository declares its
   * methods as arrow functions, which keep their own this.
   */
  readonly listSponsor = new Remote(this.exploreRepository.getlistSponsor)
  readonly listHeadline = new Remote(this.exploreRepository.getListHeader)
  readonly listRecomUser = new Remote(this.exploreRepository.getListRecomUser)
  readonly listBerita = new Remote(this.exploreRepository.getListBerita)
  readonly searchOptions = searchOptions
  searchType = pengguna
  private isOver = false

  onInit() {
    Preferences.updatePopUp(true)
    // Not awaited, so the tab does not wait for the dialogs. A function is passed and not the
    // flag's value, so a later close is noticed.
    showStartDialogs(() => this.isOver)
  }
  onClose() {
    this.isOver = true
  }

  chooseSearchType({ code }: DropdownOptionItem) {
    // The option passed in may be a bare dropdown item, so the full entry is found again by its
    // code. An unknown code falls back to pengguna.
    this.searchType = searchOptions.find((type) => type.code === code) ?? pengguna
  }
  search(text: string) {
    // Taken out before the callback, so a type chosen in the meantime cannot mix two features.
    // Searching "kemah" under berita opens /berita-page and then /search-berita-page with "kemah";
    // under pengguna only /search-user opens.
    const { permission, list, results } = this.searchType
    PermissionsMenuUtils.definePermissions(permission, async () => {
      if (list) {
        Nav.to(list)
        await pause(0) // The browser notes this page before the next one opens above it.
      }
      Nav.to(results, text)
    })
  }

  openSponsor({ link }: SponsorItemModel) {
    return link === 'transmedia' ? Nav.to('/trans-entertainment') : openWebPage(link)
  }

  openHeadline(berita: BeritaModel) {
    // Order matters here. ['Iklan', 'e-bulletin'] opens the web page, since the first category
    // wins; ['Info', 'e-bulletin'] opens the bulletin, wherever that name stands. Anything else is
    // news, also an empty list, where first is undefined.
    const [first, ...others] = berita.categories.map(({ name }) => name)
    if (first === 'Iklan') return openWebPage(berita.url_app)
    if (![first, ...others].includes('e-bulletin')) return this.openBerita(berita)
    PermissionsMenuUtils.definePermissions('get-article-detail', () =>
      Nav.to('/detail-e-buletin-page', berita.id_document_tweet),
    )
  }
  openBerita({ id_document_tweet }: BeritaModel) {
    PermissionsMenuUtils.definePermissions('get-berita-id', () => Nav.to('/detail-berita-page', id_document_tweet))
  }

  openUser({ userId }: UserRecomModel) {
    PermissionsMenuUtils.definePermissions('view-user', () => Nav.to('/profile-page', userId))
  }
}

/** The controller of the explore tab, from anywhere. */
export const explore = () => Controllers.put(ExploreController)
