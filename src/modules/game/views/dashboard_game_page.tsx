/*
 * Shows the games that the back end lists as a grid of tiles, or a message where the list is
 * empty. The controller owns the loading and what follows a refusal; RemoteView hands the loaded
 * list to the function inside it, so the page itself deals only with a finished list.
 */
import { View } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DashboardGameController } from '../controllers/dashboard_game_controller'
import type { MasterGameModel } from '../models/game_model'

export default function DashboardGamePage() {
  const styles = useStyles()
  const { games } = useController(DashboardGameController)
  // Inside RemoteView, `games` is the loaded array and hides the Remote of the same name outside.
  return (
    <Page title="Mini Game">
      <PageBody>
        <RemoteView data={games}>
          {(games) =>
            games.length ? (
              <View style={styles.grid}>
                {games.map((game) => (
                  <HeaderItemGame key={game.id} game={game} />
                ))}
              </View>
            ) : (
              <CenteredEmptyList message="Tidak ada data" />
            )
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * Only the title comes from the game; the picture and the page behind the tile are fixed.
 */
function HeaderItemGame({ game }: { game: MasterGameModel }) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={() => Nav.to('/index-game-page')} style={styles.game}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.tebakSandi} fit="contain" />
      </View>
      <AppText style={styles.title}>{game.title}</AppText>
    </CustomOnTap>
  )
}

/**
 * Three tiles of a third each fill a row exactly. The space between columns is therefore padding
 * within the tiles: a column gap would add to the full width and push the third tile into the next
 * row. Rows have no such limit and use a gap.
 */
const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  game: { width: `${100 / 3}%`, alignItems: 'center', gap: Sizes.size8, paddingHorizontal: Sizes.size4 },
  picture: { width: Sizes.size72, height: Sizes.size72 },
  title: { fontWeight: '600', textAlign: 'center' },
}))
