import { useController } from '@/state/registry'
import { ItemBerandaSfh } from '../components/item_beranda_sfh'
import { SearchedList } from '../components/searched_list'
import { ListKursusController } from '../controllers/list_kursus_controller'

/** All courses that a member may take. */
export default function MenuListAllKursusSfhPage() {
  const { listKursus } = useController(ListKursusController)
  return (
    <SearchedList
      title="List Kursus Tersedia"
      list={listKursus}
      row={(kursus) => <ItemBerandaSfh kursus={kursus} />}
      empty="Belum Ada Data Kursus"
    />
  )
}
