/*
 * Lists an organisation's news below a search field. Both work on one paged list, held by a
 * controller for the organisation's id: the field submits to the list's search and starts with its
 * keyword.
 */
import { ListSearch } from '@/components/lists/list_search'
import { BeritaList } from '@/modules/berita/components/berita_list'
import { BeritaKwartirRepository } from '@/modules/berita_kwartir/services/berita_kwartir_repository'
import { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'

class BeritaTabController {
  private readonly repository = new BeritaKwartirRepository()
  /**
   * The id is read inside the arrow, when the list asks for news, because a field initializer may
   * run before the constructor parameter is stored.
   */
  readonly berita = new PagedList((query) => this.repository.getListBeritaKwartir(this.id, query, false))
  constructor(private readonly id: string) {}
}

/** The news of an organisation, as everybody reads it. */
export function ContentBeritaKwartirPage({ id }: { id: string }) {
  const { berita } = useController(BeritaTabController, id)
  return (
    <>
      <ListSearch isUnderTabs showSearchButton initial={berita.keyword} onSubmitted={berita.search} />
      <BeritaList list={berita} empty="Belum Ada Berita" open={Nav.to} />
    </>
  )
}
