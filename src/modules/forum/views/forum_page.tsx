/*
 * Shows the forum as three tabs, one for each order of the threads, with a button to begin a new
 * one. All three lists come from one ForumController, and each tab draws its list with the same
 * paged view and row.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Tweet } from '@/posts/components/tweet'
import type { FeedModel } from '@/posts/models/feed_model'
import type { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { ForumController } from '../controllers/forum_controller'

/**
 * The form opens only from within the permission check, and without a key, which makes it start a
 * new thread.
 */
const add = () => PermissionsMenuUtils.definePermissions('create-forum', () => Nav.to('/compose-forum'))

export default function ForumPage() {
  // The lists belong to the controller and not to the tabs, so a tab that is drawn again finds the
  // same list.
  const { terbaru, aktif, populer } = useController(ForumController)
  return (
    <Page title="Forum" action={<CustomButtonAction label="Forum" icon="add" onPressed={add} />}>
      <TabPages
        tabs={[
          { label: 'Terbaru', page: () => <ContentForumPage list={terbaru} /> },
          { label: 'Aktif', page: () => <ContentForumPage list={aktif} /> },
          { label: 'Populer', page: () => <ContentForumPage list={populer} /> },
        ]}
      />
    </Page>
  )
}

const ContentForumPage = ({ list }: { list: PagedList<FeedModel> }) => (
  <PagedListView
    isDivided
    list={list}
    skeleton={ShimmerLoaderUtils.loadingFeedShimmer()}
    empty="Tidak Ada Forum"
    row={row}
  />
)
/**
 * Kept outside the component so that the list gets the same function at every render.
 */
const row = (thread: FeedModel) => <Tweet model={thread} />
