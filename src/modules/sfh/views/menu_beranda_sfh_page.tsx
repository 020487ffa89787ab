/*
 * Forms the start of the course section: a paged list of courses under a header with the number of
 * certificates and the courses taken before. One controller holds all three. The list goes to
 * `PagedListView`, while the header asks for the other two itself, and a refresh calls `c.reload`.
 * From here the ways lead to the full list, to the member's certificates and, for administrators,
 * to the recap.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { IconButton } from '@/components/buttons/icon_button'
import { CardRow } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { FailedNotice } from '@/components/loading/failed_notice'
import { useLoaded } from '@/components/loading/use_loaded'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemBerandaSfh } from '../components/item_beranda_sfh'
import { RiwayatKursus } from '../components/riwayat_kursus'
import { BerandaSfhControlller } from '../controllers/beranda_sfh_controller'

/**
 * Shared by the search icon and "Lihat Semua": searching takes place on the page with all courses,
 * not here.
 */
const openAll = () => Nav.to('/menu-list-all-kursus-sfh')

/** Where the course on keeping children safe begins. */
export default observer(function MenuBerandaSfhPage() {
  const c = useController(BerandaSfhControlller)
  // `hasAdminRole` decides only whether the recap button is drawn. The recap page wraps its
  // content in `AdminOnly` as well, so it does not rely on this button being absent.
  return (
    <Page
      title="Safe From Harm"
      action={<IconButton isAtEnd icon="search" label="Cari kursus" onTap={openAll} />}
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
  // The certificates and the history are no part of the paged list, so the header has to ask for
  // them. Until the count is there its place stays blank; `??` and not `||` lets a real 0 show as
  // "0 Sertifikat".
  useLoaded(totalSertifikat)
  useLoaded(listRiwayat)
  // Each part has its own condition. The history needs at least one course, and `!!` turns a
  // length of 0 into false, because React Native cannot draw a bare 0 outside a text. The notice
  // about a failed history and the heading "Kursus Tersedia" wait for course rows, so with none of
  // them the list alone speaks. The retry there repeats the history and leaves the courses as they
  // are.
  return (
    <View style={styles.header}>
      <CardRow>
        <View style={styles.mark}>
          <AssetPicture assetPath={DirectoryAsset.verified} fit="contain" />
        </View>
        <AppText variant="headlineMedium" style={styles.grows}>
          {totalSertifikat.value ?? ''} Sertifikat
        </AppText>
        <CustomButtonPrimarySmall label="Sertifikat Saya" onPressed={() => Nav.to('/menu-list-sertifikat-sfh')} />
      </CardRow>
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

/**
 * `band` undoes the side padding of the page with a negative margin, and `inset` and `strip` add
 * the same amount again. With a padding of 16 the colour starts 16 further out while the text
 * stays in line with the rest. The `1A` appended to the colour is its alpha in hex, 26 of 255 or
 * about a tenth, so `colors.primary` has to be a six-digit hex colour.
 */
const useStyles = themed((colors) => ({
  header: { gap: Sizes.size16 },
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
