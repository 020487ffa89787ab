/*
 * Lists courses in a `SearchedList`, with the same `ItemBerandaSfh` rows as the start of the
 * section.
 */
import { useController } from '@/state/registry'
import { ItemBerandaSfh } from '../components/item_beranda_sfh'
import { SearchedList } from '../components/searched_list'
import { RekapSfhControlller } from '../controllers/rekap_sfh_controlller'

/** All courses that a member may take. */
export default function MenuListAllKursusSfhPage() {
  // The administrators' list of courses uses this controller too, so a change to `listKursus`
  // reaches both pages.
  const { listKursus } = useController(RekapSfhControlller)
  return (
    <SearchedList
      title="List Kursus Tersedia"
      list={listKursus}
      row={(kursus) => <ItemBerandaSfh kursus={kursus} />}
      empty="Belum Ada Data Kursus"
    />
  )
}
