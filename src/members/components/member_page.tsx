import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { NotifyText } from '@/components/label/notify_text'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { useController } from '@/state/registry'
import { MemberController } from '../controllers/member_controller'

/** `id` is the member's number in the register. */
export type Member = { user: UserModel; id: number; isMe: boolean }
type Props = {
  /** Some pages have another name for young members than for adults. */
  title: string | ((user?: UserModel) => string)
  /** Without it the page is about whoever is signed in. */
  userId?: string
  /** What the member has to show to the viewer. */
  section?: 'is_riwayat_tugas_locked' | 'is_riwayat_mutasi_locked' | 'is_kegiatan_locked'
  children: (member: Member) => ReactNode
}

const titleFor = (title: Props['title'], user?: UserModel) => (typeof title === 'string' ? title : title(user))

/** A page about one member, with as much as the viewer may see. */
export const MemberPage = ({ userId, ...rest }: Props) => (
  <RemotePage title={titleFor(rest.title)} data={session().profile}>
    {(me) => <OfMember userId={userId ?? me.userId} {...rest} />}
  </RemotePage>
)

const OfMember = observer(function OfMember({ userId = '', section, children, ...rest }: Props) {
  const { profile, isMe } = useController(MemberController, userId)
  const title = titleFor(rest.title, profile.value)
  return (
    <RemotePage title={title} data={profile}>
      {(user) => {
        const isOpen = isMe || (!user.is_profile_locked && (!section || user[section]))
        if (isOpen && user.id !== undefined) return children({ user, id: user.id, isMe })
        return (
          <Page title={title}>
            {isOpen ? <NotifyText title="Data tidak ditemukan" showImage /> : <LockWidgetPrivacy />}
          </Page>
        )
      }}
    </RemotePage>
  )
})
