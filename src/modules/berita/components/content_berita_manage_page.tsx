/*
 * Shows one list of articles to manage, with a search bar above it. The bar starts from the list's
 * own keyword and hands new searches back to the list, so both keep to the same text. Each row
 * adapts the managed article to the common card and opens its detail page with the id and the
 * category.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { CustomLabel } from '@/components/label/custom_label'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { BeritaCategory } from '@/constants/type/berita_type'
import type { PagedList } from '@/state/paged_list'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { themed } from '@/utils/theme'
import type { ManageBeritaModel } from '../models/manage_berita_model'
import { BeritaCard } from './berita_card'
import { StatusBerita } from './status_berita'

/**
 * The filter properties are taken from ListSearch itself and passed on untouched, so their types
 * follow that component.
 */
type Props = Pick<ComponentProps<typeof ListSearch>, 'suffix' | 'onFilter' | 'isFiltered'> & {
  list: PagedList<ManageBeritaModel>
  category: BeritaCategory
}

/** One list of the news desk with its search. */
export const ContentBeritaManagePage = observer(function ContentBeritaManagePage({ list, category, ...filter }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.content}>
      <ListSearch isUnderTabs showSearchButton initial={list.keyword} onSubmitted={list.search} {...filter} />
      <PagedListView
        isDivided
        list={list}
        skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
        empty="Belum Ada Berita"
        row={(berita) => <ManageBeritaCard berita={berita} category={category} />}
      />
    </View>
  )
})

/** Authors look for how far an article is, those who decide for where it comes from. */
function ManageBeritaCard({ berita, category }: { berita: ManageBeritaModel; category: BeritaCategory }) {
  // The card expects tanggal_utc, so created_at is passed under that name. Under the title comes
  // the school, except in MyBerita or when no school is given; then the status stands there.
  const { id, title, thumbnail, created_at, status, sekolah } = berita
  return (
    <BeritaCard
      berita={{ title, thumbnail, tanggal_utc: created_at }}
      onTap={() => Nav.to('/detail-manage-berita-page', { id, category })}
    >
      {category === BeritaCategory.MyBerita || !sekolah ? (
        <StatusBerita status={status} />
      ) : (
        <CustomLabel text={sekolah} />
      )}
    </BeritaCard>
  )
}

const useStyles = themed(() => ({
  content: { flex: 1 },
}))
