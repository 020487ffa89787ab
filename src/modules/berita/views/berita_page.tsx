/*
 * Shows the published news in tabs, each with its own list and, where the controller has one, a
 * dropdown that narrows it. The controller supplies the tabs, filters and lists, and a choice in
 * the dropdown goes back to it together with the tab. Search opens from the title bar, and
 * signed-in members who are not guests also get a button to the news desk.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { IconButton } from '@/components/buttons/icon_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BeritaList } from '../components/berita_list'
import { BeritaController, type Tab, tabs } from '../controllers/berita_controller'

export default observer(function BeritaPage() {
  const c = useController(BeritaController)
  // Runs once when the page mounts. `void` drops the result of the call, since React would take a
  // returned function for a cleanup.
  useEffect(() => void TutorialController.startCoachMark('Berita'), [])
  // Shared by the button and the step of the tour that points at it, so both lead to the same
  // place.
  const manage = () => Nav.to('/manage-berita-page')
  return (
    <Page
      title="Berita"
      action={<IconButton icon="search" label="Cari" onTap={() => Nav.to('/search-berita-page')} isAtEnd />}
      floating={
        cloud.user &&
        !session().isGuest && (
          <SowcaseWidgetFunc targetKey="berita/kelola" onNext={manage}>
            <FloatingButton isExtended label="Kelola Berita" icon="edit" onPressed={manage} />
          </SowcaseWidgetFunc>
        )
      }
    >
      <TabPages
        tabs={c.tabs.map((tab) => ({ label: tabs[tab].label, page: () => <ContentBeritaPage tab={tab} /> }))}
        targetKey="berita/filter"
      />
    </Page>
  )
})

/**
 * An observer of its own, so a change in what it reads redraws this content without needing the
 * page around it to redraw.
 */
const ContentBeritaPage = observer(function ContentBeritaPage({ tab }: { tab: Tab }) {
  const styles = useStyles()
  const c = useController(BeritaController)
  // Not every tab has a filter; without one the whole row is left out and the list moves up.
  const filter = c.filterOf(tab)
  // Goes into the text for an empty list: the tab `sekolah` reads "Belum Ada Berita Gugus Depan",
  // others use the tab as it stands. `trim` below removes the space that a blank tab would leave
  // at the end.
  const about = tab === 'sekolah' ? 'Gugus Depan' : tab
  return (
    <View style={styles.content}>
      {filter && (
        <View style={styles.filter}>
          <AppText variant="headlineMedium">Tampilkan</AppText>
          <CustomDropdownOption
            {...filter}
            label={`Tampilkan ${filter.value.text}`}
            style={styles.trigger}
            trigger={
              <>
                <AppText numberOfLines={1} style={styles.chosen}>
                  {filter.value.text}
                </AppText>
                <Icon name="down" size={Sizes.size15} />
              </>
            }
            onChanged={(item) => c.choose(tab, item)}
          />
        </View>
      )}
      <BeritaList list={c.lists.of(tab)} empty={`Belum Ada Berita ${about}`.trim()} open={Nav.to} />
    </View>
  )
})

/**
 * `flexShrink` is needed on both the trigger and its text: React Native does not shrink items by
 * default, so a long option would push out of the row instead of being cut to one line.
 */
const useStyles = themed((colors) => ({
  content: { flex: 1 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Sizes.size16,
    paddingTop: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
  trigger: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    minHeight: 44,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusMedium,
    backgroundColor: colors.surfaceTint,
  },
  chosen: { flexShrink: 1 },
}))
