/*
 * Lists the posts of one tab of a profile, or says why there are none to see. The permission comes
 * first, then the lock of the owner, and only past both is the list of the controller drawn. The
 * text for an empty list depends on the tab and on who is looking.
 */
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { session } from '@/controllers/user_controller'
import { Tweet } from '@/posts/components/tweet'
import type { FeedModel } from '@/posts/models/feed_model'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import type { HeaderProps } from './build_header'

const kinds = ['postingan', 'balasan media', 'unggahan media']

/** Somebody's posts, replies or pictures. */
export function ProfileTweet({ c, user }: HeaderProps) {
  // The lock holds for others only. The owner still sees the own posts.
  const isLocked = user.is_profile_feed_locked && !c.isMe
  return (
    <CustomPermissionWidget accessName="view-feed-profile" replacement={<CustomDenyAccess />}>
      {isLocked ? (
        <LockWidgetPrivacy />
      ) : (
        <PagedListView
          list={c.shownList}
          isDivided
          skeleton={ShimmerLoaderUtils.loadingFeedShimmer()}
          row={row}
          empty={emptyText(c, user)}
        />
      )}
    </CustomPermissionWidget>
  )
}

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const row = (post: FeedModel) => <Tweet model={post} showCategory />

function emptyText({ isMe, currentTab }: HeaderProps['c'], { userName }: HeaderProps['user']) {
  // Tabs count from one and kinds from zero: tab 1 gives 'postingan', tab 3 'unggahan media'. The
  // order of kinds has to follow the tabs.
  const text = (owner: string) => `${owner} belum mempunyai ${kinds[currentTab - 1]}`
  if (!isMe) return text(userName)
  // A parent reads of the child and gets no hint to add something, which the others get on a
  // second line.
  return session().isParent ? text('Anak Anda') : `${text('Anda')}\nKetuk tombol tambah untuk menambahkan`
}
