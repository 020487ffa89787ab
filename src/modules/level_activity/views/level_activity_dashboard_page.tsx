/*
 * Draws the dashboard from one LevelActivityController: the weekly ranking is the paged list, and
 * the level header, today's points and the heading of the ranking are handed to it as its header.
 * Each button first reloads the data of the page it leads to and then navigates, so those pages
 * need not start a request themselves. The section with today's points reads its own remote value
 * and reloads it on the way back, apart from the ranking.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { Block, Skeleton } from '@/components/loading/skeleton'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { HeaderDashBoardLevel } from '../components/header_dashboard_level'
import { Points } from '../components/points'
import { RankRow, rowHeight } from '../components/rank_row'
import { RekapComponent, TotalPoin } from '../components/rekap_component'
import { LevelActivityController } from '../controllers/level_activity_controller'
import type { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'

/** The member's level, what today has earned, and the ranking of the week. What its pages show is asked for each time. */
export default function LevelActivityDashboardPage() {
  const styles = useStyles()
  const { peringkatMingguan, pencapaian, onRefresh } = useController(LevelActivityController)
  // The argument is the one that the first tab of the ranking board uses, so both pages ask the
  // controller for the same scope.
  const nasional = peringkatMingguan.of('')
  const openPencapaian = () => {
    // Not awaited: the request is started first and the page opens without waiting for its answer.
    pencapaian.reload()
    Nav.to('/pencapaian-page-leveling')
  }
  const openPeringkat = () => {
    // Called on the whole family of lists and not on `nasional` alone, because the page it leads
    // to has a tab for each scope.
    peringkatMingguan.reload()
    Nav.to('/papan-peringkat-level-activity')
  }
  return (
    <Page title="Dasbor Aktivitas" action={<CustomButtonAction label="Pencapaian" onPressed={openPencapaian} />}>
      <PagedListView
        list={nasional}
        onRefresh={onRefresh}
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        row={row}
        rowHeight={rowHeight()}
        header={
          <View style={styles.header}>
            <HeaderDashBoardLevel />
            <RekapDashBoard />
            <View style={styles.heading}>
              <AppText role="heading" variant="headlineLarge" style={styles.title}>
                Peringkat Minggu Ini
              </AppText>
              <CustomButtonAction label="Papan Peringkat" onPressed={openPeringkat} />
            </View>
          </View>
        }
      />
    </Page>
  )
}

/**
 * Defined outside the component, so the list gets the same function on each render. It returns an
 * element instead of doing the work itself, because the hooks in Member need a component of their
 * own.
 */
const row = (member: PeringkatMingguanModel) => <Member member={member} />

const Member = observer(function Member({ member }: { member: PeringkatMingguanModel }) {
  const styles = useStyles()
  // The test `!== 0` below gives a boolean. A bare `akumulasi_poin &&` would leave a 0 outside any
  // text element, which React Native rejects. A value of 12 shows "+12 Poin", and 0 shows nothing.
  const { poin, akumulasi_poin } = member
  return (
    <RankRow row={member}>
      <View style={styles.points}>
        <Points poin={poin} />
        {akumulasi_poin !== 0 && <AppText color="secondary">+{akumulasi_poin} Poin</AppText>}
      </View>
    </RankRow>
  )
})

/** How many lines the dashboard shows. */
const FEW = 3

/**
 * Only the first three entries appear, in the order received: of five, two are left to the full
 * page. The total is a field of the answer and not the sum of the lines shown. Entries are keyed
 * by `nama`, which therefore has to be unique among them.
 */
const RekapDashBoard = observer(function RekapDashBoard() {
  const { capaianHarian, semuaCapaian } = useController(LevelActivityController)
  const openAll = async () => {
    semuaCapaian.reload()
    // The await keeps the reload below until the promise of this call is fulfilled. The short
    // section and the full page have separate remote values, so reloading one does not renew the
    // other.
    await Nav.to('/rekap-poin-harian-page')
    capaianHarian.reload()
  }
  return (
    <Section title="Rekap Poin Harian Anda" action={<CustomButtonAction label="Lihat Semua" onPressed={openAll} />}>
      <RemoteView
        isPart
        data={capaianHarian}
        skeleton={
          <Skeleton count={1}>
            <Block style={{ height: Sizes.size64 }} />
          </Skeleton>
        }
      >
        {({ total_poin_harian, capaian }) => (
          <>
            <TotalPoin total={total_poin_harian} />
            {capaian.slice(0, FEW).map((item) => (
              <RekapComponent key={item.nama} capaian={item} />
            ))}
          </>
        )}
      </RemoteView>
    </Section>
  )
})

const useStyles = themed(() => ({
  header: { gap: Sizes.size16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  points: { flexDirection: 'row', justifyContent: 'space-between', gap: Sizes.size8 },
}))
