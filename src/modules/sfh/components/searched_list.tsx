import { observer } from 'mobx-react-lite'
import type { ComponentProps, ReactElement } from 'react'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props<T extends { id: number }> = Pick<ComponentProps<typeof CustomSearch>, 'onFilter' | 'isFiltered'> & {
  title: string
  isPersonal?: boolean
  list: PagedList<T>
  row: (item: T) => ReactElement
  empty: string
}

/** A page with a list and the search in it. */
export const SearchedList = observer(function SearchedList<T extends { id: number }>(props: Props<T>) {
  const { title, isPersonal, list, onFilter, isFiltered, ...rest } = props
  return (
    <Page title={title} isPersonal={isPersonal}>
      <View style={useStyles().search}>
        <CustomSearch initial={list.keyword} onSubmitted={list.search} onFilter={onFilter} isFiltered={isFiltered} />
      </View>
      <PagedListView isDivided list={list} {...rest} />
    </Page>
  )
}) as <T extends { id: number }>(props: Props<T>) => ReactElement

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
