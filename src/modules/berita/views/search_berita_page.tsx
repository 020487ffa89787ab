/*
 * Shows the articles found for a search text, which the route may leave out. The message for an
 * empty result quotes the keyword of the list and not the text of the route, so it names the
 * search that is in force.
 */
import { SearchPage } from '@/components/pages/search_page'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { BeritaList } from '../components/berita_list'
import { BeritaSearchController } from '../controllers/berita_controller'

/** What is opened from here takes the place of the search. */
export default function SearchBeritaPage({ arg: searchText = '' }: { arg?: string }) {
  const { found } = useController(BeritaSearchController, searchText)
  return (
    <SearchPage list={found}>
      {(list) => <BeritaList list={list} empty={`Belum Ada Berita pencarian "${list.keyword}"`} open={Nav.replace} />}
    </SearchPage>
  )
}
