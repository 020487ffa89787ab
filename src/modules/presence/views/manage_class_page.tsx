/*
 * Lists the unit's classes with cards that can also delete, and opens the form for a new one. It
 * uses the same ClassRoomController as the plain class list, but OfUnit lets in only those for
 * whom managesClasses holds.
 */
import { useCallback } from 'react'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ManagedClassCard } from '../components/class_item_card'
import { OfUnit } from '../components/of_unit'
import { ClassRoomController } from '../controllers/class_room_controller'
import { managesClasses } from '../controllers/hak_presensi'
import type { ClassModel } from '../models/class_model'

const TITLE = 'Kelola Kelas'

/** The same classes, for those who put them together. */
export default function ManageClassPage() {
  return (
    <OfUnit title={TITLE} isFor={managesClasses}>
      {(unit) => <Classes unit={unit} />}
    </OfUnit>
  )
}

function Classes({ unit }: { unit: string }) {
  const { classes, onDeleteClass } = useController(ClassRoomController, unit)
  // Depends on onDeleteClass alone, so the renderer changes only if the controller hands out
  // another function.
  const row = useCallback(
    (kelas: ClassModel) => <ManagedClassCard kelas={kelas} onDelete={onDeleteClass} />,
    [onDeleteClass],
  )
  // No id means a new class to the form page.
  const add = () => Nav.to('/add-class-page', undefined)
  // Without a unit there is nothing to add a class to, so the button is left out; the repository
  // answers the list with no rows in that case.
  return (
    <Page title={TITLE} floating={unit !== '' && <FloatingButton label="Tambah Kelas" icon="plus" onPressed={add} />}>
      <PagedListView list={classes} row={row} empty="Tidak ada data kelas" />
    </Page>
  )
}
