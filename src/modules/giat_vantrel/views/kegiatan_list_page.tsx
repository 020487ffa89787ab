/*
 * Shows events under two rows of tabs, with search in the header and, where canKelolaGiat allows
 * it, a floating button to the management list. One AllKegiatanController holds the state: a
 * tapped tab hands its index to openTab or openTingkatan, and the observer redraws from the
 * controller's fields. Tabs and list sit together inside the permission widget, so the deny-access
 * replacement stands in for both.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { IconButton } from '@/components/buttons/icon_button'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'
import { Page } from '@/components/frame/page'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KegiatanListView } from '../component/kegiatan_list_view'
import { AllKegiatanController, tingkatan } from '../controllers/all_kegiatan_controller'
import { canKelolaGiat } from '../controllers/hak_kelola'

/**
 * The second tab row takes its labels from tingkatan in array order, so c.tingkatan has to be an
 * index into that same array. The list is keyed by c.key: a new key makes React mount a fresh list
 * instead of updating the old one.
 */
export default observer(function KegiatanListPage() {
  const styles = useStyles()
  const c = useController(AllKegiatanController)
  return (
    <Page
      title="Kegiatan"
      action={<IconButton icon="search" label="Cari" onTap={c.openSearch} isAtEnd />}
      floating={
        canKelolaGiat() && (
          <FloatingButton isExtended label="Kelola Giat" icon="edit" onPressed={() => Nav.to('/giat-kelola-list')} />
        )
      }
    >
      <CustomPermissionWidget accessName="get-kegiatan" replacement={<CustomDenyAccess />}>
        <View style={styles.tabs}>
          <CustomTabBar labels={['Semua', 'Kegiatan Saya']} index={c.isKegiatanSaya} onTap={c.openTab} />
          <CustomTabBar labels={tingkatan.map(({ label }) => label)} index={c.tingkatan} onTap={c.openTingkatan} />
        </View>
        <KegiatanListView key={c.key} list={c.listKegiatan} empty="Belum ada kegiatan diikuti" />
      </CustomPermissionWidget>
    </Page>
  )
})

const useStyles = themed(() => ({
  tabs: { gap: Sizes.size8, paddingHorizontal: Sizes.paddingHorizontalPage, paddingVertical: Sizes.size4 },
}))
