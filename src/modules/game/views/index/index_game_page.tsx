import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { covered } from '@/components/frame/overlay_host'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { usePageTitle } from '@/platform/page_title'
import { Part } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { HomeGamePage } from '../home/home_game_page'
import { RatingGamePage } from '../ranking/rating_game_page'
import { TukarPointPage } from '../tukar_point/tukar_point_page'

const tabs = [
  { label: 'Beranda', icon: 'home', Tab: HomeGamePage },
  { label: 'Tukar Poin', icon: 'poin', Tab: TukarPointPage },
  { label: 'Ranking', icon: 'ranking', Tab: RatingGamePage },
] as const

/** The quizzes, with the ranking of those who play them. It may be opened at one of its tabs. */
export default function IndexGamePage({ arg }: { arg?: string }) {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  // Each tab that was opened stays as it was left; the open one comes first.
  const [seen, setSeen] = useState<(typeof tabs)[number][]>([tabs.find(({ label }) => label === arg) ?? tabs[0]])
  const [opened] = seen
  // After the tabs have named theirs, also those that are covered.
  usePageTitle(opened?.label)
  return (
    <View style={styles.page}>
      {/* The tabs' pages end at the bar, not at the edge of the screen. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <View style={styles.body}>
          {tabs.map(
            (tab) =>
              seen.includes(tab) && (
                <View
                  key={tab.label}
                  {...covered(tab !== opened)}
                  style={[StyleSheet.absoluteFill, tab !== opened && styles.left]}
                >
                  <Part isTab={tab === opened} name={tab.label}>
                    <tab.Tab />
                  </Part>
                </View>
              ),
          )}
        </View>
      </SafeAreaInsetsContext>
      <BottomBar role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
        {tabs.map((tab) => {
          const { label, icon } = tab
          const isOpen = tab === opened
          const color = isOpen ? 'primary' : 'surface'
          return (
            <CustomOnTap
              key={label}
              role="tab"
              aria-selected={isOpen}
              onTap={() => setSeen([tab, ...seen.filter((other) => other !== tab)])}
              style={styles.tab}
            >
              <Icon name={isOpen ? `${icon}-fill` : icon} color={color} />
              <AppText color={color} style={styles.label}>
                {label}
              </AppText>
            </CustomOnTap>
          )
        })}
      </BottomBar>
    </View>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  // Without a place of its own it would lose how far it was scrolled.
  left: { opacity: 0, pointerEvents: 'none' },
  bar: {
    flexDirection: 'row',
    minHeight: 56 + Sizes.size22,
    backgroundColor: colors.background,
    boxShadow: `0 0 20px ${colors.shadow}`,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Sizes.size4 },
  label: { fontWeight: '600' },
}))
