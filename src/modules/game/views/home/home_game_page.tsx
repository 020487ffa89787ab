/*
 * Gives a short look at the game: the profile header with the points, then the first rows of the
 * history and of the quizzes, each with a way to its full list. The three sources come from
 * GameController and are reloaded together by pulling down. The header stands outside the
 * permission check, so it remains when the sections are replaced by the refusal.
 */
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KategoriItemComponent, RiwayatItemComponent } from '../../components/game_card'
import { FirstRows, GameSection } from '../../components/game_sections'
import { HeaderProfileGame } from '../../components/header_profile_game'
import { GameController } from '../../controllers/game_controller'

/** How many rows of each list are shown. */
const FEW = 3

export function HomeGamePage() {
  const styles = useStyles()
  // The page passes these on without reading their contents, which is why it needs no observer of
  // its own.
  const { points, riwayat, kategori } = useController(GameController)
  // Starts the three reloads at once and gives Refresh a single promise: it resolves when the last
  // one is done and rejects as soon as one fails. The lists are reloaded even where a permission
  // hides their rows.
  const reload = () => Promise.all([points.reload(), riwayat.reload(), kategori.reload()])
  return (
    <Page appBar={<BottomlessAppBar isFilled title="Mini Games" />}>
      <ScrollArea refresh={<Refresh onRefresh={reload} />}>
        <HeaderProfileGame points={points} />
        <CustomPermissionWidget
          accessName="get-game-master-index"
          replacement={<EmptyList showImage title="Anda tidak memiliki akses" />}
        >
          <View style={styles.sections}>
            <GameSection title="Riwayat" onAll={() => Nav.to('/list-riwayat-game-page')}>
              <CustomPermissionWidget accessName="get-game-riwayat">
                <FirstRows list={riwayat} many={FEW} row={(item) => <RiwayatItemComponent riwayat={item} />} />
              </CustomPermissionWidget>
            </GameSection>
            <GameSection title="Quizz" onAll={() => Nav.to('/list-kategori-game-page')}>
              <CustomPermissionWidget accessName="get-game-categories-index">
                <FirstRows list={kategori} many={FEW} row={(item) => <KategoriItemComponent kategori={item} />} />
              </CustomPermissionWidget>
            </GameSection>
          </View>
        </CustomPermissionWidget>
      </ScrollArea>
    </Page>
  )
}

/**
 * There is no padding on top because the gap there is left to the profile header.
 */
const useStyles = themed(() => ({
  sections: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage, paddingTop: 0 },
}))
