/*
 * Shows the player's history from GameController as a paged list, one card for each row.
 */
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { RiwayatItemComponent } from '../components/game_card'
import { GameController } from '../controllers/game_controller'
import type { RiwayatGameModel } from '../models/game_model'

/** All levels that the player has been through. */
export default function ListRiwayatGamePage() {
  const { riwayat } = useController(GameController)
  return (
    <Page title="Riwayat">
      <PagedListView list={riwayat} row={row} empty="Tidak Ada Riwayat Permainan" />
    </Page>
  )
}
/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const row = (riwayat: RiwayatGameModel) => <RiwayatItemComponent riwayat={riwayat} />
