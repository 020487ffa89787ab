/*
 * Shows the feed with the index's app bar above it, and a button back to the top while the
 * controller reports newer posts. FeedPage and the list rows share one FeedController through the
 * registry. On mounting, the page opens that controller and lends its toTop to IndexController,
 * taking it back on leaving. Plain tweets are drawn directly, while the other kinds go through an
 * observer that asks the controller whether to show their category.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { HomeAppbar } from '@/components/appbars/home_appbar'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import { CustomSearchExplore } from '@/modules/explore/components/custom_search_explore'
import { IndexController } from '@/modules/index/controllers/index_controller'
import { Tweet } from '@/posts/components/tweet'
import type { FeedModel } from '@/posts/models/feed_model'
import { Controllers } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FeedController } from '../controllers/feed_controller'

/**
 * Starts the controller's ahead-of-time request without rendering the page; FeedPage puts the same
 * class when it renders.
 */
export const startFeed = () => Controllers.put(FeedController).askAhead()

export default observer(function FeedPage() {
  const styles = useStyles()
  const c = Controllers.put(FeedController)
  const tabs = Controllers.find(IndexController)
  // Runs after the first render, and again only if one of the two controllers is replaced.
  useEffect(() => {
    c.open()
    tabs.toTop = c.toTop
    return () => {
      // Without this, the index would keep calling into a feed that is no longer on screen.
      tabs.toTop = undefined
    }
  }, [c, tabs])
  return (
    <View style={styles.page}>
      <HomeAppbar title="Beranda" search={<CustomSearchExplore />} badgeCount={tabs.badgeCount} />
      <View style={styles.page}>
        <PagedListView
          isKept
          list={c.listFeed}
          row={row}
          isDivided
          onRefresh={c.refresh}
          skeleton={ShimmerLoaderUtils.loadingFeedShimmer()}
          empty={
            session().isParent
              ? 'Tidak ada data posting'
              : 'Anda bisa menambahkan posting dengan tekan tombol plus, atau ikuti teman pada halaman explore'
          }
        />
        {c.hasNewer && (
          <CustomOnTap onTap={c.toTop} style={styles.newest}>
            <Icon name="up" size={Sizes.size16} color="white" />
            <AppText color="white" variant="labelLarge">
              Postingan baru
            </AppText>
          </CustomOnTap>
        )}
      </View>
    </View>
  )
})

/** Only kinds with a name ask whether they are the first of their run. */
const row = (post: FeedModel) => (post.tweetType === 'tweet' ? <Tweet model={post} /> : <NamedKind post={post} />)
/**
 * An observer of its own, so that a change in what isFirstOfKind reads redraws this row and not
 * the whole page. A post whose tweetType is 'thread_forum' comes here, one with 'tweet' does not.
 */
const NamedKind = observer(function NamedKind({ post }: { post: FeedModel }) {
  return <Tweet model={post} showCategory={Controllers.find(FeedController).isFirstOfKind(post)} />
})

const useStyles = themed((colors) => ({
  page: { flex: 1 },
  newest: {
    position: 'absolute',
    top: Sizes.size8,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size6,
    minHeight: 44,
    paddingHorizontal: Sizes.size16,
    borderRadius: 22,
    backgroundColor: colors.primary,
    boxShadow: `0 4px 12px ${colors.shadow}`,
  },
}))
