/*
 * Shows the notifications in tabs that can be swiped, one for each key of the controller's tabs.
 * Every tab draws its own paged list with a skeleton, an empty state and a tile for each row.
 */
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { NotificationTile } from '../components/notification_tile'
import { NotificationController, tabs } from '../controllers/notification_controller'

export default function NotificationPage() {
  const c = useController(NotificationController)
  // The label that the person sees is also the key of the list in c.lists, and the tabs stand in
  // the order of the keys.
  const list = (tab: keyof typeof tabs) => (
    <PagedListView
      list={c.lists.of(tab)}
      skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
      empty={<EmptyList showImage title="Tidak Ada Notifikasi" subtitle="Anda belum mendapatkan notifikasi" />}
      row={(told) => <NotificationTile told={told} />}
    />
  )
  return (
    <Page title="Notifikasi">
      <TabPages
        isSwiped
        tabs={(Object.keys(tabs) as (keyof typeof tabs)[]).map((label) => ({ label, page: () => list(label) }))}
      />
    </Page>
  )
}
