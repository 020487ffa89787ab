/*
 * Shows the weekly ranking in five tabs, each with its own paged list taken from the shared
 * controller by scope. A tab puts a podium above its rows and floats one of two things over them:
 * a button that jumps to the member's own row, or a notice that the member is not in the list.
 * Both depend on where `isOwn` finds the member among the rows, and the jump relies on the fixed
 * heights of podium and row.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, RoomBelow } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { placeIn } from '@/state/list_place'
import type { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Podium, podiumHeight } from '../components/podium'
import { Points } from '../components/points'
import { RankRow, rowHeight } from '../components/rank_row'
import { isOwn, LevelActivityController } from '../controllers/level_activity_controller'
import { lineOf } from '../models/level'
import type { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'
import type { Lingkup } from '../services/level_activity_repository'

/**
 * The order here is the order of the tabs. The second entry of each pair goes to
 * `peringkatMingguan.of`, and its type lets the compiler refuse a scope that the repository does
 * not know.
 */
const scopes: [label: string, getBy: Lingkup][] = [
  ['Nasional', ''],
  ['Kwarda', 'Kwarda'],
  ['Kwarcab', 'Kwarcab'],
  ['Kwarran', 'Kwarran'],
  ['Gudep', 'Gudep'],
]

/** Who has earned most this week, in the country and in each of the member's own bodies. */
export default function PapanPeringkatPage() {
  const { peringkatMingguan } = useController(LevelActivityController)
  return (
    <Page title="Papan Peringkat">
      <TabPages
        tabs={scopes.map(([label, getBy]) => ({
          label,
          // A function and not an element, so the list of a scope is asked of the controller only
          // when TabPages calls for that page.
          page: () => <RankListSection list={peringkatMingguan.of(getBy)} />,
        }))}
      />
    </Page>
  )
}

const RankListSection = observer(function RankListSection({ list }: { list: PagedList<PeringkatMingguanModel> }) {
  const styles = useStyles()
  const { rows } = list
  // Counted from 0, and -1 if none of the rows held is the member's. The first three places get no
  // button, and an empty list gets neither button nor notice. The jump stops one row early, so
  // that a neighbour stays in view: at index 10 the own row starts after the podium and ten rows,
  // and the offset is the podium and nine rows. Change the height of podium or row only together
  // with its function, or the jump lands elsewhere.
  const place = rows.findIndex(isOwn)
  return (
    <View style={styles.section}>
      <RoomBelow value={Sizes.size80}>
        <PagedListView
          list={list}
          header={rows.length > 0 && <Podium rows={rows} />}
          skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
          empty="Belum ada data"
          row={row}
          rowHeight={rowHeight()}
        />
      </RoomBelow>
      <View style={styles.floating}>
        {place > 2 && (
          <CustomButtonPrimary
            label="Peringkat Anda"
            icon="down"
            width="auto"
            onPressed={() => placeIn(list).toTop?.(podiumHeight() + (place - 1) * rowHeight())}
          />
        )}
        {place < 0 && rows.length > 0 && (
          <View style={styles.notice}>
            <AppText color="primary" style={styles.bold}>
              Akun Anda belum masuk 100 besar
            </AppText>
          </View>
        )}
      </View>
    </View>
  )
})

const row = (member: PeringkatMingguanModel) => <Member member={member} />

/**
 * Marks the own row with the same `isOwn` that finds the target of the jump, so the two agree. The
 * line colour follows `posisi` from the model, not the index in the list.
 */
const Member = observer(function Member({ member }: { member: PeringkatMingguanModel }) {
  const { posisi, kwartir, poin } = member
  return (
    <RankRow row={member} isOwn={isOwn(member)} lineColor={lineOf(posisi)} end={<Points poin={poin} />}>
      <AppText numberOfLines={1} color="inverseSurface">
        {kwartir}
      </AppText>
    </RankRow>
  )
})

/**
 * The floating layer lies over the list at full width. `box-none` lets touches pass through it to
 * the rows, while its button can still be pressed.
 */
const useStyles = themed((colors) => ({
  section: { flex: 1 },
  floating: {
    position: 'absolute',
    right: 0,
    bottom: Sizes.size16,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  notice: {
    paddingVertical: Sizes.size12,
    paddingHorizontal: Sizes.size20,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.primary,
    backgroundColor: colors.onPrimary,
  },
  bold: { fontWeight: '600' },
}))
