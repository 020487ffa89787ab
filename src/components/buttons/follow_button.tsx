import { observer } from 'mobx-react-lite'
import { session } from '@/controllers/user_controller'
import { explained } from '@/services/repository/unanswered'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Part } from '@/utils/place'
import type { ButtonProps } from './button_frame'
import { CustomButtonOutlineSmall, CustomButtonPrimarySmall } from './custom_buttons'

type Props = Pick<ButtonProps, 'width'> & {
  userId: string
  /** Hears that the back end has taken the change. */
  onChanged?: () => void
}

/** Follows somebody or no longer does; it shows the change at once. */
export const FollowButton = observer(function FollowButton({ userId, onChanged, width }: Props) {
  const { isGuest, user, followUser, getProfileMe } = session()
  const isFollowed = !!user?.followingList.includes(userId)
  const toggle = () =>
    PermissionsMenuUtils.definePermissions('follow-user', async () => {
      if (isGuest) return Nav.to('/sign-in-back')
      try {
        // After a start with a bad connection nobody knows yet who is followed.
        if (!user) await getProfileMe()
        await followUser(userId, !isFollowed)
        onChanged?.()
      } catch (error) {
        MessageUtils.failed(explained(error).message)
      }
    })
  const Button = isFollowed ? CustomButtonOutlineSmall : CustomButtonPrimarySmall
  return (
    // The second tap of a double one does not undo the first.
    <Part name={`${isFollowed}`}>
      <Button label={isFollowed ? 'Batal Ikuti' : 'Ikuti'} onPressed={toggle} width={width} />
    </Part>
  )
})
