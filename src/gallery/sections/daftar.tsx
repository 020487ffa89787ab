/*
 * Feeds paged lists with made-up posts, without a server. A post is computed entirely from its
 * number, so the same id gives the same text, picture and count on every load. Loader functions
 * cut these posts into pages, the controller wraps each loader in a `PagedList`, and the tabs draw
 * those lists as rows, grid, search result, empty list and failure. The divided tab and the grid
 * tab read the same `short` list, so its state is common to both.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Makes the gallery leave out its own `PageBody` and the name heading. The tabs scroll by
 * themselves, and would otherwise sit inside a second scrolling container.
 */
export const isWhole = true

type Post = { id: number; name: string; text: string; picture?: string; likeCount: number }

const sentence = 'Latihan gabungan hari Minggu di lapangan dekat balai desa. '
/**
 * The markup must be encoded: a bare `%` in the colours would be read as the start of an escape.
 * For id 5 the background hue is 185 and the circle's 55. Hues beyond 360 wrap around, so id 11
 * with 407 equals 47.
 */
const picture = (id: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><rect width="4" height="3" fill="hsl(${id * 37} 60% 60%)"/><circle cx="2" cy="2" r="1" fill="hsl(${id * 11} 60% 40%)"/></svg>`,
  )}`
/**
 * The remainders vary the rows in height and content. Id 7 gets five sentences (49 % 5 = 4, plus
 * 1), a picture and 7 likes; id 9 gets four sentences and no picture, because it is divisible by
 * 3.
 */
const post = (id: number): Post => ({
  id,
  name: `Anggota ${id}`,
  text: sentence.repeat(1 + ((id * 7) % 5)),
  picture: id % 3 ? picture(id % 12) : undefined,
  likeCount: id % 17,
})

/**
 * Pages count from 1: page 2 with a limit of 10 gives ids 11 to 20. A page after `last` yields an
 * empty array, and with `last` 0 that is already so for the first page. The total is `last` times
 * the limit the caller asks for.
 */
const posts =
  (last: number) =>
  async ({ page, limit }: PageQuery) =>
    page > last ? [] : Array.from({ length: limit }, (_, index) => post((page - 1) * limit + index + 1))

/**
 * Held in memory as one fixed array, because a search has to look through all the names before it
 * can page them.
 */
const names = Array.from({ length: 60 }, (_, index) => post(index + 1))
/**
 * Filters first and slices afterwards, so pages are counted within the matches. The keyword '6'
 * matches seven names (6, 16, 26, 36, 46, 56, 60); with a limit of 5, page 2 holds the last two.
 * Case matters here.
 */
const findNames = async ({ page, limit, keyword }: PageQuery) =>
  names.filter(({ name }) => name.includes(keyword)).slice((page - 1) * limit, page * limit)

/**
 * Keeps the lists outside the component, so a redraw of `Daftar` does not build new ones.
 */
class DaftarController {
  readonly long = new PagedList(posts(50))
  readonly short = new PagedList(posts(2))
  readonly searched = new PagedList(findNames)
  readonly none = new PagedList(posts(0))
  /**
   * Being `async`, the function turns the throw into a rejected promise, the form in which a
   * failed request arrives too.
   */
  readonly failed = new PagedList<Post>(async () => {
    throw new Error('Terjadi kesalahan, silahkan coba lagi')
  })
}

/** Several hundred posts, and what else a list may hold, under a heading that scrolls away. */
export default { 'PagedListView, ListSearch, TabPages': Daftar }

/**
 * A function declaration is hoisted, which lets the default export above name it.
 */
function Daftar() {
  const c = useController(DaftarController)
  const row = (item: Post) => <Post item={item} />
  const name = ({ name }: Post) => <AppText>{name}</AppText>
  return (
    <TabPages
      above={<AppText style={{ padding: Sizes.size40 }}>Judul yang ikut bergulir</AppText>}
      tabs={[
        { label: 'Panjang', page: () => <PagedListView list={c.long} row={row} /> },
        { label: 'Bergaris', page: () => <PagedListView list={c.short} row={name} isDivided /> },
        {
          label: 'Cari',
          // `search` is handed over as a bare function, so it has to work without being called on
          // its list.
          page: () => (
            <>
              <ListSearch isUnderTabs isInstant onSubmitted={c.searched.search} />
              <PagedListView list={c.searched} row={name} isDivided />
            </>
          ),
        },
        { label: 'Kisi', page: () => <PagedListView list={c.short} row={row} columns={2} /> },
        { label: 'Kosong', page: () => <PagedListView list={c.none} row={row} /> },
        { label: 'Gagal', page: () => <PagedListView list={c.failed} row={row} /> },
      ]}
    />
  )
}

/**
 * Shares its name with the type `Post`; types and values live in separate namespaces, so both can
 * be used in one line. The picture's box takes its height from the id, between 120 and 240: id 7
 * gives 120 + 3 × 40 = 240. The profile photos repeat after five ids.
 */
const Post = observer(function Post({ item }: { item: Post }) {
  const styles = useStyles()
  return (
    <View style={styles.post} role="article">
      <CustomPhotoProfileUrl size={Sizes.size40} photoUrl={picture(item.id % 5)} />
      <View style={styles.body}>
        <AppText variant="headlineMedium">{item.name}</AppText>
        <AppText variant="bodyLarge">{item.text}</AppText>
        {item.picture && (
          <View style={[styles.picture, { height: 120 + (item.id % 4) * 40 }]}>
            <CustomImageNetwork imageUrl={item.picture} />
          </View>
        )}
        <View style={styles.actions}>
          {(['home', 'chat', 'user', 'compass'] as const).map((name) => (
            <View key={name} style={styles.action}>
              <Icon name={name} size={Sizes.size18} color="surface" />
              <AppText color="surface">{item.likeCount}</AppText>
            </View>
          ))}
        </View>
      </View>
    </View>
  )
})

/**
 * `overflow: 'hidden'` clips the image to the rounded corners of its box, and `flex: 1` lets the
 * text wrap in the width left beside the photo.
 */
const useStyles = themed(() => ({
  post: { flexDirection: 'row', gap: Sizes.size12 },
  body: { flex: 1, gap: Sizes.size8 },
  picture: { borderRadius: Sizes.radiusMedium, overflow: 'hidden' },
  actions: { flexDirection: 'row', justifyContent: 'space-between' },
  action: { flexDirection: 'row', gap: Sizes.size4 },
}))
