import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/page'
import { PagedListView } from '@/components/paged_list_view'
import { TabPages } from '@/components/tab_pages'
import { Tweet } from '@/posts/components/tweet'
import type { FeedModel } from '@/posts/models/feed_model'
import { Nav } from '@/utils/navigation'
import type { PagedList } from '@/utils/paged_list'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { useController } from '@/utils/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { ForumController } from '../controllers/forum_controller'

const add = () => PermissionsMenuUtils.definePermissions('create-forum', () => Nav.to('/compose-forum'))

export default function ForumPage() {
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
const row = (thread: FeedModel) => <Tweet model={thread} />
