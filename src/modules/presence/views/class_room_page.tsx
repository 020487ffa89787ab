/*
 * Lists the classes of the unit page by page, each as a card, for looking only. OfUnit supplies
 * the unit and ClassRoomController the paged list.
 */
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { ClassItemCard } from '../components/class_item_card'
import { OfUnit } from '../components/of_unit'
import { ClassRoomController } from '../controllers/class_room_controller'
import type { ClassModel } from '../models/class_model'

const TITLE = 'Ruang Kelas'

/** The classes of the own unit. */
export default function ClassRoomPage() {
  return <OfUnit title={TITLE}>{(unit) => <Classes unit={unit} />}</OfUnit>
}

function Classes({ unit }: { unit: string }) {
  const { classes } = useController(ClassRoomController, unit)
  return (
    <Page title={TITLE}>
      <PagedListView list={classes} row={row} empty="Tidak ada data kelas" />
    </Page>
  )
}

/**
 * Needs nothing from the component, so it lives outside and remains the same function across
 * renders.
 */
const row = (kelas: ClassModel) => <ClassItemCard kelas={kelas} />
