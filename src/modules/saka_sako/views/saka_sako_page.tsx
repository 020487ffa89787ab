/*
 * Shows two tabs of units, one for each basis, under a shared heading with search, filter and area
 * label. The outer component hands the session's profile to RemotePage, which calls back for the
 * content, so the controller is asked for only when the inner component is rendered. Both tabs
 * take their list from the same `c.units` that the search box submits to. One ScrollDirection
 * joins the lists and the floating button: the tabs get it through context, the button as a prop.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { PagedListView } from '@/components/lists/paged_list_view'
import { ProfileItem } from '@/components/lists/profile_item'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { ScrollDirection, ScrollDirectionContext } from '@/state/scroll_direction'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { mayManageSakaSako, SakaSakoController } from '../controllers/saka_sako_controller'
import type { Basis } from '../models/saka_sako_model'

const TITLE = 'SAKA / SAKO'

/** Where the lists begin depends on who looks at them. */
export default function SakaSakoPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <SakaSako />}
    </RemotePage>
  )
}

const SakaSako = observer(function SakaSako() {
  const styles = useStyles()
  const c = useController(SakaSakoController)
  // The initializer runs on the first render only, so the context and the button hold the same
  // object for as long as the page is mounted. A plain `new ScrollDirection()` in the body would
  // hand out a fresh one on each render.
  const [direction] = useState(() => new ScrollDirection())
  // The empty dependency list starts the tour once per mount. `void` drops the result, because
  // React would take a returned value for a cleanup function.
  useEffect(() => void TutorialController.startCoachMark('SakaSako'), [])
  const manage = () => Nav.to('/manage-saka-sako-page')
  const heading = (
    <View style={styles.heading}>
      <SowcaseWidgetFunc targetKey="saka-sako/cari" style={styles.row}>
        <CustomSearch
          onSubmitted={c.units.search}
          onFilter={() => Nav.to('/filter-saka-sako-page')}
          isFiltered={c.filter.isApplied}
        />
      </SowcaseWidgetFunc>
      <View style={styles.row}>
        <AppText variant="headlineMedium" style={styles.name}>
          Kwartir
        </AppText>
        <View style={styles.area}>
          <CustomLabel text={c.areaLabel} />
        </View>
      </View>
    </View>
  )
  return (
    <Page
      title={TITLE}
      floating={
        mayManageSakaSako() && (
          <SowcaseWidgetFunc targetKey="saka-sako/kelola" onNext={manage}>
            <Kelola direction={direction} onPressed={manage} />
          </SowcaseWidgetFunc>
        )
      }
    >
      <ScrollDirectionContext value={direction}>
        <TabPages
          below={heading}
          tabs={[
            { label: 'SAKA', targetKey: 'saka-sako/saka', page: () => <Units c={c} basis="saka" label="Saka" /> },
            { label: 'SAKO', targetKey: 'saka-sako/sako', page: () => <Units c={c} basis="sako" label="Sako" /> },
          ]}
        />
      </ScrollDirectionContext>
    </Page>
  )
})

type KelolaProps = { direction: ScrollDirection; onPressed: () => void }

/**
 * The page passes `direction` on without reading it. Reading `isForward` in this small observer
 * keeps the tracking here, so a turn in scrolling need not render the tabs again.
 */
const Kelola = observer(function Kelola({ direction, onPressed }: KelolaProps) {
  return (
    <FloatingButton isExtended={!direction.isForward} label="Kelola SAKA / SAKO" icon="edit" onPressed={onPressed} />
  )
})

function Units({ c, basis, label }: { c: SakaSakoController; basis: Basis; label: string }) {
  // Kept in a variable because the rows compare themselves with `list.rows[0]`: the first item of
  // the list carries the tour's target key, and the others get undefined.
  const list = c.units.of(basis)
  return (
    <PagedListView
      list={list}
      isDivided
      skeleton={ShimmerLoaderUtils.loadingProfileTingkatanShimmer()}
      empty="Belum ada data"
      row={(item) => (
        <SowcaseWidgetFunc targetKey={item === list.rows[0] ? 'saka-sako/data' : undefined}>
          <ProfileItem item={item} label={label} onTap={() => Nav.to('/page-saka-sako', item.sekolah_id)} />
        </SowcaseWidgetFunc>
      )}
    />
  )
}

const useStyles = themed(() => ({
  heading: { gap: Sizes.size12, paddingTop: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Sizes.size12 },
  // A long area gives way.
  name: { flexShrink: 0 },
  area: { flexShrink: 1 },
}))
