/*
 * Shows a member's profile, with a header, pinned tabs and a floating menu, or a page in its place
 * where the viewer may not see it. Control passes from the loaded session to a check for guests
 * and blocked people, and then to the profile itself. The tab bar, the scrolling area and the
 * content all read the current tab from one shared `ProfileController`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'
import { RemotePage } from '@/components/frame/remote_page'
import { RemoteView } from '@/components/loading/remote_view'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import { MemberController } from '@/members/controllers/member_controller'
import type { UserModel } from '@/models/user_model'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { Controllers, useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BuildHeader } from '../components/build_header'
import { EmptyProfile } from '../components/empty_profile'
import { GetAppbarProfile } from '../components/get_appbar_profile'
import { ProfileSkeleton } from '../components/profile_skeleton'
import { ProfileTweet } from '../components/profile_tweet'
import { ProfileVantrelTab } from '../components/profile_vantrel_tab'
import { VantrelOptions } from '../components/vantrel_options'
import { ProfileController } from '../controllers/profile_controller'

/** Somebody's page, or without an argument the viewer's own. */
export default function ProfilePage({ arg }: { arg?: string }) {
  return (
    <RemotePage data={session().profile} skeleton={<ProfileSkeleton />}>
      {(me) => <Reachable me={me} userId={arg ?? me.userId} />}
    </RemotePage>
  )
}

/**
 * Decides before the profile is mounted, so the controllers of `Profile` are not asked for and
 * nothing is opened when the viewer is turned away. The guest check comes first and concerns the
 * guests' own id; a guest who looks at somebody else goes on to the two lists.
 */
const Reachable = observer(function Reachable({ me, userId }: { me: UserModel; userId: string }) {
  const { blockingList, blockedList } = me
  // The account of all guests is nobody's.
  if (session().isGuest && userId === me.userId) return <DenyAccessPage />
  // Here the id is handed on, unlike in the next case, where the empty page is not told whom it
  // stands for.
  if (userId !== me.userId && blockingList.includes(userId)) return <EmptyProfile blockedId={userId} />
  if (userId !== me.userId && blockedList.includes(userId)) return <EmptyProfile />
  return <Profile userId={userId} />
})

const Profile = observer(function Profile({ userId }: { userId: string }) {
  const styles = useStyles()
  // The profile itself is shared with the member's other pages, and has to be there first.
  useController(MemberController, userId)
  const c = useController(ProfileController, userId)
  // The controller is put back before it is opened, and for the viewer's own page alone. The
  // effect runs again when the controller or the id changes, so a switch to another member opens
  // that one too.
  useEffect(() => {
    // The own page is found again as it was left.
    if (c.isMe) Controllers.put(ProfileController, userId)
    c.open()
  }, [c, userId])
  // The floating menu needs a user with an id and one of three further grounds: the page is the
  // viewer's own, the profile is not locked, or the session has `isAdminPendataan`. A locked
  // profile of somebody else therefore shows no menu to an ordinary viewer.
  return (
    <View style={styles.page}>
      <GetAppbarProfile c={c} />
      <RemoteView data={c.profile} skeleton={<ProfileSkeleton />}>
        {(user) => (
          <>
            <ScrollArea
              refresh={<Refresh onRefresh={c.refresh} />}
              above={<BuildHeader c={c} user={c.counted(user)} />}
              pinned={<Tabs c={c} />}
              part={c.currentTab}
            >
              <View style={styles.content}>
                <Tab c={c} user={user} />
              </View>
            </ScrollArea>
            {user.id !== undefined && (c.isMe || !user.is_profile_locked || session().isAdminPendataan) && (
              <View style={styles.floating}>
                <VantrelOptions user={user} isMe={c.isMe} />
              </View>
            )}
          </>
        )}
      </RemoteView>
    </View>
  )
})

const Tabs = observer(function Tabs({ c }: { c: ProfileController }) {
  const styles = useStyles()
  return (
    <View style={styles.tabs}>
      <CustomTabBar labels={labels} index={c.currentTab} onTap={c.onChangeTab} />
    </View>
  )
})

/**
 * The position is the tab's number: `Tab` draws index 0 by itself and leaves 1 to 3 to
 * `ProfileTweet`. Whoever reorders these labels has to change `Tab` with them, and whatever else
 * reads `currentTab`.
 */
const labels = ['Profil Vantrel', 'Postingan', 'Balasan', 'Media']

const Tab = observer(function Tab({ c, user }: { c: ProfileController; user: UserModel }) {
  if (c.currentTab === 0) return <ProfileVantrelTab user={user} isMe={c.isMe} />
  // The key makes React mount a new list for another tab. Going from 1 to 2 would otherwise reuse
  // the component, with its local state.
  return <ProfileTweet key={c.currentTab} c={c} user={user} />
})

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  tabs: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingBottom: Sizes.size4,
    backgroundColor: colors.background,
  },
  // The last row ends above the round button.
  content: { paddingBottom: Sizes.size64 },
  floating: { position: 'absolute', right: Sizes.paddingHorizontalPage, bottom: Sizes.size20 },
}))
