import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import type { Remote } from '@/state/remote'
import { FailedNotice } from './failed_notice'
import { Skeleton } from './skeleton'
import { useLoaded } from './use_loaded'

type Props<T> = {
  data: Remote<T>
  /** Stands where the answer will, in its shape. */
  skeleton?: ReactNode
  /** It is one part of the page among others. */
  isPart?: boolean
  /** It reaches from edge to edge. */
  isWide?: boolean
  children: (value: T) => ReactNode
}

export const RemoteView = observer(function RemoteView<T>({
  data,
  skeleton = <Skeleton />,
  isPart,
  isWide,
  children,
}: Props<T>) {
  useLoaded(data)
  if (data.value !== undefined) return children(data.value)
  if (!data.error) return skeleton
  return <FailedNotice error={data.error} onRetry={data.reload} isCompact={isPart} isWide={isWide} />
}) as <T>(props: Props<T>) => ReactNode
