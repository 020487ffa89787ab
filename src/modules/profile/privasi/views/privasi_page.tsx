/*
 * Leads to the privacy settings of the profile and of the posts. It waits for the session's
 * profile because is_admin decides whether the profile row is there at all; an admin gets only the
 * row for posts.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { SubMenuSetting } from '@/modules/profile/components/sub_menu_setting'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'

/**
 * The routes behind both rows have this same string as their `key` in profileRoutes. Change them
 * together, or a row and its page would go by different rights.
 */
const ACCESS = 'get-privacy-profile'

export default function PrivasiPage() {
  return (
    <Page title="Privasi">
      <PageBody>
        <RemoteView data={session().profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {(user) => (
            <View>
              {!user.is_admin && (
                <SubMenuSetting
                  title="Profil Vantrel"
                  icon={<CustomSvgAsset assetPath={DirectoryAsset.scout} color="primary" />}
                  accessName={ACCESS}
                  onTap={() => Nav.to('/profil-vantrel-privasi-page')}
                />
              )}
              <SubMenuSetting
                title="Postingan"
                icon={<Icon name="post" color="primary" />}
                accessName={ACCESS}
                onTap={() => Nav.to('/postingan-privasi-page')}
              />
            </View>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
