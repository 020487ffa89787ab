/*
 * Splits one loaded list of badges into two sections, those reached and those not. The tests `===
 * 1` and `!== 1` are opposites, so a badge lands in exactly one section, and a missing value
 * counts as not reached.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { Section } from '@/components/frame/section'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { BadgeGrid } from '../components/badge_grid'
import { LevelActivityController } from '../controllers/level_activity_controller'

/** How many badges of each kind are shown. */
const FEW = 6

/** The badges that the member has, and those still to be reached. */
export default function PencapaianLevelingPage() {
  // Filtering comes before cutting: of 20 badges with 8 reached, six of the 8 and six of the 12
  // are shown. Cutting first could leave a section short or empty. The page with all reached
  // badges reads this same value, so the button only navigates.
  const { pencapaian } = useController(LevelActivityController)
  return (
    <Page title="Pencapaian">
      <PageBody>
        <RemoteView data={pencapaian}>
          {(all) => (
            <>
              <Section
                title="Pencapaian Anda"
                action={<CustomButtonAction label="Lihat Semua" onPressed={() => Nav.to('/pencapaian-anda-page')} />}
              >
                <BadgeGrid
                  badges={all.filter(({ is_tercapai }) => is_tercapai === 1).slice(0, FEW)}
                  empty="Belum ada data"
                />
              </Section>
              <Section title="Pencapaian belum diraih">
                <BadgeGrid
                  badges={all.filter(({ is_tercapai }) => is_tercapai !== 1).slice(0, FEW)}
                  empty="Belum ada data"
                />
              </Section>
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
