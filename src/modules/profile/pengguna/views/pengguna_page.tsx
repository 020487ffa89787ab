/*
 * A plain menu that leads to the list of blocked people and the list of muted ones, without
 * loading anything itself.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { Icon } from '@/components/media/icon'
import { SubMenuSetting } from '@/modules/profile/components/sub_menu_setting'
import { Nav } from '@/utils/navigation'

/**
 * Each row carries an access name of its own, unlike the rows of the privacy menu, which share
 * one. Keep name and path paired when a row is copied.
 */
export default function PenggunaPage() {
  return (
    <Page title="Pengguna">
      <PageBody>
        <View>
          <SubMenuSetting
            title="Pengguna Diblokir"
            icon={<Icon name="block" color="primary" />}
            accessName="view-user-list-blok"
            onTap={() => Nav.to('/pengguna-blok-list')}
          />
          <SubMenuSetting
            title="Pengguna Dibisukan"
            icon={<Icon name="mute" color="primary" />}
            accessName="view-user-list-mute"
            onTap={() => Nav.to('/pengguna-bisu-list')}
          />
        </View>
      </PageBody>
    </Page>
  )
}
