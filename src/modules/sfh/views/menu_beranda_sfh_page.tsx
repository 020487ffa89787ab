import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemBerandaSfh } from '../components/item_beranda_sfh'
import { RiwayatKursus } from '../components/riwayat_kursus'
import { BerandaSfhControlller } from '../controllers/beranda_sfh_controller'

const openAll = () => Nav.to('/menu-list-all-kursus-sfh')

/** Where the course on keeping children safe begins. */
export default observer(function MenuBerandaSfhPage() {
  const styles = useStyles()
  const c = useController(BerandaSfhControlller)
  return (
    <Page
      title="Safe From Harm"
      action={
        <CustomOnTap aria-label="Cari kursus" onTap={openAll} style={styles.search}>
          <Icon name="search" />
        </CustomOnTap>
      }
      floating={
        session().hasAdminRole && (
          <FloatingButton
            isExtended
            icon="file"
            label="Rekap SFH"
            onPressed={() => Nav.to('/menu-list-kursus-sfh-page')}
          />
        )
      }
    >
      <PagedListView
        isDivided
        list={c.listKursus}
        row={(kursus) => <ItemBerandaSfh kursus={kursus} />}
        header={<Header c={c} />}
        onRefresh={c.reload}
        empty="Belum Ada Data Kursus"
      />
    </Page>
  )
})

const Header = observer(function Header({ c }: { c: BerandaSfhControlller }) {
  const styles = useStyles()
  const { totalSertifikat, listRiwayat, listKursus } = c
  useEffect(() => {
    totalSertifikat.start()
    listRiwayat.start()
  }, [totalSertifikat, listRiwayat])
  return (
    <View style={styles.header}>
      <View style={styles.banner}>
        <View style={styles.mark}>
          <AssetPicture assetPath={DirectoryAsset.verified} fit="contain" />
        </View>
        <AppText variant="headlineMedium" style={styles.grows}>
          {totalSertifikat.value ?? ''} Sertifikat
        </AppText>
        <CustomButtonPrimarySmall label="Sertifikat Saya" onPressed={() => Nav.to('/menu-list-sertifikat-sfh')} />
      </View>
      {!!listRiwayat.value?.length && (
        <View style={styles.band}>
          <AppText role="heading" variant="headlineLarge" style={styles.inset}>
            Riwayat Kursus
          </AppText>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
            {listRiwayat.value.map((kursus) => (
              <RiwayatKursus key={kursus.id} kursus={kursus} />
            ))}
          </ScrollView>
        </View>
      )}
      {listKursus.rows.length > 0 && listRiwayat.error !== '' && (
        <FailedNotice isCompact error={listRiwayat.error} onRetry={c.getListDataRiwayat} />
      )}
      {listKursus.rows.length > 0 && (
        <View style={styles.heading}>
          <AppText role="heading" variant="headlineLarge" style={styles.grows}>
            Kursus Tersedia
          </AppText>
          <CustomButtonAction label="Lihat Semua" onPressed={openAll} />
        </View>
      )}
    </View>
  )
})

const useStyles = themed((colors) => ({
  search: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  header: { gap: Sizes.size16, paddingBottom: Sizes.size12 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.outline,
  },
  mark: { width: Sizes.size24, height: Sizes.size24 },
  grows: { flex: 1 },
  // From edge to edge of the screen.
  band: {
    gap: Sizes.size12,
    marginHorizontal: -Sizes.paddingHorizontalPage,
    paddingVertical: Sizes.size16,
    backgroundColor: `${colors.primary}1A`,
  },
  inset: { paddingHorizontal: Sizes.paddingHorizontalPage },
  strip: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
}))
