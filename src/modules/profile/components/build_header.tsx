/*
 * Draws the top of a profile: name, photo, labels, counts, and below them what depends on the
 * viewer. The own profile ends with the activity row, another with the buttons to talk and follow.
 * The user comes in from outside, while the follower count also reads the signed-in user from the
 * session, so a follow shows without loading the profile again.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { HeaderInfo } from '@/components/label/header_info'
import { VerifiedMark } from '@/components/label/verified_mark'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { linearColorProfile } from '../controllers/level_profil_controller'
import type { ProfileController } from '../controllers/profile_controller'
import { ActivityDashboard } from './activity_dashboard'
import { RoleLabels } from './role_labels'
import { TalkAndFollow } from './talk_and_follow'

/**
 * The parts of a profile pass this pair on to each other. The user is there already, so none of
 * them has to deal with a profile still loading.
 */
export type HeaderProps = { c: ProfileController; user: UserModel }

/** Who somebody is, and how active. */
export const BuildHeader = observer(function BuildHeader({ c, user }: HeaderProps) {
  const styles = useStyles()
  // The level may be missing, so the border colour of the photo is asked for with an undefined
  // level too.
  const { displayName, profilePic, golVantrel, level_anggota } = user
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <View style={styles.names}>
          <AppText role="heading" variant="headlineLarge" style={styles.displayName}>
            {displayName}
            {user.is_pengurus === 1 && <VerifiedMark />}
          </AppText>
          <AppText color="inverseSurface" numberOfLines={1}>
            {golVantrel}
          </AppText>
        </View>
        <CustomOnTap
          aria-label={`Foto ${displayName}`}
          onTap={() => Nav.to('/profile-image-view', { image: profilePic, type: 'User' })}
        >
          <CustomPhotoProfileUrl
            photoUrl={profilePic}
            size={Sizes.size70}
            borderWidth={Sizes.size3}
            borderColor={linearColorProfile(level_anggota?.tingkat_level)}
          />
        </CustomOnTap>
      </View>
      <RoleLabels c={c} user={user} />
      <Counts user={user} />
      {c.isMe ? <ActivityDashboard /> : <TalkAndFollow c={c} user={user} />}
    </View>
  )
})

/**
 * An observer of its own, so a change in whom the viewer follows can redraw the counts without the
 * rest of the header.
 */
const Counts = observer(function Counts({ user }: Pick<HeaderProps, 'user'>) {
  const styles = useStyles()
  const { userId, followerList, followingList, count_post } = user
  const me = session().user
  // The viewer counts at once, before the back end has told.
  const others = followerList.filter((id) => id !== me?.userId)
  // Say the list holds the viewer and two others. The viewer is taken out, which leaves 2, and is
  // added again from the own following list, which makes 3. After unfollowing it is 2 at once,
  // though the loaded list still names the viewer. With nobody signed in the list is counted as it
  // is.
  const followers = others.length + (me?.followingList.includes(userId) ? 1 : 0)
  // Called with a page, this returns the handler for the tap. Without the second arrow the
  // navigation would start during render.
  const open = (page: '/pengguna-follower-list' | '/pengguna-following-list') => () => Nav.to(page, userId)
  return (
    <View style={styles.counts}>
      <HeaderInfo value={count_post} label="Posting" />
      <CustomOnPress accessName="view-list-follower" onTap={open('/pengguna-follower-list')} hitSlop={12}>
        <HeaderInfo value={followers} label="Pengikut" />
      </CustomOnPress>
      <CustomOnPress accessName="view-list-following" onTap={open('/pengguna-following-list')} hitSlop={12}>
        <HeaderInfo value={followingList.length} label="Mengikuti" />
      </CustomOnPress>
    </View>
  )
})

/**
 * The names take the width that the photo leaves, so a long name wraps instead of pushing the
 * photo out. The counts may wrap onto a second row on a narrow screen.
 */
const useStyles = themed(() => ({
  header: {
    gap: Sizes.size16,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingTop: Sizes.size8,
    paddingBottom: Sizes.size16,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size16 },
  names: { flex: 1, gap: Sizes.size4 },
  displayName: { fontSize: Sizes.size20 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: Sizes.size8 },
}))
