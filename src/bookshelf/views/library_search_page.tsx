/*
 * Searches one collection, beginning with the text from the page's argument or with an empty one.
 * The controller's `found` passes through `SearchPage`, which hands the list to `LibraryList`.
 */
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryList } from '@/bookshelf/components/library_list'
import { LibrarySearchController } from '@/bookshelf/controllers/library_controller'
import { SearchPage } from '@/components/pages/search_page'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'

type Props = { arg?: string; collection: CollectionName }

/** What is opened from here takes the place of the search. */
export default function LibrarySearchPage({ arg: searchText = '', collection: name }: Props) {
  const { found } = useController(LibrarySearchController, name, searchText)
  // The message for no results takes the keyword from the list, since `searchText` stays what the
  // page was opened with.
  return (
    <SearchPage list={found}>
      {(list) => (
        <LibraryList
          name={name}
          list={list}
          empty={`${collectionOf(name).notFound} "${list.keyword}"`}
          open={Nav.replace}
        />
      )}
    </SearchPage>
  )
}
