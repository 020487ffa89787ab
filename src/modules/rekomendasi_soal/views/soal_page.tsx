/*
 * Shows proposed questions in two tabs under a header with points, and opens the form for a new
 * one. The page and both tabs each ask for SoalController without an argument and take what they
 * need from it. Rows of the first tab can be edited and deleted, while those of the accepted tab
 * are given no actions.
 */
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { PagedListView } from '@/components/lists/paged_list_view'
import { HeaderProfileGame } from '@/modules/game/components/header_profile_game'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ItemRekomandasiSoal } from '../components/item_rekomendasi_soal'
import { SoalController } from '../controllers/soal_controller'
import type { ItemRekomendasiSoalModel } from '../models/item_rekomendasi_soal_model'

/** The questions that the member proposes for the quizzes, and those that were taken. */
export default function SoalPage() {
  // `initial` names a tab by its label, here the second one, so both strings must change together.
  const { points } = useController(SoalController)
  return (
    <Page
      appBar={<BottomlessAppBar isFilled title="Rekomendasi Soal" />}
      floating={
        <FloatingButton label="Buat Soal" icon="plus" onPressed={() => Nav.to('/form-soal-rekomendasi-page')} />
      }
    >
      <TabPages
        above={<HeaderProfileGame points={points} />}
        initial="Soal Diterima"
        tabs={[
          { label: 'Soal', page: () => <ListRekomendasiSoal /> },
          { label: 'Soal Diterima', page: () => <ListRekomendasiSoalAccepted /> },
        ]}
      />
    </Page>
  )
}

function ListRekomendasiSoal() {
  const { soal, hapusSoal } = useController(SoalController)
  // The move to the form is handed to `definePermissions` as a callback instead of being run here.
  // Just the id goes along; the floating button opens the same address without one, which makes a
  // new proposal.
  const edit = ({ id }: ItemRekomendasiSoalModel) =>
    PermissionsMenuUtils.definePermissions('update-game-rekomendasi-soal', () =>
      Nav.to('/form-soal-rekomendasi-page', id),
    )
  // Each row gets its own closures, so edit and delete act on the item of that row.
  return (
    <PagedListView
      list={soal}
      empty="Tidak Ada Data"
      row={(item) => (
        <ItemRekomandasiSoal item={item} actions={{ onEdit: () => edit(item), onDelete: () => hapusSoal(item) }} />
      )}
    />
  )
}

function ListRekomendasiSoalAccepted() {
  const { diterima } = useController(SoalController)
  return <PagedListView list={diterima} empty="Tidak Ada Data" row={accepted} />
}
/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const accepted = (item: ItemRekomendasiSoalModel) => <ItemRekomandasiSoal item={item} />
