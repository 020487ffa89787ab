/*
 * Shows an organisation's activities in three tabs, for planned, current and past ones, with a
 * button to add another. One EventController, asked for with the organisation's id, supplies a
 * separate list for each tab. The tabs draw through the same ListEvent, so a change to the rows,
 * the empty text or the loading state shows in all three.
 */
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import type { KegiatanModel } from '@/modules/giat_vantrel/models/kegiatan_model'
import { ItemListKelolaGiat } from '@/modules/giat_vantrel/widget/item_list_kelola_giat'
import type { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { PermissionAccessKwartir } from '../../components/permission_access_kwartir'
import { EventController } from '../../controllers/event_controller'
import type { BodyArg } from '../../models/body_arg'

/**
 * Used for the button and for the lists alike. The button's check also gets the organisation and
 * its type, while the check around a list gets the key alone.
 */
const KEY = 'post-kegiatan-byid'

/** The activities of an organisation. */
export default function EventPage({ arg: { id, type } }: { arg: BodyArg }) {
  const c = useController(EventController, id)
  return (
    <Page
      title="Kegiatan"
      floating={
        <PermissionAccessKwartir accessName={KEY} idSekolah={id} type={type}>
          <FloatingButton label="Tambah Kegiatan" icon="plus" onPressed={() => Nav.to('/giat-form-kelola')} />
        </PermissionAccessKwartir>
      }
    >
      <TabPages
        tabs={[
          { label: 'Jadwal', page: () => <ListEvent list={c.listJadwal} /> },
          { label: 'Berlangsung', page: () => <ListEvent list={c.listBerlangsung} /> },
          { label: 'Riwayat', page: () => <ListEvent list={c.listRiwayat} /> },
        ]}
      />
    </Page>
  )
}

/**
 * Without the permission the list is replaced by a notice, so the tab itself stays visible and can
 * still be opened.
 */
const ListEvent = ({ list }: { list: PagedList<KegiatanModel> }) => (
  <CustomPermissionWidget accessName={KEY} replacement={<CustomDenyAccess />}>
    <PagedListView
      isDivided
      list={list}
      empty="Belum ada Kegiatan"
      skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
      row={(kegiatan) => <ItemListKelolaGiat kegiatan={kegiatan} />}
    />
  </CustomPermissionWidget>
)
