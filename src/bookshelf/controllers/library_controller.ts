/*
 * Connects the screens of the library to its repository: one controller for the tabs by level, one
 * for a search and one for a single item. Each wraps a repository call in a function and gives it
 * to a state object, which holds the result for the screen.
 */
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryModel } from '@/bookshelf/models/library_model'
import { LibraryRepository } from '@/bookshelf/services/library_repository'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { PagedTabs } from '@/state/paged_tabs'
import { Remote } from '@/state/remote'

export const levels = ['Semua', 'Umum', 'Siaga', 'Penggalang', 'Penegak', 'Pandega'] as const
type Level = (typeof levels)[number]

/** Books stand in a grid; a video takes the width of the screen. */
const limitOf = (name: CollectionName) => (collectionOf(name).category ? 10 : 5)

export class LibraryController {
  readonly libraryRepository = new LibraryRepository()
  readonly lists: PagedTabs<Level, LibraryModel>

  constructor(name: CollectionName) {
    // "Semua" is a tab and no level, so it is replaced before the request; "Siaga" goes through as
    // it is.
    const load = (level: Level, query: PageQuery) =>
      this.libraryRepository.getListData(name, level === 'Semua' ? '' : level, query)
    this.lists = new PagedTabs(load, limitOf(name))
  }
}

export class LibrarySearchController {
  readonly libraryRepository = new LibraryRepository()
  readonly found: PagedList<LibraryModel>

  constructor(name: CollectionName, searchText: string) {
    // A search is not narrowed to a level. The words are set as the list's keyword below.
    const load = (query: PageQuery) => this.libraryRepository.getListData(name, '', query)
    this.found = new PagedList(load, limitOf(name))
    this.found.keyword = searchText
  }
}

export class LibraryItemController {
  readonly libraryRepository = new LibraryRepository()
  readonly item: Remote<LibraryModel>

  constructor(name: CollectionName, key: string) {
    // A record that is already known under this key goes to the Remote along with the function
    // that loads it.
    const load = () => LibraryModel.load(key, (key) => this.libraryRepository.getDetailByIdTweet(name, key))
    this.item = new Remote(load, { known: LibraryModel.find(key) })
  }
}
