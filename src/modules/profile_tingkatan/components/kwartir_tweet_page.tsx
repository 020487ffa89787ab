/*
 * Lists an organisation's posts for viewers with the permission, and shows a notice to the others.
 * The controller for the id is opened once the component is mounted, and its feed fills the list.
 */
import { useEffect } from 'react'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { Tweet } from '@/posts/components/tweet'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { KwartirTweetController } from '../controllers/kwartir_tweet_controller'

/** What an organisation posts. */
export function KwartirTweetPage({ id }: { id: string }) {
  const c = useController(KwartirTweetController, id)
  // Runs again only if the controller changes, as it may with another id.
  useEffect(() => c.open(), [c])
  return (
    <CustomPermissionWidget accessName="view-posting-kwartir" replacement={<CustomDenyAccess />}>
      <PagedListView
        isDivided
        list={c.listFeed}
        empty="Postingan belum tersedia"
        skeleton={ShimmerLoaderUtils.loadingFeedShimmer()}
        row={row}
      />
    </CustomPermissionWidget>
  )
}

/**
 * Kept outside the component, so the list gets the same function on every render.
 */
const row = (post: FeedModel) => <Tweet model={post} showCategory />
