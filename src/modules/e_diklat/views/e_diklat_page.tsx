import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RecordPicker } from '@/components/forms/record_picker'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { MoreRows } from '@/components/lists/more_rows'
import { OwnProfile } from '@/components/lists/own_profile'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Skeleton } from '@/components/loading/skeleton'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { Field } from '@/state/form'
import { useController } from '@/state/registry'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SessionCard } from '../components/session_card'
import { EDiklatController } from '../controllers/e_diklat_controller'
import { sendLeftExams } from '../controllers/left_exams'
import { SessionListController } from '../controllers/session_list_controller'
import type { DiklatModel } from '../models/diklat_model'

const TITLE = 'E-Diklat'

/** The trainings that somebody takes part in or runs, and what the chosen one has today. */
export default function EDiklatPage() {
  const { diklatSaya } = useController(EDiklatController)
  useEffect(() => void sendLeftExams(), [])
  return (
    <RemotePage title={TITLE} data={diklatSaya}>
      {([first]) => (first ? <Home key={first.id} first={first} /> : <NoTraining />)}
    </RemotePage>
  )
}

function NoTraining() {
  useEffect(() => void TutorialController.startCoachMark('Diklat'), [])
  return (
    <Page title={TITLE}>
      <PageBody>
        <SowcaseWidgetFunc targetKey="diklat/pilih">
          <OwnProfile />
        </SowcaseWidgetFunc>
        <CenteredEmptyList message="Belum ada data" />
      </PageBody>
    </Page>
  )
}

const Home = observer(function Home({ first }: { first: DiklatModel }) {
  const { listDiklat } = useController(EDiklatController)
  const [kegiatan] = useState(() => new Field('Kegiatan', first))
  const diklat = kegiatan.value
  useEffect(() => void TutorialController.startCoachMark('Diklat'), [])
  return (
    <Page title={TITLE}>
      <PageBody>
        <OwnProfile />
        <SowcaseWidgetFunc targetKey="diklat/pilih">
          <RecordPicker field={kegiatan} list={listDiklat} />
        </SowcaseWidgetFunc>
        <Today diklat={diklat} />
        <Menu diklat={diklat} />
      </PageBody>
    </Page>
  )
})

function Today({ diklat: { id, nama } }: { diklat: DiklatModel }) {
  const styles = useStyles()
  const today = DateHelper.plainServerDate(useNow())
  return (
    <SowcaseWidgetFunc targetKey="diklat/jadwal" style={styles.today}>
      <View style={styles.row}>
        <View style={styles.text}>
          <AppText role="heading" variant="headlineLarge">
            Hari Ini
          </AppText>
          <AppText color="inverseSurface">{DateHelper.dateBirth(dayOf(today))}</AppText>
        </View>
        <CustomButtonPrimarySmall
          label="Lihat Jadwal"
          icon="calendar"
          onPressed={() => Nav.to('/diklat-room-page', { id, nama })}
        />
      </View>
      <Sessions key={`${id}/${today}`} id={id} today={today} />
    </SowcaseWidgetFunc>
  )
}

const Sessions = observer(function Sessions({ id, today }: { id: number; today: string }) {
  const styles = useStyles()
  const { listSession } = useController(SessionListController, id, today)
  useEffect(() => listSession.start(), [listSession])
  const { rows, isKnown, error } = listSession
  const tanggal = dayOf(today)
  if (error && !rows.length) return <FailedNotice isCompact error={error} onRetry={listSession.retry} />
  if (!isKnown || !tanggal) return <Skeleton isRow count={3} block={styles.card} />
  if (!rows.length) return <AppText style={styles.empty}>Belum ada diklat yang ditampilkan</AppText>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {rows.map((session) => (
        <SessionCard key={session.id} session={session} tanggal={tanggal} />
      ))}
      <MoreRows
        list={listSession}
        button={(load) => (
          <Card>
            <CustomButtonAction label="Lihat Lebih" icon="next" onPressed={load} />
          </Card>
        )}
      />
    </ScrollView>
  )
})

type Tile = { label: string; icon: IconName; targetKey: TargetKey; open: () => unknown }

function Menu({ diklat }: { diklat: DiklatModel }) {
  const styles = useStyles()
  const { id, nama, is_admin } = diklat
  const openTranskrip = () =>
    is_admin ? Nav.to('/transkrip-page', diklat) : Nav.to('/transkrip-detail-page', { id, nama, transkrip: undefined })
  const rekap: Tile = {
    label: 'Rekap Peserta',
    icon: 'id-card',
    targetKey: 'diklat/rekap',
    open: () => Nav.to('/member-recap-page', diklat),
  }
  const tiles: Tile[] = [
    {
      label: 'Ruang Diklat',
      icon: 'activity',
      targetKey: 'diklat/ruang',
      open: () => Nav.to('/diklat-room-page', { id, nama }),
    },
    { label: 'Transkrip', icon: 'post', targetKey: 'diklat/transkrip', open: openTranskrip },
    ...(is_admin ? [rekap] : []),
  ]
  return (
    <View style={styles.tiles}>
      {tiles.map(({ label, icon, targetKey, open }) => (
        <SowcaseWidgetFunc key={label} targetKey={targetKey}>
          <SubmenuWidget label={label} iconData={icon} onPressed={open} />
        </SowcaseWidgetFunc>
      ))}
    </View>
  )
}

const useStyles = themed(() => ({
  today: { gap: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  cards: { alignItems: 'center', gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  card: { width: Sizes.size240, height: Sizes.size100 },
  empty: { paddingVertical: Sizes.size24, textAlign: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', rowGap: Sizes.size16 },
}))
