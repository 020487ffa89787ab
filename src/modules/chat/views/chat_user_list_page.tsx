/*
 * Shows the conversations of the signed-in person as rows that lead to the chat, with a button for
 * starting a new one. The controller supplies the rows, and the outbox of the person in a row
 * decides whether its last message or a notice of failure stands there. Coming back to the page
 * loads the list anew.
 */
import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { Controllers, useController } from '@/state/registry'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ChatOutbox } from '../controllers/chat_outbox'
import { ChatUserListController, type ListedChat } from '../controllers/chat_user_list_controller'

/**
 * Given to RemotePage and to the page within it, so that both bear the same title.
 */
const TITLE = 'Pesan'

/** With whom somebody has talked, the last conversation first. */
export default function ChatUserListPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <ChatUserList />}
    </RemotePage>
  )
}

const ChatUserList = observer(function ChatUserList() {
  const { list } = useController(ChatUserListController)
  // The effect does its work in its cleanup. While the page is focused it leaves none; when focus
  // goes, it leaves one that refreshes, and React runs that when focus returns. So the first
  // opening causes no refresh from here, and going from focused to unfocused and back causes one.
  // The cleanup would also run if the page were removed while unfocused.
  const isFocused = useIsFocused()
  // Whoever comes back has written something, or read what is new.
  useEffect(() => (isFocused ? undefined : () => void list.refresh()), [isFocused, list])
  return (
    <Page
      title={TITLE}
      floating={
        <CustomPermissionWidget accessName="post-last-message">
          <FloatingButton label="Pesan baru" icon="plus" onPressed={() => Nav.to('/user-chat-list')} />
        </CustomPermissionWidget>
      }
    >
      <PagedListView
        list={list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty={
          <EmptyList
            showImage
            title="Belum Ada Pesan"
            subtitle="Anda bisa tekan tombol tambah untuk membuat pesan baru"
          />
        }
        row={(row) => <UserChat row={row} />}
      />
    </Page>
  )
})

const UserChat = observer(function UserChat({ row: { id, user, chat } }: { row: ListedChat }) {
  const styles = useStyles()
  // Making the outbox reads what the phone has kept for this person, so a row can warn before its
  // conversation is opened. Example: one message was unsent when the app ended. It is restored
  // with an error, hasFailed becomes true, and the row shows the notice in the error colour in
  // place of the last message. As this component observes the outbox, the notice goes once no
  // message in it has an error.
  const { hasFailed } = Controllers.put(ChatOutbox, id)
  const ago = useAgo(DateTimeUtils.getChatTime, chat.updated_at)
  return (
    <CustomOnTap onTap={() => Nav.to('/chat-page', id)} style={styles.row}>
      <CustomPhotoProfileUrl photoUrl={user.profilePic} size={Sizes.size44} />
      <View style={styles.lines}>
        <AppText variant="headlineMedium" numberOfLines={1}>
          {user.displayName || '-'}
        </AppText>
        <AppText color={hasFailed ? 'error' : 'inverseSurface'} numberOfLines={1}>
          {hasFailed ? 'Pesan belum terkirim' : chat.message}
        </AppText>
      </View>
      <AppText color="inverseSurface" numberOfLines={1}>
        {ago}
      </AppText>
    </CustomOnTap>
  )
})

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, width: '100%', minHeight: Sizes.size48 },
  lines: { flex: 1, gap: Sizes.size2 },
}))
