/*
 * A plain menu whose rows open the pages for changing the account, changing the password and
 * deleting the account. It reads no data, and its paths have to match keys of profileRoutes.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { Icon } from '@/components/media/icon'
import { SubMenuSetting } from '@/modules/profile/components/sub_menu_setting'
import { Nav } from '@/utils/navigation'

/**
 * The delete row differs only by its error colour. Tapping it deletes nothing yet: the page it
 * opens has a button that asks once more.
 */
export default function KeamananPage() {
  return (
    <Page title="Keamanan">
      <PageBody>
        <View>
          <SubMenuSetting
            title="Ubah Akun"
            icon={<Icon name="user-gear" color="primary" />}
            onTap={() => Nav.to('/change-account-page')}
          />
          <SubMenuSetting
            title="Ubah Kata Sandi"
            icon={<Icon name="key" color="primary" />}
            onTap={() => Nav.to('/change-password-page')}
          />
          <SubMenuSetting
            title="Hapus Akun"
            icon={<Icon name="trash" color="error" />}
            onTap={() => Nav.to('/delete-account-page')}
          />
        </View>
      </PageBody>
    </Page>
  )
}
