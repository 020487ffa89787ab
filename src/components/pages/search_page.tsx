import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { Page } from '@/components/frame/page'
import type { PagedList } from '@/state/paged_list'
import { SearchAppBar } from '../forms/search_app_bar'

type Props<T extends { id: string | number }> = {
  list: PagedList<T>
  /** Looks while the person types, too. */
  isInstant?: boolean
  /** Shows what was found. */
  children: (list: PagedList<T>) => ReactElement
}

/** Looks in one list. Nothing is shown until there is something to look for. */
export const SearchPage = observer(function SearchPage<T extends { id: string | number }>({
  list,
  isInstant = true,
  children,
}: Props<T>) {
  const search = (text: string) => {
    if (text) list.search(text)
    else list.keyword = ''
  }
  return (
    <Page appBar={<SearchAppBar isInstant={isInstant} initial={list.keyword} onSubmitted={search} />}>
      {list.keyword !== '' && children(list)}
    </Page>
  )
}) as <T extends { id: string | number }>(props: Props<T>) => ReactElement
