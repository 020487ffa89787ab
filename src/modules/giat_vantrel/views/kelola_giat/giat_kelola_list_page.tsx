/*
 * Lists the events that can be managed, with a floating button for a new one and an edit and a
 * delete action on each row. Adding and editing lead to the same form route, told apart by whether
 * an id goes along. GiatKelolaController supplies both the rows and the deletion, and the two tour
 * targets depend on the state of its list.
 */
import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { GiatKelolaController } from '../../controllers/giat_kelola_controller'
import { ItemListKelolaGiat } from '../../widget/item_list_kelola_giat'

export default observer(function GiatKelolaPage() {
  // The delete function is taken off the controller and passed on bare, so it has to work without
  // its receiver.
  const { listKegiatan, deleteKegiatan } = useController(GiatKelolaController)
  // Rows are compared with this one by identity, which gives the tour target to the first event
  // alone. An empty list leaves it undefined.
  const [first] = listKegiatan.rows
  return (
    <Page
      title="Kegiatan"
      floating={
        // The tour explains the menu of an event first, and would pass it over while the events are on their way.
        <SowcaseWidgetFunc targetKey={listKegiatan.isKnown ? 'giat/tambah' : undefined}>
          <FloatingButton label="Tambah Kegiatan" icon="plus" onPressed={() => Nav.to('/giat-form-kelola')} />
        </SowcaseWidgetFunc>
      }
    >
      <PagedListView
        isDivided
        list={listKegiatan}
        empty="Belum ada data"
        skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
        row={(kegiatan) => (
          <ItemListKelolaGiat
            kegiatan={kegiatan}
            manage={{ edit: ({ id }) => Nav.to('/giat-form-kelola', id), delete: deleteKegiatan }}
            targetKey={kegiatan === first ? 'giat/opsi' : undefined}
          />
        )}
      />
    </Page>
  )
})
