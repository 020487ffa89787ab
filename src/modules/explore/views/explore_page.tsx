/*
 * Builds the explore page from top to bottom: sponsors, menu, headlines, recommended people and
 * latest news. Each list comes from its own remote on the controller and is drawn by its own
 * RemoteView with its own skeleton, so one section does not need another's data. The controller
 * outlives the page, while the scroll position reference belongs to the page itself. Taps inside
 * the sections go back to the controller.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { HomeAppbar } from '@/components/appbars/home_appbar'
import { EmptyList } from '@/components/empty_state/empty_list'
import { ScrolledContent } from '@/components/frame/scrolled_content'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { session } from '@/controllers/user_controller'
import { BeritaCard } from '@/modules/berita/components/berita_card'
import type { BeritaModel } from '@/modules/berita/models/berita_model'
import { IndexController } from '@/modules/index/controllers/index_controller'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomSearchExplore } from '../components/custom_search_explore'
import { HeadlineNews } from '../components/headline_news'
import { MenuComponent } from '../components/menu_component'
import { Sponsors } from '../components/sponsors'
import { TitleMenu } from '../components/title_menu'
import { UserCard } from '../components/user_card'
import { explore } from '../controllers/explore_controller'
import type { UserRecomModel } from '../models/user_recom_model'

/**
 * The cut is made on the page, after loading: of 25 items the first 10 are shown, of 4 all 4. The
 * order is the one the list arrives in.
 */
const LATEST = 10

/**
 * An observer, so the observable values it reads while rendering, such as those of the
 * controllers, draw it again when they change.
 */
export default observer(function ExplorePage() {
  const styles = useStyles()
  const c = explore()
  // The same reference goes to the ScrollView and to ScrolledContent, which thereby gets hold of
  // the view it lies in.
  const scroll = useRef<ScrollView>(null)
  const { badgeCount } = useController(IndexController)
  return (
    <View style={styles.page}>
      <HomeAppbar title="Jelajah" search={<CustomSearchExplore />} badgeCount={badgeCount} />
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled">
        <ScrolledContent scroll={scroll} style={styles.content}>
          <RemoteView isPart isWide data={c.listSponsor} skeleton={<Skeleton count={1} block={styles.sponsor} />}>
            {(sponsors) => <Sponsors sponsors={sponsors} />}
          </RemoteView>
          <MenuComponent />
          <RemoteView isPart isWide data={c.listHeadline} skeleton={<Skeleton count={1} block={styles.headline} />}>
            {(headlines) => <HeadlineNews headlines={headlines} />}
          </RemoteView>
          <CustomPermissionWidget accessName="get-recomended-user">
            <View style={styles.section}>
              <TitleMenu title="Cari Teman" />
              <RemoteView
                isPart
                isWide
                data={c.listRecomUser}
                skeleton={
                  <View style={styles.users}>
                    <Skeleton isRow block={styles.user} />
                  </View>
                }
              >
                {(users) => <RecommendedUsers users={users.filter(({ userId }) => !session().isBlocked(userId))} />}
              </RemoteView>
            </View>
          </CustomPermissionWidget>
          <View style={styles.section}>
            <TitleMenu title="Berita Terbaru" />
            <View style={styles.news}>
              <RemoteView isPart data={c.listBerita} skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}>
                {(berita) => <LatestNews berita={berita.slice(0, LATEST)} />}
              </RemoteView>
            </View>
          </View>
        </ScrolledContent>
      </ScrollView>
    </View>
  )
})

/**
 * Receives the people after the blocked ones have been filtered out, so the empty text also
 * appears when everybody suggested is blocked. The inner list repeats keyboardShouldPersistTaps,
 * because with the keyboard open the setting of the outer ScrollView alone would not let a tap
 * reach a card.
 */
function RecommendedUsers({ users }: { users: UserRecomModel[] }) {
  const styles = useStyles()
  if (!users.length) return <EmptyList title="Belum ada saran teman" />
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.users}
    >
      {users.map((user) => (
        <UserCard key={user.userId} user={user} />
      ))}
    </ScrollView>
  )
}

/**
 * Returns a bare array, so each entry needs its key on the outer View. The line belongs to the top
 * of an entry and skips the first one: three news items have two lines between them.
 */
function LatestNews({ berita }: { berita: BeritaModel[] }) {
  const styles = useStyles()
  if (!berita.length) return <EmptyList title="Belum Ada Berita" showImage />
  return berita.map((item, index) => (
    <View key={item.id} style={index > 0 && styles.divided}>
      <BeritaCard berita={item} onTap={() => explore().openBerita(item)} />
    </View>
  ))
}

/**
 * The skeleton blocks repeat the measures of what replaces them: sponsor those of a slide, user
 * the width of a card. The style users serves both the skeleton row and the real one, so the cards
 * appear where their placeholders stood.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1 },
  content: { gap: Sizes.size24, paddingTop: Sizes.size8, paddingBottom: Sizes.size24 },
  section: { gap: Sizes.size12 },
  sponsor: { height: Sizes.size170, marginHorizontal: Sizes.paddingHorizontalPage, borderRadius: 16 },
  headline: { height: Sizes.size180, marginHorizontal: '10%', borderRadius: Sizes.radiusLarge },
  users: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  user: { width: Sizes.size150, height: Sizes.size210, borderRadius: Sizes.radiusLarge },
  news: { gap: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
  divided: { paddingTop: Sizes.size16, borderTopWidth: 1, borderColor: colors.surfaceTint },
}))
