/*
 * Shows the sessions of an event for one day, with a week calendar to choose the day and a month
 * dropdown for longer jumps. Day and group number together select the list: a change of either
 * asks for another JadwalGiatController. Participants must have their group data before anything
 * shows, while organisers see the page at once, can switch groups, and keep a working list even if
 * the groups fail to load.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { Card } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openSheetGiat } from '../../component/aktivitas_sheet'
import { DalamAcara } from '../../component/dalam_acara'
import { PilihNomorUrut } from '../../component/pilih_nomor_urut'
import { TandaGiat } from '../../component/tanda_giat'
import { JadwalGiatController } from '../../controllers/jadwal_giat_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'
import type { Acara } from '../../models/acara_model'
import type { GiatLevelJadwalModel } from '../../models/sesi_giat_model'
import { GroupColour } from '../../widget/primary_tag'
import { WidgetTimeRow } from '../../widget/widget_time_row'

const TITLE = 'Ruang Giat'

/** What an event has on any day. */
export default function JadwalGiatPage({ arg }: PageProps<'/giat-jadwal'>) {
  return (
    <DalamAcara acara={arg} title={TITLE}>
      {(acara) => (acara.isAdmin ? <Jadwal acara={acara} /> : <Peserta acara={acara} />)}
    </DalamAcara>
  )
}

/**
 * Passes no group on: Jadwal asks for the same controller again and reads the number there. This
 * step only makes sure that the data has come first.
 */
function Peserta({ acara }: { acara: Acara }) {
  const { data } = useController(KelompokGiatController, acara)
  return (
    <RemotePage title={TITLE} data={data}>
      {() => <Jadwal acara={acara} />}
    </RemotePage>
  )
}

const Jadwal = observer(function Jadwal({ acara }: { acara: Acara }) {
  const styles = useStyles()
  const kelompok = useController(KelompokGiatController, acara)
  // The function itself is handed over, so the current time is read once, for the first render,
  // and not again each time.
  const [day, setDay] = useState(DateTimeUtils.getTimeNowGmt7)
  // Only the day goes on from here: two times on the same date give the same text and so the same
  // list.
  const tanggal = DateHelper.plainServerDate(day)
  const { data } = kelompok
  // Undefined as long as no group is chosen or the groups could not be loaded; the list is then
  // not narrowed to one group.
  const noUrut = kelompok.nomorUrut?.id
  const { listGiatLevel } = useController(JadwalGiatController, acara.id, tanggal, noUrut)
  // Calendar and month dropdown set the same day, so each follows the other. The groups have no
  // skeleton here, because the list below already shows that something is loading. The view around
  // the number chooser is kept even when empty: it takes the free width and holds the button at
  // the right.
  const chooser = (
    <View style={styles.chooser}>
      <SessionCalendar
        span="week"
        day={day}
        onDay={setDay}
        month={(name) => <PilihBulan name={name} onDay={setDay} />}
      />
      {/* Without the groups, organisers see what all of them do. */}
      <RemoteView isPart data={data} skeleton={null}>
        {() => null}
      </RemoteView>
      <View style={styles.row}>
        <View style={styles.kelompok}>
          {acara.isAdmin && noUrut && (
            <>
              <AppText>No Urut</AppText>
              <PilihNomorUrut c={kelompok} word="No" />
            </>
          )}
        </View>
        <CustomButtonPrimarySmall label="Jadwal Giat" onPressed={() => Nav.to('/giat-ruang-giat', acara)} />
      </View>
    </View>
  )
  // The list waits until the groups have either come or failed. Shown sooner, it would first hold
  // the sessions of all groups and then jump to those of one. The key joins day and group, so
  // going from group 3 to 4 mounts a fresh list instead of reusing the old one with its place.
  return (
    <Page title={TITLE}>
      <ScrollArea above={chooser}>
        {data.value || data.error ? (
          <PagedListView
            key={`${tanggal}/${noUrut}`}
            list={listGiatLevel}
            empty="Belum ada data"
            row={(giat) => <ItemJadwal giat={giat} onTap={() => openSheetGiat(acara, giat.id)} />}
          />
        ) : (
          ShimmerLoaderUtils.loadingRowsShimmer()
        )}
      </ScrollArea>
    </Page>
  )
})

/** An event is prepared months before, and talked about for a month after. */
const months = [-1, 0, 1, 2, 3, 4]

function PilihBulan({ name, onDay }: { name: string; onDay: (day: Date) => void }) {
  const styles = useStyles()
  const now = DateTimeUtils.getTimeNowGmt7()
  // The same day one month back, in milliseconds. Where that month is shorter, dayjs takes its
  // last day: 31 March gives the end of February, so the month is still the right one.
  const monthAgo = +dayjs(now).subtract(1, 'month')
  const items = months.map((count) => {
    // Each month opens on its first day, but never earlier than a month ago. On 20 May the entry
    // for April would be 1 April, and the maximum lifts it to 20 April; the entry for May stays 1
    // May. Months past December need no care, since Date carries them into the next year.
    const first = new Date(Math.max(monthAgo, +new Date(now.getFullYear(), now.getMonth() + count, 1)))
    return { text: DateHelper.dateByMonthYear(first), code: DateHelper.plainServerDate(first), first }
  })
  // The entry is marked by comparing texts, so the calendar must name its month in the format of
  // dateByMonthYear. A month outside the six matches nothing and leaves the value undefined. The
  // choice comes back as a code, by which the Date is found again; now is the fallback for a code
  // that is not in the items.
  return (
    <CustomDropdownOption
      items={items}
      value={items.find(({ text }) => text === name)}
      onChanged={({ code }) => onDay(items.find((item) => item.code === code)?.first ?? now)}
      trigger={
        <>
          <AppText variant="headlineLarge">{name}</AppText>
          <Icon name="down" size={Sizes.size20} />
        </>
      }
      style={styles.month}
    />
  )
}

function ItemJadwal({ giat, onTap }: { giat: GiatLevelJadwalModel; onTap: () => void }) {
  const styles = useStyles()
  const { nama, deskripsi, no_urut, sesi } = giat
  // A session may come without a group number, which shows as a dash, and without times, which
  // drops the time row. The double negation turns an empty description into false, so that no bare
  // text ends up in the card.
  return (
    <CustomOnTap onTap={onTap} style={styles.item}>
      <Card>
        <View style={styles.row}>
          <AppText variant="headlineLarge" style={styles.text}>
            {nama}
          </AppText>
          <AppText>No. {no_urut?.no_urut ?? '-'}</AppText>
          <GroupColour color={no_urut?.color} />
        </View>
        {!!deskripsi && <AppText color="inverseSurface">{deskripsi}</AppText>}
        {sesi && <WidgetTimeRow sesi={sesi} />}
        <TandaGiat giat={giat} />
      </Card>
    </CustomOnTap>
  )
}

/**
 * The flexible text in a session row takes the free width and pushes number and colour to the
 * right edge; a long name wraps within it.
 */
const useStyles = themed(() => ({
  chooser: { paddingHorizontal: Sizes.paddingHorizontalPage },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  month: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4, minHeight: 44 },
  item: { width: '100%' },
  text: { flex: 1 },
  kelompok: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
}))
