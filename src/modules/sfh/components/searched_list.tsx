import type { ReactElement } from 'react'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props<T extends { id: number }> = {
  title: string
  list: PagedList<T>
  row: (item: T) => ReactElement
  empty: string
}

/** A page with a list and the search in it. */
export function SearchedList<T extends { id: number }>({ title, list, ...rest }: Props<T>) {
  return (
    <Page title={title}>
      <View style={useStyles().search}>
        <CustomSearch onSubmitted={list.search} />
      </View>
      <PagedListView isDivided list={list} {...rest} />
    </Page>
  )
}

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
