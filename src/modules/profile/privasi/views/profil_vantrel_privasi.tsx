/*
 * Sets who sees the profile as a whole with a switch, and lists its sections with their present
 * viewers. The switch sends its choice from here, while a section row opens the choice page with
 * the section as its argument. Both read the session's record through the controller.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { session } from '@/controllers/user_controller'
import { SubMenuSetting } from '@/modules/profile/components/sub_menu_setting'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { PostPrivacyItem } from '../components/post_privacy_item'
import { PrivasiController, sectionsOf, sectionTitles, viewers } from '../controllers/privasi_controller'

export default function ProfilVantrelPrivasi() {
  const c = useController(PrivasiController)
  // For 'profile' the stored 'true' means followers only, whereas for a section it means everyone.
  // So switching on sends 'true', and isForFollowers is off only at 'false'. sectionsOf drops one
  // of the eight sections, so seven rows remain: a member of type Muda has no riwayatTugas, the
  // others no tkktku.
  return (
    <Page title="Profil Vantrel">
      <PageBody>
        <RemoteView data={session().profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {(user) => (
            <>
              <PostPrivacyItem
                title="Akun Privasi"
                subtitle="Hanya pengikutmu yang bisa melihat profil vantrel"
                isOn={c.isForFollowers}
                onChanged={(isOn) => c.onChangePrivacy('profile', `${isOn}`)}
              />
              <View>
                {sectionsOf(user).map((section) => (
                  <SubMenuSetting
                    key={section}
                    title={sectionTitles[section]}
                    value={viewers[c.viewersOf(section)]}
                    onTap={() => Nav.to('/choose-privacy-page', section)}
                  />
                ))}
              </View>
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
