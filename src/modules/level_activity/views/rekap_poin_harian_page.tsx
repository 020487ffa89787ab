/*
 * Lists every entry of `semuaCapaian` below the day's total, uncut, unlike the dashboard's short
 * section.
 */
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { RekapComponent, TotalPoin } from '../components/rekap_component'
import { LevelActivityController } from '../controllers/level_activity_controller'

/** All that today has earned. */
export default function RekapPoinHarianPage() {
  // This page starts no reload itself; the dashboard does so just before opening it. The total is
  // taken from the answer and not added up here, and it stays visible above the message when there
  // are no entries. `nama` is the key, so it must not repeat.
  const { semuaCapaian } = useController(LevelActivityController)
  return (
    <Page title="Rekap Poin Harian">
      <PageBody>
        <RemoteView data={semuaCapaian} skeleton={ShimmerLoaderUtils.loadingUserShimmer()}>
          {({ total_poin_harian, capaian }) => (
            <>
              <TotalPoin total={total_poin_harian} />
              {capaian.map((item) => (
                <RekapComponent key={item.nama} capaian={item} />
              ))}
              {!capaian.length && <CenteredEmptyList message="Tidak ada data" />}
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
