import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { UserRepository } from '@/services/repository/user_repository'
import { useController } from '@/state/registry'
import { Remote } from '@/state/remote'
import { holds } from '@/utils/permissions_utils'
import { RemotePage } from '../frame/remote_page'
import { DenyAccessPage } from './deny_access_page'

type Props = {
  /** The member whom the page is about, by the number in the register or by the account. */
  whose?: string | number
  /** Holders of any of these keys see the page, too. */
  permission: PermissionKey | readonly PermissionKey[]
  /** So do these, by their profile and roles. */
  orFor?: (me: UserModel) => boolean
  title?: string
  children: ReactNode
}

/** A page about a member, for that member, for a parent of theirs, and for those whose work it is. */
export const OwnerOr = observer(function OwnerOr({ whose, permission, orFor, title, children }: Props) {
  // Anybody can sign in as the guest, whatever keys that role holds.
  if (session().isGuest) return <DenyAccessPage />
  if ([permission].flat().some(holds)) return children
  return (
    <RemotePage title={title} data={session().profile}>
      {(me) => {
        if (isOf(me, whose) || orFor?.(me)) return children
        if (!whose || !me.parentModel) return <DenyAccessPage />
        return <ParentOf {...{ whose, title, children }} />
      }}
    </RemotePage>
  )
})

const isOf = ({ id, userId }: UserModel, whose?: string | number) => !!whose && [`${id}`, userId].includes(`${whose}`)

function ParentOf({ whose, title, children }: Omit<Props, 'permission' | 'orFor'>) {
  const c = useController(ChildrenController)
  return (
    <RemotePage title={title} data={c.children}>
      {(all) => (all.some((child) => isOf(child, whose)) ? children : <DenyAccessPage />)}
    </RemotePage>
  )
}

/** All children of a parent: the session acts for one of them, and notices tell of each. */
class ChildrenController {
  private readonly repository = new UserRepository()
  readonly children = new Remote(() =>
    Promise.all((session().user?.parentModel?.listChildUser ?? []).map(this.repository.getUserDetail)),
  )
}
