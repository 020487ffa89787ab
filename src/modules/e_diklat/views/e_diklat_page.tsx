/*
 * Opens the training area: it loads the person's trainings, lets them pick one, and shows today's
 * sessions and a menu for it. The loaded list decides between an empty page and the home page,
 * which starts on the first training. The choice lives in a form field, and the training found
 * through it is handed down to the sessions and the menu. Whether the person runs that training
 * decides which tiles the menu has and where the transcript tile leads.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RecordPicker } from '@/components/forms/record_picker'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { OwnProfile } from '@/components/lists/own_profile'
import { Today } from '@/components/lists/today'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { Field } from '@/state/form'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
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
  // Runs once when the page mounts. The void drops the promise, so the page does not wait for it
  // and React gets no cleanup.
  useEffect(() => void sendLeftExams(), [])
  // An empty list leaves first undefined and gives the empty page. The key on Home remounts it
  // when another training comes first, so that its field starts again from that one.
  return (
    <RemotePage title={TITLE} data={diklatSaya}>
      {([first, ...others]) => (first ? <Home key={first.id} first={first} others={others} /> : <NoTraining />)}
    </RemotePage>
  )
}

function NoTraining() {
  // The tour starts here as well as in Home, since only one of the two is mounted. Both offer the
  // 'diklat/pilih' target: here it is the profile, there the picker.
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

/**
 * The record in the field is as old as the choice, so the training is looked up again by id among
 * those just loaded. One that was picked but is not among them is used as the field holds it.
 */
const Home = observer(function Home({ first, others }: { first: DiklatModel; others: DiklatModel[] }) {
  const { listDiklat } = useController(EDiklatController)
  // Made once per mount; later renders keep the field and with it the person's choice.
  const [kegiatan] = useState(() => new Field('Kegiatan', first))
  // Since it was chosen, the person may have begun to run it.
  const diklat = [first, ...others].find(({ id }) => id === kegiatan.value.id) ?? kegiatan.value
  useEffect(() => void TutorialController.startCoachMark('Diklat'), [])
  return (
    <Page title={TITLE}>
      <PageBody>
        <OwnProfile />
        <SowcaseWidgetFunc targetKey="diklat/pilih">
          <RecordPicker field={kegiatan} list={listDiklat} />
        </SowcaseWidgetFunc>
        <TodaySessions key={diklat.id} diklat={diklat} />
        <Menu diklat={diklat} />
      </PageBody>
    </Page>
  )
})

/**
 * Home keys this by training id, so choosing another training mounts it anew. The controller
 * depends on the formatted date and not on the exact time, so it stays the same until that date
 * changes.
 */
function TodaySessions({ diklat: { id, nama } }: { diklat: DiklatModel }) {
  const now = useNow()
  const { listSession } = useController(SessionListController, id, DateHelper.plainServerDate(now))
  return (
    <SowcaseWidgetFunc targetKey="diklat/jadwal">
      <Today
        date={DateHelper.dateBirth(now)}
        onSchedule={() => Nav.to('/diklat-room-page', { id, nama })}
        list={listSession}
        card={(session) => <SessionCard session={session} tanggal={now} />}
        empty="Belum ada diklat yang ditampilkan"
      />
    </SowcaseWidgetFunc>
  )
}

type Tile = { label: string; icon: IconName; targetKey: TargetKey; open: () => unknown }

function Menu({ diklat }: { diklat: DiklatModel }) {
  const styles = useStyles()
  const { id, nama, is_admin } = diklat
  // Those who run the training go to the page for all transcripts with the whole record. Others go
  // straight to the detail page, with transkrip explicitly undefined.
  const openTranskrip = () =>
    is_admin ? Nav.to('/transkrip-page', diklat) : Nav.to('/transkrip-detail-page', { id, nama, transkrip: undefined })
  const rekap: Tile = {
    label: 'Rekap Peserta',
    icon: 'id-card',
    targetKey: 'diklat/rekap',
    // The whole record is passed on because the recap page checks is_admin in it as well as using
    // its id.
    open: () => Nav.to('/member-recap-page', diklat),
  }
  // The labels also serve as React keys, so no two tiles may share one. The recap tile comes last
  // and only for those who run the training: three tiles for them, two for others.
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
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', rowGap: Sizes.size16 },
}))
