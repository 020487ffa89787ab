/*
 * Lists the transfer requests with a search field and a filter, and leads from a row to the detail
 * page. The list and the filter come from one PengajuanMutasiController: a search goes straight to
 * the paged list, while the filter button opens a page of its own and shows whether a filter is
 * applied. Each row draws its state with StatusMutasi.
 */
import { observer } from 'mobx-react-lite'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { StatusMutasi } from '../components/status_mutasi'
import { PengajuanMutasiController } from '../controllers/pengajuan_mutasi_controller'
import type { PengajuanAnggotaMutasiModel } from '../models/pengajuan_anggota_mutasi_model'

export default observer(function DaftarPengajuanMutasiPage() {
  const styles = useStyles()
  const { pengajuan, filter } = useController(PengajuanMutasiController)
  // The search field starts from the keyword kept in the list, so the two agree when the page is
  // drawn anew. Only the first row gets a target key for the coach mark: the item is compared by
  // identity with rows[0], and the others pass undefined.
  return (
    <Page title="Daftar Pengajuan Mutasi">
      <SowcaseWidgetFunc targetKey="mutasi/daftar-cari" style={styles.search}>
        <CustomSearch
          initial={pengajuan.keyword}
          onSubmitted={pengajuan.search}
          onFilter={() => Nav.to('/mutasi-filter-pengajuan')}
          isFiltered={filter.isApplied}
        />
      </SowcaseWidgetFunc>
      <PagedListView
        list={pengajuan}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty="Belum ada data"
        row={(item) => (
          <SowcaseWidgetFunc targetKey={item === pengajuan.rows[0] ? 'mutasi/daftar-data' : undefined}>
            <Pengajuan item={item} />
          </SowcaseWidgetFunc>
        )}
      />
    </Page>
  )
})

/**
 * An observer of its own, so that a change to observable data of one item can redraw this row
 * without the whole page.
 */
const Pengajuan = observer(function Pengajuan({ item }: { item: PengajuanAnggotaMutasiModel }) {
  // The id is a number here but goes to the route as text, which is what DetailMutasiController
  // takes. A missing status_approve is passed on as it is; StatusMutasi then draws nothing.
  const { id, nama, nta_primer, golongan_vantrel, profile_picture, status_approve } = item
  return (
    <MemberRow
      name={nama}
      text={nta_primer}
      photo={profile_picture}
      onTap={() => Nav.to('/mutasi-detail-anggota', `${id}`)}
      sign={<StatusMutasi status_approve={status_approve} />}
    >
      <AppText color="surface" numberOfLines={1}>
        {golongan_vantrel}
      </AppText>
      <AppText variant="headlineMedium" color="primary">
        Lihat Detail
      </AppText>
    </MemberRow>
  )
})

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
