import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Wheel } from '@/components/loading/wheel'
import type { PagedList } from '@/state/paged_list'
import { useAnnouncedChange } from '@/utils/announced'

type Props = {
  list: PagedList<{ id: string | number }>
  /** Asks for the next page. */
  button: (load: () => void) => ReactElement
}

/** What follows the rows of a list that grows only when somebody asks for more. */
export const MoreRows = observer(function MoreRows({
  list: { rows, isLoading, error, hasMore, retry },
  button,
}: Props) {
  useAnnouncedChange(rows.length ? `${rows.length} data` : '')
  if (isLoading) return <Wheel />
  if (error) return <FailedNotice isCompact error={error} onRetry={retry} />
  return hasMore && button(retry)
})
