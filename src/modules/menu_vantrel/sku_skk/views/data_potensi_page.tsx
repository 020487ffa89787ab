/*
 * Lists the members that a leader looks after, with a search box, a way to the filter page and a
 * button to the transfer requests. List, keyword and filter live in DataPotensiController, so this
 * page only passes searches on and draws the rows. Three places are wrapped as targets of the
 * 'Mutasi' tutorial, which starts when the list appears.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemDataPotensi } from '../component/item_data_potensi'
import { DataPotensiController } from '../controllers/data_potensi_controller'

const TITLE = 'Kelola Anggota'

/** Whose members are listed depends on who looks at them. */
export default function DataPotensiPage() {
  // Members is built by a function, once the profile is there, and only then asks for the
  // controller, whose constructor sets the viewer's own regions.
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <Members />}
    </RemotePage>
  )
}

/**
 * Shared by the button and its tutorial step, so that both lead to the same page.
 */
const openTransfers = () => Nav.to('/mutasi-daftar-pengajuan')

const Members = observer(function Members() {
  const styles = useStyles()
  const { listDataPotensi, filter } = useController(DataPotensiController)
  // The empty list of dependencies runs this once per mount. An effect may return only a cleanup
  // function, so void drops whatever the call returns.
  useEffect(() => void TutorialController.startCoachMark('Mutasi'), [])
  const transfers = (
    <SowcaseWidgetFunc targetKey="mutasi/pengajuan" onNext={openTransfers}>
      <CustomButtonAction label="Pengajuan Mutasi" onPressed={openTransfers} />
    </SowcaseWidgetFunc>
  )
  // The search box starts from the keyword the list holds, so the text matches the rows when the
  // page is mounted again.
  return (
    <Page title={TITLE} action={transfers}>
      <SowcaseWidgetFunc targetKey="mutasi/cari" style={styles.search}>
        <CustomSearch
          initial={listDataPotensi.keyword}
          onSubmitted={listDataPotensi.search}
          onFilter={() => Nav.to('/data-potensi-filter-page')}
          isFiltered={filter.isApplied}
        />
      </SowcaseWidgetFunc>
      <PagedListView
        list={listDataPotensi}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty="Tidak Ada Data"
        row={(item) => {
          const row = <ItemDataPotensi item={item} />
          // Only the first row is wrapped, which keeps the target key on a single element. It is
          // found by identity, since the callback uses no index; an empty list has no such target.
          return item === listDataPotensi.rows[0] ? (
            <SowcaseWidgetFunc targetKey="mutasi/anggota">{row}</SowcaseWidgetFunc>
          ) : (
            row
          )
        }}
      />
    </Page>
  )
})

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
