import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import type { PagedList } from '@/state/paged_list'

type Props = {
  list: Pick<PagedList<{ id: number }>, 'keyword' | 'search'>
  /** Adds a filter button. */
  onFilter?: () => void
  /** Marks it: the list does not show everybody. */
  isFiltered?: boolean
}

/** The search above a list of participants. */
export const SearchBarWidget = observer(function SearchBarWidget({ list, ...filter }: Props) {
  const { keyword, search } = list
  return (
    <View style={{ flexDirection: 'row' }}>
      <CustomSearch hint="Cari disini.." initial={keyword} onSubmitted={search} {...filter} />
    </View>
  )
})
