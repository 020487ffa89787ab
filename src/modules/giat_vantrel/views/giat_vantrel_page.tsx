/*
 * The home page of the module. Somebody with events gets a picker and, for the chosen event, the
 * sessions of today and the menu; somebody without gets the public list of activities.
 * Participants pass through BerandaPeserta, which finds their group number before Beranda loads
 * the sessions, while organisers go to Beranda directly. The day is kept current by a timer, so
 * the sessions follow the calendar while the page stays open.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { RecordPicker } from '@/components/forms/record_picker'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { NotifyText } from '@/components/label/notify_text'
import { OwnProfile } from '@/components/lists/own_profile'
import { RemoteView } from '@/components/loading/remote_view'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { ScrollArea } from '@/platform/scroll_area'
import { Field } from '@/state/form'
import { useController } from '@/state/registry'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KegiatanListView } from '../component/kegiatan_list_view'
import { MenuGiatVantrelSection } from '../component/menu_giat_vantrel_section'
import { MenuListKegiatanBerlangsungSection } from '../component/menu_list_kegiatan_berlangsung_section'
import { GiatVantrelController } from '../controllers/giat_vantrel_controller'
import { canKelolaGiat } from '../controllers/hak_kelola'
import { JadwalGiatController } from '../controllers/jadwal_giat_controller'
import { KelompokGiatController } from '../controllers/kelompok_giat_controller'
import { type Acara, acaraOf, type GiatBerandaModel } from '../models/acara_model'

const TITLE = 'Giat Vantrel'

export default function GiatVantrelPage({ arg }: PageProps<'/giat-vantrel-page'>) {
  const c = useController(GiatVantrelController, arg)
  return (
    <RemotePage title={TITLE} data={c.listGiatBeranda}>
      {(all) => {
        // An empty list leaves first undefined, which is what sends the reader to the page without
        // events.
        const [first] = all
        return first ? <HaveActivityPage c={c} first={first} all={all} /> : <NotHaveActivityPage c={c} />
      }}
    </RemotePage>
  )
}

type Props = { c: GiatVantrelController }

const KelolaGiat = ({ c }: Props) => (
  <FloatingButton isExtended label="Kelola Giat" icon="edit" onPressed={c.openKelola} />
)

type HaveActivityProps = Props & { first: GiatBerandaModel; all: GiatBerandaModel[] }

const HaveActivityPage = observer(function HaveActivityPage({ c, first, all }: HaveActivityProps) {
  // The initialiser runs once, so the field and the choice in it outlive later renders, even if
  // first has changed by then.
  const [kegiatan] = useState(() => new Field('Kegiatan', first))
  // Since the field is not rebuilt when the list changes, perbarui gets it together with the new
  // list. The void matters: React takes whatever an effect returns for its cleanup function.
  useEffect(() => void c.perbarui(kegiatan, all), [c, kegiatan, all])
  const acara = acaraOf(kegiatan.value)
  // The name needs its capital, or JSX would take it for a built-in element. Both components
  // accept acara alone, as noUrut is optional.
  const Isi = acara.isAdmin ? Beranda : BerandaPeserta
  // The key mounts the lower part anew for each event, so no state of the former one is carried
  // over.
  return (
    <Page title={TITLE} floating={canKelolaGiat() && <KelolaGiat c={c} />}>
      <PageBody>
        <OwnProfile />
        <SowcaseWidgetFunc targetKey="giat/pilih">
          <RecordPicker field={kegiatan} list={c.listSearchGiat} />
        </SowcaseWidgetFunc>
        <Isi key={acara.id} acara={acara} />
      </PageBody>
    </Page>
  )
})

/** Participants see what their own group does. Whom to call in an emergency does not wait for that. */
const BerandaPeserta = observer(function BerandaPeserta({ acara }: { acara: Acara }) {
  const { data } = useController(KelompokGiatController, acara)
  // The first group number is taken. With an empty list it is undefined, and Beranda then asks for
  // the sessions without one.
  if (data.value) return <Beranda acara={acara} noUrut={data.value.listNomorUrut[0]?.id} />
  // Until the groups are here, RemoteView speaks for their loading or failure and its child draws
  // nothing. The menu stands below it all the while, without the sessions of today.
  return (
    <>
      <RemoteView isPart data={data}>
        {() => null}
      </RemoteView>
      <MenuGiatVantrelSection acara={acara} />
    </>
  )
})

/** How many sessions the strip of today shows at first. */
const SHOWN = 5

/** What happens today in the chosen event, and where to go on from here. */
function Beranda({ acara, noUrut }: { acara: Acara; noUrut?: number }) {
  const { isAdmin } = acara
  const today = useToday()
  // The day is part of what chooses the controller, so a change of today brings another list.
  const { listGiatLevel } = useController(JadwalGiatController, acara.id, today, noUrut, SHOWN)
  // Not before its controls are here: a tour that finds none ends for good.
  useEffect(() => void TutorialController.startCoachMark(isAdmin ? 'GiatAdmin' : 'GiatPeserta'), [isAdmin])
  // Strip and menu share one list, so both show the same state of the sessions.
  return (
    <>
      <SowcaseWidgetFunc targetKey="giat/jadwal">
        <MenuListKegiatanBerlangsungSection
          acara={acara}
          date={DateHelper.dateByDay(dayOf(today))}
          list={listGiatLevel}
        />
      </SowcaseWidgetFunc>
      <MenuGiatVantrelSection acara={acara} hariIni={listGiatLevel} />
    </>
  )
}

const MINUTE = 60_000
/**
 * Gives the day as text in GMT+7, whatever time zone the device is set to.
 */
const todayText = () => DateHelper.plainServerDate(DateTimeUtils.getTimeNowGmt7())

/** By the calendar of the event. In a tent the page stays open overnight. */
function useToday() {
  const [today, setToday] = useState(todayText)
  useEffect(() => {
    // React calls todayText as an updater and stores the text it returns. An equal text causes no
    // new state, so the page redraws only when the day changes, at most about a minute after
    // midnight as long as the timer runs.
    const timer = setInterval(() => setToday(todayText), MINUTE)
    // Without this the timer would go on after the page has closed.
    return () => clearInterval(timer)
  }, [])
  return today
}

/** For those who have no event of their own: the events of everybody. */
const NotHaveActivityPage = observer(function NotHaveActivityPage({ c }: Props) {
  const styles = useStyles()
  // Stands in ScrollArea and not in a PageBody, so it brings its own horizontal padding.
  const heading = (
    <View style={styles.heading}>
      <NotifyText showImage title="Belum ada data" />
      <View style={styles.row}>
        <AppText role="heading" variant="headlineLarge" style={styles.text}>
          Kegiatan
        </AppText>
        <CustomButtonAction label="Lihat Semua" onPressed={() => Nav.to('/giat-kegiatan')} />
      </View>
    </View>
  )
  return (
    <Page title={TITLE} floating={canKelolaGiat() && <KelolaGiat c={c} />}>
      <ScrollArea above={heading}>
        <KegiatanListView list={c.listKegiatan} empty="Belum ada kegiatan" />
      </ScrollArea>
    </Page>
  )
})

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
  heading: { paddingHorizontal: Sizes.paddingHorizontalPage },
}))
