/*
 * Puts a search box above a paged list, with an add button in the page's header when `onAdd` is
 * given. Submitted text goes straight to `list.search`, and the same list feeds the view below;
 * `row` and `isDivided` pass through to it untouched.
 */
import type { ReactElement } from 'react'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'

type Props<T extends { id: number }> = {
  /**
   * Also ends the sentence for an empty list, so it has to read well after "Belum ada".
   */
  title: string
  list: PagedList<T>
  row: (record: T) => ReactElement
  isDivided?: boolean
  /** Only the member adds to the own records. */
  onAdd?: () => void
}

/** A kind of record that members keep about themselves. */
export function RecordListPage<T extends { id: number }>({ title, list, onAdd, ...rest }: Props<T>) {
  return (
    <Page title={title} action={onAdd && <CustomButtonAction label="Tambah" icon="plus" onPressed={onAdd} />}>
      <ListSearch showSearchButton onSubmitted={list.search} />
      <PagedListView list={list} empty={`Belum ada ${title}`} {...rest} />
    </Page>
  )
}
