/*
 * Hands the found list of AllKegiatanController to the search page, which passes it back to be
 * drawn with the same rows as the event list.
 */
import { observer } from 'mobx-react-lite'
import { EmptyList } from '@/components/empty_state/empty_list'
import { SearchPage } from '@/components/pages/search_page'
import { useController } from '@/state/registry'
import { KegiatanListView } from '../component/kegiatan_list_view'
import { AllKegiatanController } from '../controllers/all_kegiatan_controller'

/** Looks among the events that the list below it shows. */
export default observer(function KegiatanSearchPage() {
  const { found, cakupan } = useController(AllKegiatanController)
  // A cakupan of X gives "Pencarian hanya di X"; an empty or missing one leaves the subtitle out.
  const subtitle = cakupan ? `Pencarian hanya di ${cakupan}` : undefined
  const empty = <EmptyList showImage title="Tidak ada data" subtitle={subtitle} />
  return (
    <SearchPage isInstant={false} list={found}>
      {(list) => <KegiatanListView list={list} empty={empty} />}
    </SearchPage>
  )
})
