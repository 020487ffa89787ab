/*
 * Draws the open tab's page above a bar with four tabs and a button for composing. The bar calls
 * openTab on IndexController; when tabIndex changes, IndexPage picks the entry from the table,
 * starts loading its page and shows it through RemoteView. Tabs with a permission wait for the
 * profile of the session as well.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import { BackGuard } from '@/platform/back_guard'
import { usePageTitle } from '@/platform/page_title'
import { Lifetime } from '@/state/lifetime'
import { useController } from '@/state/registry'
import { Part } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { painted } from '@/utils/utility'
import { IndexController } from '../controllers/index_controller'
import { chatTab, exploreTab, feedTab, profileTab, startExplore } from '../tabs'

/**
 * The position is the tabIndex: IndexController begins with 1, Jelajah, and sends guests back to
 * it, so reordering means changing the numbers there. Jelajah must have no permission key at all,
 * since the page tests with "in" and even an undefined one would make it wait for the profile.
 */
const tabs = [
  { label: 'Beranda', icon: 'home', permission: 'view-feed', page: feedTab },
  { label: 'Jelajah', icon: 'compass', page: exploreTab },
  { label: 'Pesan', icon: 'chat', permission: 'get-last-message', page: chatTab },
  { label: 'Profil', icon: 'user', permission: 'view-user', page: profileTab },
] as const

export default observer(function IndexPage() {
  const styles = useStyles()
  const c = useController(IndexController)
  const insets = useSafeAreaInsets()
  // An index outside the table, such as 4, falls back on Jelajah.
  const tab = tabs[c.tabIndex] ?? tabs[1]
  usePageTitle(tab.label)
  // The entries of the table stay the same objects, so this runs when another tab opens and not at
  // each drawing.
  useEffect(() => tab.page.start(), [tab])
  // The bar stands first: whoever knows where to go need not wait for a page to be drawn that nobody reads.
  const [isFirst, setFirst] = useState(true)
  // Runs once for each mounting. The page is let in first, then startExplore is called, whichever
  // tab is open.
  useEffect(() => {
    Lifetime.current.keep(painted()).then(() => {
      setFirst(false)
      startExplore()
    })
  }, [])
  // Only Jelajah is held back, and only until the first painting: with isFirst set, exploreTab
  // gives false and feedTab gives true. React draws nothing for the false that shown then holds.
  const isDrawn = !isFirst || tab.page !== exploreTab
  const shown = isDrawn && <RemoteView data={tab.page}>{({ default: Tab }) => <Tab key={tab.label} />}</RemoteView>
  return (
    <View style={styles.page}>
      <BackGuard />
      {/* Keys would never get behind a feed that has no end. */}
      <TabBar c={c} />
      {/* The tabs' pages end at the bar, not at the edge of the screen. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <View style={styles.body}>
          <Part isTab name={tab.label}>
            {/* What asks for a key also waits for the person. */}
            {'permission' in tab ? <RemoteView data={session().profile}>{() => shown}</RemoteView> : shown}
          </Part>
        </View>
      </SafeAreaInsetsContext>
    </View>
  )
})

const TabBar = observer(function TabBar({ c }: { c: IndexController }) {
  const styles = useStyles()
  // The bar stands outside the provider that sets bottom to 0, so it gets the real inset and keeps
  // its buttons clear of the screen's edge.
  const { bottom } = useSafeAreaInsets()
  // The indexes are given before the items are split around the compose button, so Pesan keeps its
  // 2 although it is the fourth thing in the bar.
  const items = tabs.map((tab, index) => <TabItem key={tab.label} {...tab} index={index} c={c} />)
  return (
    <BottomBar role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {items.slice(0, 2)}
      <CustomOnTap aria-label="Buat postingan" onTap={c.compose} style={styles.compose}>
        <Icon name="plus" color="white" />
      </CustomOnTap>
      {items.slice(2)}
    </BottomBar>
  )
})

/**
 * Pick on a union offers only the keys that all entries share. Jelajah has no permission, so that
 * one is added by hand as optional.
 */
type TabItemProps = { c: IndexController; index: number } & Pick<(typeof tabs)[number], 'label' | 'icon'> & {
    permission?: PermissionKey
  }

const TabItem = observer(function TabItem({ c, index, label, icon, permission }: TabItemProps) {
  const styles = useStyles()
  const isOpen = c.tabIndex === index
  return (
    <CustomOnTap
      role="tab"
      aria-label={label}
      aria-selected={isOpen}
      onTap={() => c.openTab(index, permission)}
      style={styles.tab}
    >
      <Icon name={isOpen ? `${icon}-fill` : icon} size={Sizes.size28} color={isOpen ? 'primary' : 'surface'} />
      <AppText color="primary" style={[styles.label, !isOpen && styles.hidden]}>
        {label}
      </AppText>
    </CustomOnTap>
  )
})

/**
 * The bar comes first in the tree, and column-reverse puts it at the bottom. A tab takes 100 /
 * 5.5, about 18.2%, so four leave some 27% for the compose button. A hidden label is only
 * transparent: it keeps its room, and the icons do not jump when another tab opens.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, flexDirection: 'column-reverse', backgroundColor: colors.background },
  body: { flex: 1 },
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 56 + Sizes.size22,
    backgroundColor: colors.background,
    boxShadow: `0 0 20px ${colors.shadow}`,
  },
  tab: { width: `${100 / 5.5}%`, alignItems: 'center', gap: Sizes.size4, paddingVertical: Sizes.size8 },
  label: { fontWeight: '600' },
  hidden: { opacity: 0 },
  compose: {
    width: Sizes.size52,
    height: Sizes.size52,
    margin: Sizes.size10,
    borderRadius: Sizes.size52 / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
}))
