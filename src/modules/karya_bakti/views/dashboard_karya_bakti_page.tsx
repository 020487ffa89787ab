/*
 * Shows a verifier the reports of the current event under a header with counters, search and
 * filter. The page loads the event first, for its title, and then draws the list. List, counters
 * and filter belong to one shared controller, so a search or a filter set on its own page shows up
 * here without being passed along.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { Counters } from '@/components/lists/counters'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DataTableLaporan, HeaderTableLaporan } from '../components/data_table_laporan'
import { VerifikatorOnly } from '../components/verifikator_only'
import { LaporanKbController } from '../controllers/laporan_kb_controller'

/** How the community service goes, and the reports that wait for a verdict. */
export default function DashboardKaryaBaktiPage() {
  // The child is a function, so Dashboard and its controller come into being only when the gate
  // calls for them.
  return <VerifikatorOnly>{() => <Dashboard />}</VerifikatorOnly>
}

function Dashboard() {
  const c = useController(LaporanKbController)
  // Once the event is loaded, the list takes the event's id from it instead of requesting it
  // again.
  return (
    <RemotePage data={c.event}>
      {({ name }) => (
        <Page isPersonal title={name || 'Karya Bakti'}>
          <PagedListView
            isDivided
            list={c.laporan.list}
            header={<Header c={c} />}
            row={(laporan) => <DataTableLaporan laporan={laporan} />}
            empty="Tidak ada data"
          />
        </Page>
      )}
    </RemotePage>
  )
}

const Header = observer(function Header({ c: { laporan, filter } }: { c: LaporanKbController }) {
  const styles = useStyles()
  // counts is undefined when the counters failed to load; search and table work without them. The
  // column names wait for the first row, so they never stand above the empty text.
  const { counts, list } = laporan
  return (
    <View style={styles.header}>
      {counts && (
        <>
          <Counters items={[['Jumlah Peserta', counts.jumlah_peserta]]} />
          <Counters items={[['Jumlah Laporan', counts.jumlah_laporan]]} />
          <Counters
            items={[
              ['Sudah Verifikasi', counts.jumlah_isverif],
              ['Belum Verifikasi', counts.jumlah_notverif],
            ]}
          />
        </>
      )}
      <View style={styles.search}>
        <CustomSearch
          initial={list.keyword}
          onSubmitted={list.search}
          onFilter={() => Nav.to('/filter-laporan-kb-page')}
          isFiltered={filter.isApplied}
        />
      </View>
      {list.rows.length > 0 && <HeaderTableLaporan />}
    </View>
  )
})

const useStyles = themed(() => ({
  header: { gap: Sizes.size12 },
  search: { flexDirection: 'row' },
}))
