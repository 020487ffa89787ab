/*
 * Shows a paged list of one collection in the layout that suits it, with a matching skeleton and a
 * text for when it is empty. The collection's name decides on the layout and on the detail page,
 * while the list and the way to open a page come from the caller.
 */
import { View } from 'react-native'
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import type { LibraryModel } from '@/bookshelf/models/library_model'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Block, Skeleton } from '@/components/loading/skeleton'
import { BukuCard } from '@/components/widgets/buku_card'
import type { PagedList } from '@/state/paged_list'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ElearningCard } from './elearning_card'

type Props = {
  name: CollectionName
  list: PagedList<LibraryModel>
  empty?: string
  /** Leads to the page of an item, by its key. */
  open: (page: ReturnType<typeof collectionOf>['detail'], key: string) => unknown
}

/** Books side by side, or videos one below the other. */
export function LibraryList({ name, list, empty = 'Belum ada data', open }: Props) {
  const styles = useStyles()
  const { category, detail } = collectionOf(name)
  // Both layouts open an item by the key of its post, not by its own id.
  const opening = ({ id_document_tweet }: LibraryModel) => open(detail, id_document_tweet)
  // A collection without a category is the videos. They take one column, and a tap goes through
  // the permission check for get-video-id before the page opens.
  if (!category)
    return (
      <PagedListView
        isDivided
        list={list}
        empty={empty}
        skeleton={<Skeleton block={styles.video} />}
        row={(video) => (
          <ElearningCard
            video={video}
            onTap={() => PermissionsMenuUtils.definePermissions('get-video-id', () => opening(video))}
          />
        )}
      />
    )
  const covers = (
    <View style={styles.covers}>
      <Block style={styles.cover} />
      <Block style={styles.cover} />
    </View>
  )
  // Books hand the name of their permission to the card instead of wrapping the tap here. The
  // skeleton repeats a row of two covers three times, to match the two columns.
  return (
    <PagedListView
      columns={2}
      list={list}
      empty={empty}
      skeleton={<Skeleton count={3}>{covers}</Skeleton>}
      row={(book) => <BukuCard book={book} accessName="get-article-detail" onTap={() => opening(book)} />}
    />
  )
}

const useStyles = themed(() => ({
  video: { height: Sizes.size200, borderRadius: Sizes.radiusLarge },
  covers: { flexDirection: 'row', gap: Sizes.size16 },
  cover: { flex: 1, height: Sizes.size220, borderRadius: Sizes.radiusLarge },
}))
