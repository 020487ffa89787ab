/*
 * Shows the player's points, recent history and the quizzes of the chosen subject on one scrolling
 * page, with shortcuts in the footer. The page, its heading and the subject sheet each ask the
 * registry for GameController. A subject tapped in the sheet goes to chooseSubject, and the
 * heading shows the controller's current subject. Two nested permissions decide whether the
 * visitor sees a refusal, the heading alone, or the heading above the list.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { EmptyList } from '@/components/empty_state/empty_list'
import { MenuRow } from '@/components/forms/menu_row'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { LISTBOX } from '@/platform/roles'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KategoriItemComponent, RiwayatItemComponent } from '../components/game_card'
import { FirstRows } from '../components/game_sections'
import { HeaderProfileGame } from '../components/header_profile_game'
import { GameController } from '../controllers/game_controller'
import type { KategoriGameModel, RiwayatGameModel } from '../models/game_model'

/** The quizzes on one page, for whoever comes by a link to it. */
export default function GameTebakKataPage() {
  // This component is no observer and merely passes the list on. Observable values such as its
  // rows should be read in an observer, as Heading does, or a change would not redraw them.
  const { kategori } = useController(GameController)
  return (
    <Page title="Zozur Izero" footer={<Shortcuts />}>
      <CustomPermissionWidget
        accessName="get-game-master-index"
        replacement={<EmptyList showImage title="Anda tidak memiliki akses" />}
      >
        <CustomPermissionWidget
          accessName="get-game-categories-index"
          replacement={
            <PageBody>
              <Heading />
            </PageBody>
          }
        >
          <PagedListView list={kategori} columns={2} row={quiz} empty="Tidak Ada Permainan" header={<Heading />} />
        </CustomPermissionWidget>
      </CustomPermissionWidget>
    </Page>
  )
}

/**
 * Both row renderers live outside the components, so they keep one identity between renders. They
 * can stand below the page that uses them because they are read when it renders, after the module
 * has run.
 */
const quiz = (kategori: KategoriGameModel) => <KategoriItemComponent isUpright kategori={kategori} />
const played = (riwayat: RiwayatGameModel) => <RiwayatItemComponent isUpright riwayat={riwayat} />

/**
 * Used in two places: as the header of the quiz list, so that it scrolls along, and by itself for
 * those who may not see the categories.
 */
const Heading = observer(function Heading() {
  const styles = useStyles()
  // Reading riwayat.rows.length below makes the history button appear once there is a first row;
  // with 0 rows it is left out. The permission further down covers the history rows but not this
  // button.
  const { points, riwayat, subject } = useController(GameController)
  return (
    <View style={styles.heading}>
      <View style={styles.wide}>
        <HeaderProfileGame points={points} />
      </View>
      <View style={styles.row}>
        <AppText role="heading" variant="headlineLarge" style={styles.grow}>
          Riwayat
        </AppText>
        {riwayat.rows.length > 0 && (
          <CustomButtonPrimarySmall label="Lihat Semua" onPressed={() => Nav.to('/list-riwayat-game-page')} />
        )}
      </View>
      <CustomPermissionWidget accessName="get-game-riwayat">
        <FirstRows isRow list={riwayat} many={10} row={played} />
      </CustomPermissionWidget>
      <View style={styles.row}>
        <AppText role="heading" variant="headlineLarge" style={styles.grow}>
          {subject.name}
        </AppText>
        <CustomOnTap aria-label="Pilih Kategori" onTap={bottomSheetFilter} style={styles.filter}>
          <Icon name="filter" size={Sizes.size20} color="white" />
        </CustomOnTap>
        <CustomButtonPrimarySmall label="Lihat Semua" onPressed={() => Nav.to('/list-kategori-game-page')} />
      </View>
    </View>
  )
})

/**
 * Typed void because the sheet returns no choice to its opener; SubjectSheet gives the subject
 * straight to the controller.
 */
const bottomSheetFilter = () =>
  showCustomBottomSheetTitle<void>((close) => <SubjectSheet onClose={close} />, 'Pilih Kategori')

const SubjectSheet = observer(function SubjectSheet({ onClose }: { onClose: () => void }) {
  // chooseSubject is taken off the controller here and called without it, so it has to work
  // without a receiver.
  const { subjects, subject, chooseSubject } = useController(GameController)
  return (
    <RemoteView isPart data={subjects}>
      {(all) => (
        <View role={LISTBOX} aria-label="Kategori">
          {all.map((one) => (
            <MenuRow
              key={one.id}
              role="option"
              text={one.name}
              isCurrent={one.id === subject.id}
              onTap={() => {
                // The sheet is told to close before the subject changes, so the choice does not
                // wait for the closing to finish.
                onClose()
                // Tapping the subject that is already current ends up here as well; nothing in the
                // sheet filters it out.
                chooseSubject(one)
              }}
            />
          ))}
        </View>
      )}
    </RemoteView>
  )
})

/**
 * Returns a bare array with no view around it, so the footer of the page lays the items out. Each
 * has flex 1 and takes an equal share when they stand in a row.
 */
function Shortcuts() {
  const styles = useStyles()
  // IndexGamePage finds its tab by comparing this argument with its labels, so "Ranking" must
  // match there letter by letter. Without an argument it opens its first tab, "Beranda". The const
  // assertion keeps the icon names as literals instead of widening them to string.
  const shortcuts = [
    { label: 'Ranking', icon: 'ranking', open: () => Nav.to('/index-game-page', 'Ranking') },
    { label: 'Beranda', icon: 'home', open: () => Nav.to('/index-game-page') },
    { label: 'Tukar Poin', icon: 'poin', open: () => Nav.to('/tukar-point-page') },
  ] as const
  // The label doubles as the React key, so no two shortcuts may share one.
  return shortcuts.map(({ label, icon, open }) => (
    <CustomOnTap key={label} onTap={open} style={styles.shortcut}>
      <Icon name={icon} color="primary" />
      <AppText color="primary">{label}</AppText>
    </CustomOnTap>
  ))
}

/**
 * The negative margins in wide let the profile header reach past the page's padding to the edges,
 * while the rows below keep to it.
 */
const useStyles = themed((colors) => ({
  heading: { gap: Sizes.size16, paddingBottom: Sizes.size16 },
  wide: { marginTop: -Sizes.paddingHorizontalPage, marginHorizontal: -Sizes.paddingHorizontalPage },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  grow: { flex: 1 },
  filter: {
    width: 44,
    height: Sizes.size36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.primary,
  },
  shortcut: { flex: 1, alignItems: 'center', gap: Sizes.size4 },
}))
