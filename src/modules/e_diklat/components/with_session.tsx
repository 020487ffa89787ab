import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { useController } from '@/state/registry'
import { DetailSessionController } from '../controllers/detail_session_controller'
import type { DetailSessionModel } from '../models/session_model'

type Props = {
  id: number
  title: string
  /** Who may open the page. Without it, everybody of the training. */
  isFor?: (session: DetailSessionModel) => boolean
  children: (session: DetailSessionModel) => ReactNode
}

/** For those who run the session. */
export const isLeading = ({ is_admin }: DetailSessionModel) => is_admin

/** A page about a session. */
export function WithSession({ id, title, isFor, children }: Props) {
  const { detailSession } = useController(DetailSessionController, id)
  return (
    <RemotePage title={title} data={detailSession}>
      {(session) => (isFor?.(session) === false ? <DenyAccessPage /> : children(session))}
    </RemotePage>
  )
}
