import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { Hinted } from '@/components/coachmark/hinted'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { MoreRows } from '@/components/lists/more_rows'
import { OwnProfile } from '@/components/lists/own_profile'
import { FailedNotice } from '@/components/loading/failed_notice'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { NetworkHelper } from '@/services/repository/network_helper'
import { useController } from '@/state/registry'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { OfUnit } from '../components/of_unit'
import { PresenceMeetCard } from '../components/presence_meet_card'
import { ProgressRing } from '../components/progress_ring'
import { managesClasses } from '../controllers/hak_presensi'
import { MemberReportController, PresenceController } from '../controllers/presence_controller'

const TITLE = 'Presensi'
const GUIDE = 'Panduan Penggunaan'

/** The meetings of the own unit today, and the way to its classes. */
export default function PresencePage() {
  return <OfUnit title={TITLE}>{(unit) => <Home unit={unit} />}</OfUnit>
}

const Home = observer(function Home({ unit }: { unit: string }) {
  const styles = useStyles()
  const isManager = managesClasses()
  const { user } = session()
  useEffect(() => void TutorialController.startCoachMark('Presensi'), [])
  return (
    <Page title={TITLE} action={<Guide />}>
      <PageBody>
        <SowcaseWidgetFunc targetKey="presensi/pengguna">
          <Card>
            <OwnProfile text={user?.golVantrel ?? ''} />
            <View style={styles.line} />
            <IconText icon="building" text={user?.pangkalan ?? ''} />
          </Card>
        </SowcaseWidgetFunc>
        <Today unit={unit} />
        <View style={styles.tiles}>
          <SowcaseWidgetFunc
            targetKey="presensi/ruang"
            onNext={isManager ? undefined : () => Nav.to('/class-room-page')}
          >
            <SubmenuWidget label="Ruang Kelas" iconData="book-open" onPressed={() => Nav.to('/class-room-page')} />
          </SowcaseWidgetFunc>
          {isManager && (
            <SowcaseWidgetFunc targetKey="presensi/kelola" onNext={() => Nav.to('/manage-class-page')}>
              <SubmenuWidget label="Kelola Kelas" iconData="user-gear" onPressed={() => Nav.to('/manage-class-page')} />
            </SowcaseWidgetFunc>
          )}
        </View>
        {!isManager && <OwnPresence />}
      </PageBody>
    </Page>
  )
})

function Guide() {
  const styles = useStyles()
  const open = () =>
    Nav.to('/preview-pdf-url-page', {
      path: NetworkHelper.guide('panduan_presensi.pdf'),
      title: GUIDE,
      isDownloadable: true,
    })
  return (
    <Hinted hint="hintPertemuan" text={GUIDE}>
      <CustomOnTap aria-label={GUIDE} onTap={open} style={styles.guide}>
        <Icon name="help" color="primary" />
      </CustomOnTap>
    </Hinted>
  )
}

function Today({ unit }: { unit: string }) {
  const styles = useStyles()
  const day = DateHelper.plainServerDate(useNow())
  return (
    <View style={styles.today}>
      <View style={styles.row}>
        <View style={styles.text}>
          <AppText role="heading" variant="headlineLarge">
            Hari Ini
          </AppText>
          <AppText color="inverseSurface">{DateHelper.dateByDay(dayOf(day))}</AppText>
        </View>
        <CustomButtonPrimarySmall
          label="Lihat Jadwal"
          icon="calendar"
          onPressed={() => Nav.to('/schedule-presence-page')}
        />
      </View>
      <Meetings key={day} unit={unit} day={day} />
    </View>
  )
}

const Meetings = observer(function Meetings({ unit, day }: { unit: string; day: string }) {
  const styles = useStyles()
  const { listMeet } = useController(PresenceController, unit, day)
  useEffect(() => listMeet.start(), [listMeet])
  const { rows, isKnown, error } = listMeet
  if (error && !rows.length) return <FailedNotice isCompact error={error} onRetry={listMeet.retry} />
  if (!isKnown) return <Skeleton isRow count={3} block={styles.block} />
  if (!rows.length) return <AppText style={styles.empty}>Belum ada pertemuan hari ini</AppText>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {rows.map((meet, index) => (
        <SowcaseWidgetFunc key={meet.id} targetKey={index ? undefined : 'presensi/hari-ini'}>
          <PresenceMeetCard meet={meet} />
        </SowcaseWidgetFunc>
      ))}
      <MoreRows
        list={listMeet}
        button={(load) => <CustomButtonAction label={'Lihat\nLebih'} icon="next" onPressed={load} />}
      />
    </ScrollView>
  )
})

/** How often the person came to the meetings of the own classes. */
const OwnPresence = observer(function OwnPresence() {
  const styles = useStyles()
  const { memberReport } = useController(MemberReportController)
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Kehadiran
      </AppText>
      <RemoteView isPart data={memberReport} skeleton={<Skeleton count={1} block={styles.block} />}>
        {({ total_hadir: came, total_pertemuan: all }) => (
          <Card>
            <View style={styles.row}>
              <ProgressRing value={all ? Math.min(came / all, 1) : 0} label="Progres Kehadiran">
                <AppText variant="headlineMedium">
                  {came}/{all}
                </AppText>
              </ProgressRing>
              <View style={styles.text}>
                <AppText variant="headlineLarge">Progres Kehadiran</AppText>
                <AppText color="inverseSurface">
                  {came} dari {all} Kehadiran
                </AppText>
              </View>
            </View>
          </Card>
        )}
      </RemoteView>
    </>
  )
})

const useStyles = themed((colors) => ({
  line: { height: 1, backgroundColor: colors.surfaceTint },
  guide: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  today: { gap: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  cards: { alignItems: 'center', gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  block: { width: Sizes.size280, height: Sizes.size120 },
  empty: { paddingVertical: Sizes.size24, textAlign: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size24 },
}))
