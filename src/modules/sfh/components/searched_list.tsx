/*
 * Joins a search field to a paged list through the list object: the field starts from its keyword
 * and submits to its search method. The cast at the end spells out the generic signature, so that
 * row receives the type of item that list holds.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps, ReactElement } from 'react'
import { Page } from '@/components/frame/page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'

type Props<T extends { id: number }> = Pick<ComponentProps<typeof ListSearch>, 'onFilter' | 'isFiltered'> & {
  title: string
  isPersonal?: boolean
  list: PagedList<T>
  row: (item: T) => ReactElement
  empty: string
}

/** A page with a list and the search in it. */
export const SearchedList = observer(function SearchedList<T extends { id: number }>(props: Props<T>) {
  // What is left in rest, row and empty among it, goes on to the list view.
  const { title, isPersonal, list, onFilter, isFiltered, ...rest } = props
  return (
    <Page title={title} isPersonal={isPersonal}>
      <ListSearch initial={list.keyword} onSubmitted={list.search} onFilter={onFilter} isFiltered={isFiltered} />
      <PagedListView isDivided list={list} {...rest} />
    </Page>
  )
}) as <T extends { id: number }>(props: Props<T>) => ReactElement
