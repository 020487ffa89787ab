/*
 * Shows an event's maps as attachment cards, or a message when the loaded list is empty.
 * PetaGiatController supplies the maps and the canAdd flag, and the floating button leads to the
 * upload page with the event id.
 */
import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PetaGiatController } from '../../controllers/peta_giat_controller'

/** The maps that the organisers of an event have added. */
export default observer(function GiatPetaPage({ arg: id }: { arg?: number }) {
  // The id is optional, and the add button needs it as well as canAdd, since the upload route
  // requires an event. Inside the map callback, id is that of the single map and hides this outer
  // one.
  const c = useController(PetaGiatController, id)
  return (
    <Page
      title="Peta"
      floating={
        id &&
        c.canAdd && <FloatingButton label="Tambah Peta" icon="plus" onPressed={() => Nav.to('/giat-peta-tambah', id)} />
      }
    >
      <PageBody>
        <RemoteView data={c.peta}>
          {(maps) =>
            maps.length ? (
              maps.map(({ id, nama, file }) => <AttachmentCard key={id} file={{ name: nama, file }} />)
            ) : (
              <CenteredEmptyList message="Belum ada data" />
            )
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
})
