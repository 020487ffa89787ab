import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'

type Props = { title: string; children: () => ReactNode }

/** The key to the recap is held by every member, for the own achievements. Whose people it shows follows from the profile. */
export const AdminOnly = observer(function AdminOnly({ title, children }: Props) {
  if (!session().hasAdminRole) return <DenyAccessPage />
  return (
    <RemotePage title={title} data={session().profile}>
      {children}
    </RemotePage>
  )
})
