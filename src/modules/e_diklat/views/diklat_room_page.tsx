/*
 * Shows the sessions of one training for a day picked in a week calendar. The picked day is the
 * only state: its server date selects the session controller, keys the list and decides what a tap
 * on the calendar does. The day itself also goes to each session row.
 */
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SessionRow } from '../components/session_card'
import { SessionListController } from '../controllers/session_list_controller'
import type { SessionModel } from '../models/session_model'

/** What a training has on any day. */
export default function DiklatRoomPage({ arg: { id } }: PageProps<'/diklat-room-page'>) {
  const styles = useStyles()
  const [day, setDay] = useState(getTimeNow)
  const tanggal = DateHelper.plainServerDate(day)
  const { listSession } = useController(SessionListController, id, tanggal)
  // A tap on the day already shown would leave the controller's arguments as they are, so it
  // reloads the list instead. Any other day is stored, and the new date then leads to its own
  // list, mounted afresh through the key.
  const choose = (chosen: Date) =>
    DateHelper.plainServerDate(chosen) === tanggal ? listSession.reload() : setDay(chosen)
  // Changes only with the day, so other renders hand the list the same function.
  const row = useCallback((session: SessionModel) => <SessionRow session={session} tanggal={day} />, [day])
  return (
    <Page title="Ruang Diklat">
      <ScrollArea
        above={
          <View style={styles.calendar}>
            <SessionCalendar span="week" day={day} onDay={choose} />
          </View>
        }
      >
        <PagedListView key={tanggal} list={listSession} empty="Belum ada data" row={row} />
      </ScrollArea>
    </Page>
  )
}

const useStyles = themed((colors) => ({
  calendar: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
}))
