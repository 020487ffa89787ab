import { SearchPage } from '@/components/pages/search_page'
import { useController } from '@/utils/registry'
import { KegiatanListView } from '../component/kegiatan_list_view'
import { AllKegiatanController } from '../controllers/all_kegiatan_controller'

/** Looks among the events that the list below it shows. */
export default function KegiatanSearchPage() {
  const { found } = useController(AllKegiatanController)
  return <SearchPage list={found}>{(list) => <KegiatanListView list={list} />}</SearchPage>
}
