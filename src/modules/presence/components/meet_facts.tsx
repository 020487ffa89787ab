/*
 * Supplies the hours, the state label and the block of facts that the meeting cards share. Times
 * are written from the span that the model forms, with a dash where there is none. The state is
 * worked out against the current time, so a label on the screen can change from running to over
 * without new data.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { IconText } from '@/components/label/icon_text'
import { camelcaseTitle } from '@/utils/extention_utils'
import { spanText, spanTextOn, useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ENDED, type MeetModel, RUNS, spanIn, statusOf } from '../models/meet_model'

/** "09.00 - 11.00 WIB" */
export function hoursOf(meet: Parameters<typeof spanIn>[0]) {
  const span = spanIn(meet)
  return span ? spanText(span, '.') : '-'
}

/** Says that a meeting runs, or that it is over. */
export function MeetStatus({ meet }: { meet: Parameters<typeof statusOf>[0] }) {
  const status = statusOf(meet, useNow())
  if (status === ENDED) return <StatusLabel text="Berakhir" color="error" fill="errorFill" />
  // A meeting that neither runs nor is over gives false here, which React draws as nothing.
  return status === RUNS && <StatusLabel text="Berlangsung" color="primary" fill="primaryFill" />
}

/** What the lists of a day say of a meeting. */
export function MeetFacts({ meet }: { meet: MeetModel }) {
  const styles = useStyles()
  const { judul, materi, tipe_sesi, tanggal } = meet
  // The clock line depends on it: with a span the text is written for `tanggal`, or for the start
  // of the span when that is missing; without one it is "-", even if `tanggal` is known.
  const span = spanIn(meet)
  return (
    <View style={styles.facts}>
      <AppText variant="headlineMedium" numberOfLines={2}>
        {judul || '-'}
      </AppText>
      <AppText numberOfLines={1}>{materi?.nama || '-'}</AppText>
      <AppText color="inverseSurface">Pertemuan {camelcaseTitle(tipe_sesi)}</AppText>
      <View style={styles.row}>
        <View style={styles.hours}>
          <IconText icon="clock" text={span ? spanTextOn(tanggal ?? span.start, span, '.') : '-'} />
        </View>
        <MeetStatus meet={meet} />
      </View>
    </View>
  )
}

const useStyles = themed(() => ({
  facts: { gap: Sizes.size4 },
  // As high as with a label in it.
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: Sizes.size28 },
  hours: { flex: 1 },
}))
