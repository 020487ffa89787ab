import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'

/** The key to the recap is held by every member, for the own achievements. Whose people it shows follows from the profile. */
export const AdminOnly = ({ title, children }: { title: string; children: () => ReactNode }) =>
  session().hasAdminRole ? (
    <RemotePage title={title} data={session().profile}>
      {children}
    </RemotePage>
  ) : (
    <DenyAccessPage />
  )
