import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import { mayManageSakaSako } from '../controllers/saka_sako_controller'

/** A page for those who look after the units, also when its address is typed. */
export const ManagersOnly = ({ title, children }: { title: string; children: () => ReactNode }) => (
  <RemotePage title={title} data={session().profile}>
    {() => (mayManageSakaSako() ? children() : <DenyAccessPage />)}
  </RemotePage>
)
