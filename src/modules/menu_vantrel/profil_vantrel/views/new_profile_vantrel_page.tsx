/*
 * Shows one member's profile: a heading with picture, name and social accounts, above two tabs.
 * MemberPage hands the member to Biodata, which draws from two sources: the account in `user`, and
 * the fuller record that ProfileVantrelController holds for the same id. The heading can be drawn
 * from the account before the record is there, while the tabs wait for the record inside
 * RemoteView. The owner sees both tabs; for other viewers a flag on the account decides for each
 * tab.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { type Member, MemberPage } from '@/members/components/member_page'
import type { ProfileVantrelModel } from '@/models/profile_vantrel_model'
import { ProfileVantrelController } from '@/modules/menu_vantrel/home_vantrel/controllers/profile_vantrel_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SosmedComponent } from '../components/sosmed_component'
import { TabDataDiri } from '../components/tab_data_diri'
import { TabPendidikan } from '../components/tab_pendidikan'

/** What the register knows about a member, as far as the viewer may see it. */
export default function NewProfileVantrelPage({ arg }: PageProps<'/new-profile-vantrel-page'>) {
  // Two routes lead to this component, and both pass the member's id as text.
  return (
    <MemberPage title="Profil" userId={arg}>
      {(member) => <Biodata {...member} />}
    </MemberPage>
  )
}

const Biodata = observer(function Biodata({ user, id, isMe }: Member) {
  const styles = useStyles()
  const { profile } = useController(ProfileVantrelController, id)
  // While the record has no value the empty object stands in, so name, NTA and picture come from
  // the account. `golongan` gets no default here, because it is an object in the record but plain
  // text in the account; the heading settles that with `golongan?.name ?? user.golVantrel`. The
  // defaults replace undefined only, so an empty string in the record is kept.
  const { nama = user.displayName, nta = user.ntaPrimer, golongan, profile_pic = user.profilePic } = profile.value ?? {}
  // The key is the same one that the route of the edit page asks for, so the two have to change
  // together.
  const edit = () => PermissionsMenuUtils.definePermissions('update-profile', () => Nav.to('/edit-biodata-page'))
  // Returns a function, which is what a tab takes as its page. The `is_..._locked` flags of the
  // account arrive here as `isOpen`: true shows the content and false shows the lock, except to
  // the owner, for whom `isMe` wins.
  const section = (isOpen: boolean, draw: (profile: ProfileVantrelModel) => ReactNode) => () => (
    <View style={styles.section}>
      {isMe || isOpen ? (
        <RemoteView data={profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {draw}
        </RemoteView>
      ) : (
        <LockWidgetPrivacy />
      )}
    </View>
  )
  // The owner gets the edit button and the account's own social handles; others get the
  // `sekunder_` ones. TabDataDiri likewise receives the account only when the owner is looking.
  return (
    <Page title="Profil" action={isMe && <CustomButtonAction label="Edit" icon="edit" onPressed={edit} />}>
      <TabPages
        above={
          <View style={styles.heading}>
            <CustomPhotoProfileUrl photoUrl={profile_pic} size={Sizes.size80} />
            <View style={styles.names}>
              <AppText variant="headlineLarge" numberOfLines={2}>
                {nama}
              </AppText>
              <AppText>{nta}</AppText>
              <AppText>{golongan?.name ?? user.golVantrel}</AppText>
              <View style={styles.accounts}>
                <SosmedComponent kind="fb" handle={isMe ? user.facebook : user.sekunder_facebook} />
                <SosmedComponent kind="twitter" handle={isMe ? user.twitter : user.sekunder_twitter} />
                <SosmedComponent kind="linkedin" handle={isMe ? user.linkedin : user.sekunder_linkedin} />
                <SosmedComponent kind="ig" handle={isMe ? user.instagram : user.sekunder_instagram} />
              </View>
            </View>
          </View>
        }
        tabs={[
          {
            label: 'Data Diri',
            page: section(user.is_address_locked, (profile) => (
              <TabDataDiri profile={profile} me={isMe ? user : undefined} />
            )),
          },
          {
            label: 'Pendidikan Umum',
            page: section(user.is_pendidikan_umum_locked, ({ pendidikans }) => (
              <TabPendidikan pendidikans={pendidikans} />
            )),
          },
        ]}
      />
    </Page>
  )
})

const useStyles = themed(() => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size16,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingBottom: Sizes.size12,
  },
  names: { flex: 1, gap: Sizes.size2 },
  accounts: { flexDirection: 'row', marginLeft: -8 },
  section: { gap: Sizes.paddingForm, padding: Sizes.paddingHorizontalPage },
}))
