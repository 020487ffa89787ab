import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Hinted } from '@/components/coachmark/hinted'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { OwnProfile } from '@/components/lists/own_profile'
import { Today } from '@/components/lists/today'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { NetworkHelper } from '@/services/repository/network_helper'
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

function TodayMeetings({ unit }: { unit: string }) {
  const now = useNow()
  const { listMeet } = useController(PresenceController, unit, DateHelper.plainServerDate(now))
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
  const { memberReport } = useController(MemberReportController)
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Kehadiran
      </AppText>
      <RemoteView isPart data={memberReport} skeleton={<Skeleton count={1} />}>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size24 },
}))
