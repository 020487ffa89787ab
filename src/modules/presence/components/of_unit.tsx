import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'

type Props = {
  title: string
  /** Says whether this person may open the page, where not everybody may. */
  isFor?: () => boolean
  /** Gets the unit whose classes these are; "" for people who belong to none. */
  children: (unit: string) => ReactNode
}

/** The own profile tells of which unit the classes are, and what the person may do with them. */
export const OfUnit = observer(function OfUnit({ title, isFor = () => true, children }: Props) {
  return (
    <RemotePage title={title} data={session().profile}>
      {({ sekolah_id }) => (isFor() ? children(sekolah_id === 'null' ? '' : sekolah_id) : <DenyAccessPage />)}
    </RemotePage>
  )
})
