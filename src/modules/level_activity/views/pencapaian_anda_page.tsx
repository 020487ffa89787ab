/*
 * Narrows the controller's `pencapaian` to the badges whose `is_tercapai` is exactly 1 and shows
 * them in one grid, without the limit of six that the page with both kinds has.
 */
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { BadgeGrid } from '../components/badge_grid'
import { LevelActivityController } from '../controllers/level_activity_controller'

/** All badges that the member has. */
export default function PencapaianAndaPage() {
  const { pencapaian } = useController(LevelActivityController)
  return (
    <Page title="Pencapaian Anda">
      <PageBody>
        <RemoteView data={pencapaian}>
          {(all) => <BadgeGrid badges={all.filter(({ is_tercapai }) => is_tercapai === 1)} empty="Belum Ada Data" />}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
