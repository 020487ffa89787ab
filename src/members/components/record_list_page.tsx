import type { ReactElement } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props<T extends { id: number }> = {
  title: string
  list: PagedList<T>
  row: (record: T) => ReactElement
  isDivided?: boolean
  /** Only the member adds to the own records. */
  onAdd?: () => void
}

/** A kind of record that members keep about themselves. */
export function RecordListPage<T extends { id: number }>({ title, list, onAdd, ...rest }: Props<T>) {
  const styles = useStyles()
  return (
    <Page title={title} action={onAdd && <CustomButtonAction label="Tambah" icon="plus" onPressed={onAdd} />}>
      <View style={styles.search}>
        <CustomSearch showSearchButton onSubmitted={list.search} />
      </View>
      <PagedListView list={list} empty={`Belum ada ${title}`} {...rest} />
    </Page>
  )
}

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
