import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import { isVerifikator } from '../controllers/karya_bakti_controller'

/** The reports are for those who decide about them. Whose they see first follows from the profile. */
export const VerifikatorOnly = observer(function VerifikatorOnly({ children }: { children: () => ReactNode }) {
  return isVerifikator() ? <RemotePage data={session().profile}>{children}</RemotePage> : <DenyAccessPage />
})
