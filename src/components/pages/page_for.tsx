import type { ReactNode } from 'react'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { RemotePage } from '../frame/remote_page'
import { DenyAccessPage } from './deny_access_page'

type Props = {
  title?: string
  /** Says it by the person's profile and roles; without it the page only waits for them. */
  isOpen?: (me: UserModel) => boolean
  children: (me: UserModel) => ReactNode
}

/** A page for some alone, whichever way others come. */
export const PageFor = ({ title, isOpen = () => true, children }: Props) => (
  <RemotePage title={title} data={session().profile}>
    {(me) => (isOpen(me) ? children(me) : <DenyAccessPage />)}
  </RemotePage>
)
