/*
 * Draws a card with the title, material, date, hours and state of one meeting. Date and hours come
 * from the span that the model works out, while the state label gets the meeting itself and finds
 * its state on its own.
 */
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { getDateTimeFormatedId } from '@/utils/date_helper'
import { spanText } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { type DetailMeetModel, spanIn } from '../models/meet_model'
import { MeetStatus } from './meet_facts'

/** Says which meeting a page is about; `isCompact` above a list. */
export function HeaderDetailMeet({ meet, isCompact }: { meet: DetailMeetModel; isCompact?: boolean }) {
  const styles = useStyles()
  // Holds for title and material alike: at most two lines each above a list, ten elsewhere.
  const lines = isCompact ? 2 : 10
  // Without a span the date falls back to `tanggal` and the hours to "-". If that date gives no
  // text either, the line reads "- | -".
  const span = spanIn(meet)
  return (
    <Card>
      <AppText role="heading" variant="headlineLarge" numberOfLines={lines}>
        {meet.judul || '-'}
      </AppText>
      <AppText numberOfLines={lines}>{meet.materi?.nama || '-'}</AppText>
      <View style={styles.row}>
        <View style={styles.hours}>
          <IconText
            icon="clock"
            text={`${getDateTimeFormatedId(span?.start ?? meet.tanggal) || '-'} | ${span ? spanText(span) : '-'}`}
          />
        </View>
        <MeetStatus meet={meet} />
      </View>
    </Card>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizes.size8,
    paddingTop: Sizes.size8,
    borderTopWidth: 1,
    borderColor: colors.surfaceTint,
  },
  hours: { flexGrow: 1, flexShrink: 1 },
}))
