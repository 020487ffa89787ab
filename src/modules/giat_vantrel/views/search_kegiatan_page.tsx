/*
 * Searches kegiatan through found, a list that lives in AllKegiatanController. The field begins
 * with the keyword found still holds and sends new words to its search, and the rows below are
 * drawn from the same list. Once a row reports its event deleted, the event is removed from found.
 */
import { observer } from 'mobx-react-lite'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { ItemKegiatan } from '../component/item_kegiatan'
import { AllKegiatanController } from '../controllers/all_kegiatan_controller'

/** Looks among the events of everybody. */
export default observer(function SearchKegiatanPage() {
  // Since search is handed over by itself, it must not depend on being called as found.search().
  const { found } = useController(AllKegiatanController)
  return (
    <Page title="Cari Kegiatan">
      <ListSearch isInstant initial={found.keyword} onSubmitted={found.search} />
      <PagedListView
        isDivided
        list={found}
        skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
        row={(baris) => <ItemKegiatan baris={baris} onDeleted={() => found.remove(baris)} />}
        empty={<EmptyList showImage title="Tidak Ada Kegiatan" subtitle="Tidak ada kegiatan yang ditemukan" />}
      />
    </Page>
  )
})
