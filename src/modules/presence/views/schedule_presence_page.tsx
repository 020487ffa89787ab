/*
 * Shows a month calendar with the number of meetings on each day, and opens a sheet for a tapped
 * day. OfUnit supplies the unit, and the month in view decides which controller, and so which
 * list, is read. Counting and tapping share one way of dating a meeting. A meeting tapped in the
 * sheet comes back as its id, which leads to the detail page.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { FailedNotice } from '@/components/loading/failed_notice'
import { useLoaded } from '@/components/loading/use_loaded'
import { Wheel } from '@/components/loading/wheel'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { MeetFacts } from '../components/meet_facts'
import { OfUnit } from '../components/of_unit'
import { SchedulePresenceController } from '../controllers/schedule_presence_controller'
import { type MeetModel, spanIn } from '../models/meet_model'

const TITLE = 'Jadwal'

/** The meetings of the own unit, month by month. */
export default function SchedulePresencePage() {
  return <OfUnit title={TITLE}>{(unit) => <Month unit={unit} />}</OfUnit>
}

const Month = observer(function Month({ unit }: { unit: string }) {
  // The function itself is passed, not its result, so the clock is read for the first render only.
  // After that the calendar sets the month through onMoved.
  const [from, setFrom] = useState(DateTimeUtils.getTimeNowGmt7)
  // getMonth counts from zero, so January is 0 and is asked for as 1.
  const { listMeet } = useController(SchedulePresenceController, unit, from.getMonth() + 1, from.getFullYear())
  useLoaded(listMeet)
  const all = listMeet.value ?? []
  // Both the counts and the filter in open go through this, so the number on a day agrees with the
  // meetings its sheet lists.
  const dateOf = (meet: MeetModel) => dateIn(from, meet)
  const counts: Record<string, number> = {}
  // The first meeting on a date finds no entry and makes it 1, the second makes it 2.
  for (const meet of all) counts[dateOf(meet)] = (counts[dateOf(meet)] ?? 0) + 1
  const open = async (day: Date) => {
    const meetings = all.filter((meet) => dateOf(meet) === DateHelper.plainServerDate(day))
    // On a day without meetings this is 0, so no sheet opens and the check below stops the
    // navigation.
    const id = meetings.length && (await showDay(day, meetings))
    if (id) Nav.to('/detail-meet-page', id)
  }
  return (
    <Page title={TITLE}>
      <PageBody>
        <SessionCalendar isYearless span="month" counts={counts} counted="pertemuan" onDay={open} onMoved={setFrom} />
        {listMeet.error ? (
          <FailedNotice isCompact error={listMeet.error} onRetry={listMeet.reload} />
        ) : (
          !listMeet.value && <Wheel />
        )}
      </PageBody>
    </Page>
  )
})

/** On the clock of this phone a late meeting may begin on the next day, which another month would not know of. */
function dateIn(month: Date, meet: MeetModel) {
  const start = spanIn(meet)?.start
  // With July in view, a meeting that starts on 1 August by this phone gives 7 against 6, so its
  // own tanggal is used and it stays in July. A missing start matches no month and falls back the
  // same way.
  const day = start?.getMonth() === month.getMonth() ? start : meet.tanggal
  return day ? DateHelper.plainServerDate(day) : ''
}

/** Answers the meeting that was tapped, if any. */
const showDay = (day: Date, meetings: MeetModel[]) =>
  showCustomBottomSheetTitle<number>(
    (close) => <Meetings meetings={meetings} onTap={close} />,
    DateHelper.dateByDay(day),
  )

function Meetings({ meetings, onTap }: { meetings: MeetModel[]; onTap: (id: number) => void }) {
  const styles = useStyles()
  return (
    <View>
      {meetings.map((meet, index) => (
        <CustomOnTap key={meet.id} onTap={() => onTap(meet.id)} style={[styles.meeting, index > 0 && styles.next]}>
          <MeetFacts meet={meet} />
        </CustomOnTap>
      ))}
    </View>
  )
}

const useStyles = themed((colors) => ({
  meeting: { paddingVertical: Sizes.size12 },
  next: { borderTopWidth: 1, borderColor: colors.surfaceTint },
}))
