/*
 * Draws one conversation: the partner in the bar, the messages below it, and at the bottom either
 * the field for writing or a line that says why there is none. The controller is made in the inner
 * component, so it does not exist before RemotePage calls the function it is given. From there it
 * is handed down to the bar and the list, and the field gets its outbox.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ChatField } from '../components/chat_field'
import { ChatList } from '../components/chat_list'
import { ChatScreenController } from '../controllers/chat_screen_controller'

type Props = { arg: string }

/** What two people write to each other. */
export default function ChatScreenPage(props: Props) {
  return <RemotePage data={session().profile}>{() => <Chat {...props} />}</RemotePage>
}

const Chat = observer(function Chat({ arg }: Props) {
  const styles = useStyles()
  const c = useController(ChatScreenController, arg)
  // Links two siblings: the field reports that something was sent, and the list moves to its end.
  // It is null while no list is mounted, hence the optional call.
  const list = useRef<{ toEnd: () => void }>(null)
  return (
    <Page appBar={<Partner c={c} />}>
      <View style={styles.grow}>
        <ChatList ref={list} c={c} />
      </View>
      {c.isClosed ? (
        <AppText color="inverseSurface" style={styles.blocked}>
          Anda tidak dapat berkirim pesan dengan akun ini
        </AppText>
      ) : (
        <ChatField outbox={c.outbox} onSent={() => list.current?.toEnd()} />
      )}
    </Page>
  )
})

/**
 * Observes for itself, so that a profile that comes late redraws the bar without the list and the
 * field.
 */
const Partner = observer(function Partner({ c }: { c: ChatScreenController }) {
  const styles = useStyles()
  // Without a profile, photo and user name stay empty, while the name has substitutes of its own.
  const { profilePic, userName } = c.profile ?? {}
  return (
    <BottomlessAppBar>
      <CustomPhotoProfileUrl photoUrl={profilePic} size={Sizes.size40} />
      <View style={styles.grow}>
        <AppText role="heading" variant="headlineLarge" numberOfLines={1}>
          {c.name}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={1}>
          {userName}
        </AppText>
      </View>
    </BottomlessAppBar>
  )
})

const useStyles = themed(() => ({
  grow: { flex: 1 },
  blocked: { padding: Sizes.size20, textAlign: 'center' },
}))
