/*
 * Shows the chat and follow buttons for another person's profile, and nothing to a guest. A tap on
 * the first goes through talk, which opens either the chat or an alert, while the follow button
 * reports a change by c.refresh.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { FollowButton } from '@/components/buttons/follow_button'
import { session } from '@/controllers/user_controller'
import { mayTalkTo } from '@/members/controllers/may_talk'
import type { UserModel } from '@/models/user_model'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { HeaderProps } from './build_header'

/** How to get in touch with somebody else. */
export const TalkAndFollow = observer(function TalkAndFollow({ c, user }: HeaderProps) {
  const styles = useStyles()
  // Has to stay below useStyles: hooks must run in the same order on every render, also when the
  // session turns from guest to member.
  if (session().isGuest) return null
  return (
    <View style={styles.buttons}>
      <CustomButtonOutlineSmall label="Pesan" width="50%" onPressed={() => talk(user)} />
      <FollowButton userId={user.userId} onChanged={c.refresh} width="50%" />
    </View>
  )
})

/**
 * The right to talk is looked up at the tap and not at render, so the button also stands on
 * profiles that cannot be written to, where it leads to the alert.
 */
const talk = (user: UserModel) =>
  mayTalkTo(user) ? Nav.to('/chat-page', user.userId) : DialogUtils.showAlertPermisions()

const useStyles = themed(() => ({ buttons: { flexDirection: 'row', gap: Sizes.size12 } }))
