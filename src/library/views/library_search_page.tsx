/*
 * Draws the search in one library collection. The controller gets the collection's name and the
 * first search text, and its `found` list goes through `SearchPage` into `LibraryList`. The
 * message for no results quotes the keyword the list holds, not the text the page was opened with.
 */
import { SearchPage } from '@/components/pages/search_page'
import { Nav } from '@/utils/navigation'
import { useController } from '@/utils/registry'
import { type CollectionName, collectionOf } from '../collections'
import { LibraryList } from '../components/library_list'
import { LibrarySearchController } from '../controllers/library_controller'

type Props = { arg?: string; collection: CollectionName }

/** What is opened from here takes the place of the search. */
export default function LibrarySearchPage({ arg: searchText = '', collection: name }: Props) {
  const { found } = useController(LibrarySearchController, name, searchText)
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
