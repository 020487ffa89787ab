import { observer } from 'mobx-react-lite'
import { type ReactNode, useMemo } from 'react'
import { RemoteView } from '@/components/loading/remote_view'
import { useLoaded } from '@/components/loading/use_loaded'
import type { Remote } from '@/state/remote'
import { reloadSince } from '@/state/shown'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Page, PageBody, Told } from './page'

type Props<T> = {
  title?: string
  data: Remote<T>
  skeleton?: ReactNode
  children: (value: T) => ReactNode
}

/** Stands in a page until what it shows is there. */
export const PageWait = () => <PageBody>{ShimmerLoaderUtils.loadingRowsShimmer()}</PageBody>

/** A page that is nothing without this answer. The way back stands above the wait, and above a failure. */
export const RemotePage = observer(function RemotePage<T>({ title, data, skeleton, children }: Props<T>) {
  const told = useMemo(() => ({ refresh: reloadSince(data) }), [data])
  useLoaded(data)
  if (data.value !== undefined) return <Told value={data.isOnce ? undefined : told}>{children(data.value)}</Told>
  return (
    <Page isPersonal title={title}>
      <RemoteView data={data} skeleton={skeleton ?? <PageWait />}>
        {() => null}
      </RemoteView>
    </Page>
  )
}) as <T>(props: Props<T>) => ReactNode
