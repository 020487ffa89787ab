/*
 * Lists award applications in two tabs, one for approving them and one for applying, over a single
 * shared controller. The search bar above the tabs feeds `c.lists.search`, while the content of
 * each tab opens its own list with `c.open` and reads it through `c.lists.of`. The tab held by the
 * controller decides whether the header offers the Ajukan button. The tab handed to the content
 * decides what stands at the bottom: a bar of deeds, or a button to the form page.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo } from 'react'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBottom } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useController } from '@/state/registry'
import { chosenIn } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { WidgetMemberItemTpod } from '../components/widget_member_item_tpod'
import { type TabTpod, TpodControlller } from '../controllers/tpod_controller'

/**
 * Each pair is the text shown and the key that `c.open` and `c.lists.of` take. The order here is
 * the order of the tabs.
 */
const tabs: [label: string, tab: TabTpod][] = [
  ['Persetujuan', 'persetujuan'],
  ['Pengajuan', 'pengajuan'],
]

export default observer(function ApprovalTpodPage() {
  const c = useController(TpodControlller)
  return (
    <Page
      title="Tanda Penghargaan"
      action={
        c.tab === 'pengajuan' && (
          <CustomPermissionWidget accessName="post-pengajuan-tpod">
            <CustomButtonAction label="Ajukan" icon="plus" onPressed={c.ajukan} />
          </CustomPermissionWidget>
        )
      }
    >
      <ListSearch isAboveTabs showSearchButton onSubmitted={c.lists.search} />
      <TabPages tabs={tabs.map(([label, tab]) => ({ label, page: () => <Applications tab={tab} /> }))} />
    </Page>
  )
})

const Applications = observer(function Applications({ tab }: { tab: TabTpod }) {
  const styles = useStyles()
  const c = useController(TpodControlller)
  // Whatever `c.open` returns goes to React as the cleanup, which runs before another tab is
  // opened and on unmount. The effect runs after the render, so `c.lists.of(tab)` below must
  // already work before the first `open`.
  useEffect(() => c.open(tab), [c, tab])
  const list = c.lists.of(tab)
  // Memoised so that DeedBar gets the same object until the list or the controller changes.
  // `c.menunggu` is passed inside a function, so it is read when asked for and not frozen at this
  // moment.
  const waiting = useMemo(() => chosenIn(list, () => c.menunggu), [list, c])
  return (
    <>
      <PagedListView
        list={list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        row={(item) => <WidgetMemberItemTpod data={item} tab={tab} />}
      />
      {tab === 'persetujuan' ? (
        <DeedBar data={waiting} deeds={[c.accMultipleTpod()]} />
      ) : (
        <CustomPermissionWidget accessName="post-pengajuan-tpod">
          <PageBottom>
            <BottomBar style={styles.bar}>
              <CustomButtonPrimary label="Kirim Formulir" onPressed={() => Nav.to('/formulir-tpod-page')} />
            </BottomBar>
          </PageBottom>
        </CustomPermissionWidget>
      )}
    </>
  )
})

const useStyles = themed(() => ({
  bar: { paddingVertical: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
}))
