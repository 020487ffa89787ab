/*
 * Shows the applications in three tabs, one for each state, with search, filter and paging. Each
 * tab has its own list controller, found by its status, so a filter set in one tab does not touch
 * the others. The filter page receives the same status and thereby works on the same controller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemVantrelGaruda } from '../components/item_vantrel_garuda'
import { ListVantrelGarudaController } from '../controllers/list_vantrel_garuda_controller'
import type { StatusPengajuan } from '../services/vantrel_garuda_repository'

const TITLE = 'Vantrel Garuda'
/**
 * The labels differ from the states behind them: "Diajukan" shows "diterima", which are the
 * undecided ones, and "Selesai" shows only the approved.
 */
const tabs: [label: string, status: StatusPengajuan][] = [
  ['Diajukan', 'diterima'],
  ['Ditolak', 'ditolak'],
  ['Selesai', 'disetujui'],
]

/** Whose applications are listed depends on who looks at them. */
export default function VantrelGarudaPage() {
  // The tabs wait for the profile, since each list controller reads the roles as it is created.
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => (
        <Page title={TITLE}>
          <TabPages tabs={tabs.map(([label, status]) => ({ label, page: () => <Applications status={status} /> }))} />
        </Page>
      )}
    </RemotePage>
  )
}

const Applications = observer(function Applications({ status }: { status: StatusPengajuan }) {
  const styles = useStyles()
  // Asking by status ties the tab to one list and one filter.
  const c = useController(ListVantrelGarudaController, status)
  const { regions, filter, pengajuan } = c
  // The header prefers the total from the back end, as the rows are only those loaded so far: with
  // 20 rows of 57 it says 57. Until counts exist it falls back to the number of rows, and with no
  // rows it is left out.
  const { list, counts } = pengajuan
  // Within one unit there is nothing to choose from.
  const onFilter = regions.isFixed('pangkalan') ? undefined : () => Nav.to('/vantrel-garuda-filter', status)
  // The line with the chosen filter and its reset button appears only while a filter is applied.
  return (
    <>
      <ListSearch
        isUnderTabs
        initial={list.keyword}
        onSubmitted={list.search}
        onFilter={onFilter}
        isFiltered={filter.isApplied}
      />
      {filter.isApplied && (
        <View style={styles.filter}>
          <AppText variant="headlineMedium" style={styles.chosen}>
            {c.filterText}
          </AppText>
          <CustomButtonAction label="Reset" onPressed={c.resetFilter} />
        </View>
      )}
      <PagedListView
        list={list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty="Belum Ada Data"
        header={
          list.rows.length > 0 && (
            <AppText variant="headlineMedium">{`${counts?.total ?? list.rows.length} Anggota`}</AppText>
          )
        }
        row={(item) => <ItemVantrelGaruda item={item} />}
      />
    </>
  )
})

const useStyles = themed(() => ({
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
  chosen: { flex: 1 },
}))
