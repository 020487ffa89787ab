/*
 * Loads one request by its kind and id, and shows it with the buttons that answer it. The kind
 * brings the title, loader, deeds and reader, while the caller draws the content from the loaded
 * request.
 */
import type { ReactNode } from 'react'
import { DeedBar } from '@/components/appbars/deed_bar'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { OwnerOr } from '@/components/pages/owner_or'
import { useController } from '@/state/registry'
import type { Remote } from '@/state/remote'
import { type Approval, ApprovalController } from '../controllers/approval_controller'
import { isOnBoard } from '../controllers/board'

type Props<T> = {
  kind: Approval<T>
  id: string
  /** What is asked, and the request itself for answers to parts of it. */
  children: (request: T, data: Remote<T>) => ReactNode
}

/** A request, and the answers that it is open to. */
export function ApprovalPage<T>({ kind, id, children }: Props<T>) {
  const { title, deeds, reader } = kind
  const { request: data } = useController(ApprovalController<T>, kind, id)
  return (
    <RemotePage title={title} data={data}>
      {(request) => {
        const page = (
          <Page title={title}>
            <PageBody>{children(request, data)}</PageBody>
            {deeds && <DeedBar data={data} deeds={deeds} />}
          </Page>
        )
        // A kind without a reader has no check of its own here.
        if (!reader) return page
        // The owner is known only from the loaded request, so this check cannot come before
        // loading. Board members are let in through isOnBoard.
        return (
          <OwnerOr title={title} whose={reader.whose(request)} permission={reader.permission} orFor={isOnBoard}>
            {page}
          </OwnerOr>
        )
      }}
    </RemotePage>
  )
}
