/*
 * Shows a ranking tab for each of four levels, from the player's school up to the province. The
 * session's user supplies an id and a name per tab, RankingContent checks whether there is a body
 * to rank in, and Ranking then gets the paged list from RangkingController. The profile header
 * stands above the tabs and takes its points from GameController.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { EmptyList } from '@/components/empty_state/empty_list'
import { CardRow } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { ownBodies } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import type { Level } from '@/services/repository/tingkatan_list_repository'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { GameLabel } from '../../components/game_label'
import { HeaderProfileGame } from '../../components/header_profile_game'
import { GameController } from '../../controllers/game_controller'
import { RangkingController } from '../../controllers/rangking_controller'
import type { RangkingGameModel } from '../../models/game_model'

/** Who is best at the quizzes in each body to which the player belongs. */
export const RatingGamePage = observer(function RatingGamePage() {
  const { points } = useController(GameController)
  const { user } = session()
  // Rebuilt on each render, so the tabs follow the session's user. Without a user the ids and
  // names are undefined, yet the four tabs remain and each shows its own message.
  const areas: (Area & { label: string })[] = [
    { label: 'Gudep', level: 'pangkalan', id: user?.sekolah_id, name: user?.pangkalan },
    { label: 'Kwarran', level: 'kwarran', id: user?.kecamatan_sekolah_id, name: user?.kwarran },
    { label: 'Kwarcab', level: 'kwarcab', id: user?.kabupaten_sekolah_id, name: user?.kwarcab },
    { label: 'Kwarda', level: 'kwarda', id: user?.propinsi_sekolah_id, name: user?.kwarda },
  ]
  return (
    <Page appBar={<BottomlessAppBar isFilled title="Ranking" />}>
      <CustomPermissionWidget
        accessName="get-game-ranking-index"
        replacement={<EmptyList showImage title="Anda tidak memiliki akses" />}
      >
        <TabPages
          isSwiped
          above={<HeaderProfileGame points={points} />}
          tabs={areas.map(({ label, ...area }) => ({ label, page: () => <RankingContent {...area} /> }))}
        />
      </CustomPermissionWidget>
    </Page>
  )
})

/**
 * The level and id choose the ranking, while the name is used for the heading alone.
 */
type Area = { level: Level; id?: string; name?: string }

/** Who belongs to no such body has no ranking there: the number would be that of nobody, which many share. */
function RankingContent({ level, id, name }: Area) {
  const { user } = session()
  // Number turns a missing id into NaN and an empty one into 0, and neither is above 0. So "12"
  // passes, while undefined, "" and "0" go on to the next check.
  if (Number(id) > 0) return <Ranking level={level} id={id} name={name} />
  // Here ownBodies merely proves that the player has a body at this level. Its id is not passed
  // on, so the controller is asked with the level and an undefined id.
  if (user && Number(ownBodies(user)[level]?.id) > 0) return <Ranking level={level} name={name} />
  return <EmptyList showImage title="Anda belum terdaftar di tingkat ini" />
}

/**
 * The default keeps the word "undefined" out of the heading when the user has no name for the
 * body.
 */
function Ranking({ level, id, name = '' }: Area) {
  // Ranks are not read from the players but counted from their place in rows: index 0 gives rank
  // 1, and players with equal points still get different ranks. The rows must thus arrive in
  // ranking order. indexOf compares by identity, so a copied player would not be found and would
  // get rank 0.
  const { rangking } = useController(RangkingController, level, id)
  return (
    <PagedListView
      list={rangking}
      skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
      header={
        <AppText role="heading" variant="headlineLarge">
          {`Peringkat di ${name}`}
        </AppText>
      }
      row={(player) => <RankingItem player={player} rank={rangking.rows.indexOf(player) + 1} />}
    />
  )
}

/**
 * A player without point_ranking is shown with 0 points instead of an empty label.
 */
const RankingItem = observer(function RankingItem({ player, rank }: { player: RangkingGameModel; rank: number }) {
  const styles = useStyles()
  return (
    <CardRow>
      <CustomPhotoProfileUrl size={Sizes.size52} />
      <View style={styles.lines}>
        <AppText variant="bodyLarge">{player.displayName}</AppText>
        <View style={styles.labels}>
          <GameLabel type="Point" text={`${player.point_ranking?.point ?? 0}`} />
          <GameLabel type="Rank" text={`${rank}`} />
        </View>
      </View>
    </CardRow>
  )
})

const useStyles = themed(() => ({
  lines: { flex: 1, gap: Sizes.size8 },
  labels: { flexDirection: 'row', gap: Sizes.size8 },
}))
