/*
 * Shows the person's profile, today's meetings of the unit and the tiles leading to its classes.
 * managesClasses splits the page in two variants: managers get a tile for managing, the others see
 * their own attendance instead. Today's list and the personal report each have their own
 * controller, so they load and fail apart from each other. The tour targets placed around the
 * parts belong to the coach mark that starts when the page opens.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Guide } from '@/components/coachmark/guide'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Card, CardRow } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { OwnProfile } from '@/components/lists/own_profile'
import { Today } from '@/components/lists/today'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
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

/** The meetings of the own unit today, and the way to its classes. */
export default function PresencePage() {
  return <OfUnit title={TITLE}>{(unit) => <Home unit={unit} />}</OfUnit>
}

const Home = observer(function Home({ unit }: { unit: string }) {
  const styles = useStyles()
  // Settles the tile, the report and the way the tour goes on, so these cannot disagree within one
  // render.
  const isManager = managesClasses()
  const { user } = session()
  // The empty dependency list starts the tour once per mount. void discards the result, because
  // React would take a returned value for a cleanup function.
  useEffect(() => void TutorialController.startCoachMark('Presensi'), [])
  // The last tile of the tour leads on to its page. Without the manage tile that is Ruang Kelas;
  // for managers its onNext is undefined and Kelola Kelas leads on instead. A missing user leaves
  // the profile texts empty.
  return (
    <Page
      title={TITLE}
      action={
        <Guide
          hint="hintPertemuan"
          icon="help"
          color="primary"
          label="Panduan Penggunaan"
          file="panduan_presensi.pdf"
        />
      }
    >
      <PageBody>
        <SowcaseWidgetFunc targetKey="presensi/pengguna">
          <Card>
            <OwnProfile text={user?.golVantrel ?? ''} />
            <View style={styles.line} />
            <IconText icon="building" text={user?.pangkalan ?? ''} />
          </Card>
        </SowcaseWidgetFunc>
        <TodayMeetings unit={unit} />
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

function TodayMeetings({ unit }: { unit: string }) {
  const now = useNow()
  // The day is one of the controller's arguments, so when now passes into another day the meetings
  // asked for change with it.
  const { listMeet } = useController(PresenceController, unit, DateHelper.plainServerDate(now))
  // Only the card at index 0 carries the tour key; the others get undefined, so the tour has a
  // single card to point at.
  return (
    <Today
      date={DateHelper.dateByDay(now)}
      onSchedule={() => Nav.to('/schedule-presence-page')}
      list={listMeet}
      card={(meet, index) => (
        <SowcaseWidgetFunc targetKey={index ? undefined : 'presensi/hari-ini'}>
          <PresenceMeetCard meet={meet} />
        </SowcaseWidgetFunc>
      )}
      empty="Belum ada pertemuan hari ini"
      more={'Lihat\nLebih'}
    />
  )
}

/** How often the person came to the meetings of the own classes. */
const OwnPresence = observer(function OwnPresence() {
  const styles = useStyles()
  // Takes no unit, since the report is requested without one. This part is mounted only for those
  // who do not manage classes, which spares managers the request.
  const { memberReport } = useController(MemberReportController)
  // Came 3 of 4 fills the ring to 0.75. With 0 meetings the value is 0, as dividing would give
  // NaN, and 5 of 4 is capped at 1 although the text still says 5/4.
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Kehadiran
      </AppText>
      <RemoteView isPart data={memberReport} skeleton={<Skeleton count={1} />}>
        {({ total_hadir: came, total_pertemuan: all }) => (
          <CardRow>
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
          </CardRow>
        )}
      </RemoteView>
    </>
  )
})

/**
 * The tiles wrap onto a new line where the screen is too narrow for both.
 */
const useStyles = themed((colors) => ({
  line: { height: 1, backgroundColor: colors.surfaceTint },
  text: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size24 },
}))
