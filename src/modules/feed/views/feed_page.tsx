import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { HomeAppbar } from '@/components/appbars/home_appbar'
import { PagedListView } from '@/components/paged_list_view'
import { Tweet } from '@/components/tweet/tweet'
import { session } from '@/controllers/user_controller'
import { CustomSearchExplore } from '@/modules/explore/components/custom_search_explore'
import { IndexController } from '@/modules/index/controllers/index_controller'
import { Controllers } from '@/utils/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { themed } from '@/utils/theme'
import { FeedController } from '../controllers/feed_controller'
import type { FeedModel } from '../models/feed_model'

export const startFeed = () => Controllers.put(FeedController).listFeed.start()

/** The home feed. */
export default observer(function FeedPage() {
  const styles = useStyles()
  const c = Controllers.put(FeedController)
  useEffect(() => c.open(), [c])
  return (
    <View style={styles.page}>
      <HomeAppbar search={<CustomSearchExplore />} badgeCount={Controllers.find(IndexController).badgeCount} />
      <PagedListView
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
    </View>
  )
})

/** Only kinds with a name ask whether they are the first of their run. */
const row = (post: FeedModel) => (post.tweetType === 'tweet' ? <Tweet model={post} /> : <NamedKind post={post} />)
const NamedKind = observer(function NamedKind({ post }: { post: FeedModel }) {
  return <Tweet model={post} showCategory={Controllers.find(FeedController).isFirstOfKind(post)} />
})

const useStyles = themed(() => ({ page: { flex: 1 } }))
