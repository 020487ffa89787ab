/*
 * Lists the regions a thread can be filed under and passes the tapped one to the form's
 * controller, which stores it and goes back. Rows are keyed by the body's tingkatan_id, because
 * several bodies may share the id of one level.
 */
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { AddForumController } from '../../controllers/add_forum_controller'

/** The bodies to which a thread can belong. The form from which it was opened hears what is tapped. */
export default function ListWilayahPage({ arg: threadKey }: { arg?: string }) {
  // The key must be the one the form was opened with, so that both use the same controller.
  const c = useController(AddForumController, threadKey)
  return (
    <Page title="Daftar Tingkatan Wilayah">
      <PageBody>
        <RemoteView data={c.wilayah}>
          {(bodies) =>
            bodies.map((body) => (
              <CustomOnTap key={body.tingkatan_id} onTap={() => c.chooseWilayah(body)} style={{ minHeight: 44 }}>
                <AppText variant="headlineMedium">{body.tingkatan}</AppText>
                <AppText color="inverseSurface">{body.tingkatan_name}</AppText>
              </CustomOnTap>
            ))
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
}
