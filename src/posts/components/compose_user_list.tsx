/*
 * Suggests people while a name is being typed and hands the chosen one to
 * `mentions.onUserSelected`. What shows depends on `mentions.userList`: nothing when it is not
 * set, placeholders while it loads, then the people or a notice that there are none. It does no
 * searching itself.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { UserModel } from '@/models/user_model'
import { useAnnounced } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Mentions } from '../controllers/mentions'

/** The people whose name somebody may be typing. */
export const ComposeUserList = observer(function ComposeUserList({ mentions }: { mentions: Mentions }) {
  const styles = useStyles()
  // A hook, so it has to stand before the early return. It passes on the names as one line, such
  // as "Ani, Budi", and undefined as long as there is no list or no value in it.
  useAnnounced(mentions.userList?.value?.map(({ displayName }) => displayName).join(', '))
  if (!mentions.userList) return null
  return (
    <RemoteView data={mentions.userList} skeleton={<Skeleton count={3} block={styles.tile} />}>
      {(users) =>
        users.length ? (
          <View role="list">
            {users.map((user) => (
              <UserTile key={user.userId} user={user} onTap={() => mentions.onUserSelected(user)} />
            ))}
          </View>
        ) : (
          <AppText style={styles.notice}>User tidak tersedia</AppText>
        )
      }
    </RemoteView>
  )
})

function UserTile({ user, onTap }: { user: UserModel; onTap: () => void }) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.tile}>
      <CustomPhotoProfileUrl photoUrl={user.profilePic} size={Sizes.size40} />
      <View style={styles.names}>
        <AppText variant="labelLarge" numberOfLines={1}>
          {user.displayName}
        </AppText>
        <AppText color="surface" numberOfLines={1}>
          {user.userName}
        </AppText>
      </View>
    </CustomOnTap>
  )
}

/**
 * `tile` serves the placeholders as well as the rows. Its fixed height of 56 lets a person take
 * the place of a placeholder without a change in row height.
 */
const useStyles = themed(() => ({
  tile: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, height: 56 },
  names: { flex: 1 },
  notice: { textAlign: 'center', padding: Sizes.size16 },
}))
