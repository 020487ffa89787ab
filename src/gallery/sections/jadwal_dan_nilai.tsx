/*
 * Shows the calendars, session times, progress bars, score rows and the making of a picture from a
 * card. The samples that react do so in different ways: the calendars share a day held in state,
 * the first score row writes to a module-level field watched by an observer, and the session line
 * is recomputed from the current time. The capture sample runs from a drawn view to a file, which
 * is then shown, shared or passed on to another page.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import type { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { FormField } from '@/components/forms/form_field'
import { ScoreRow } from '@/components/forms/score_row'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { capture } from '@/platform/capture'
import { Captured } from '@/platform/captured'
import type { PickedFile } from '@/platform/files'
import { shareFile } from '@/platform/share'
import { Field } from '@/state/form'
import { DateHelper } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { spanOf, spanText, statusAt, useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'

/**
 * Undefined means that no score has been chosen yet. It is created with the module, so a chosen
 * score remains when the page is left. Its `set` is passed on as a bare function.
 */
const skor = new Field<number | undefined>('Skor', undefined)

export default {
  SessionCalendar() {
    // The week calendar changes this day, and the month calendar marks the same day with a count
    // of 2, so the mark moves along with the choice. The month calendar itself only reports days
    // as messages and leaves the state alone.
    const [day, setDay] = useState(new Date())
    const tell = (day: Date) => MessageUtils.general(DateHelper.dateByDay(day))
    return (
      <>
        <SessionCalendar span="week" day={day} onDay={setDay} />
        <SessionCalendar
          span="month"
          counts={{ [DateHelper.plainServerDate(day)]: 2 }}
          counted="pertemuan"
          isYearless
          onDay={tell}
          onMoved={tell}
        />
      </>
    )
  },
  'spanOf, spanText, statusAt, useNow': Jam,
  // Includes a maximum of 0, for which no share can be computed, and 3 of 8, which is 37.5%.
  ProgressBar: () => (
    <>
      <ProgressBar value={0} max={0} />
      <ProgressBar value={3} max={8} label="Soal terjawab" />
      <ProgressBar value={120} color="secondary" />
      <ProgressBar value={60} isFilling />
    </>
  ),
  ScoreRow: observer(() => (
    <>
      <FormField field={skor}>
        <ScoreRow label="Skor" score={skor.value} onChosen={skor.set} />
      </FormField>
      <ScoreRow label="Skor" score={4} />
      <ScoreRow label="Skor" score={2} isExplained />
    </>
  )),
  'capture, Captured, shareFile': Tangkapan,
}

function Jam() {
  // Both the date of the session and its status come from this one value, so they cannot disagree
  // about the day. `statusAt` is used as an index into the three words and has to return 0, 1 or
  // 2, in the order before, during, after.
  const now = useNow()
  const span = spanOf({ tanggal: now, jam_mulai: '09:00', jam_selesai: '11:00' })
  return (
    <AppText>
      {spanText(span)}: {['belum dimulai', 'berlangsung', 'berakhir'][statusAt(span, now)]}
    </AppText>
  )
}

function Tangkapan() {
  // Filled when `Captured` is mounted, which comes before any press of the button; the cast to
  // `View` relies on that.
  const card = useRef<View>(null)
  // Undefined until a capture has finished, and the preview and both buttons wait for it. All
  // three use the same file, and a new capture replaces it.
  const [picture, setPicture] = useState<PickedFile>()
  return (
    <>
      <Captured ref={card}>
        <Card>
          <AppText variant="headlineLarge">Level Baru !</AppText>
          <ScoreRow label="Skor" score={5} />
        </Card>
      </Captured>
      <CustomButtonOutline
        label="Jadikan gambar"
        onPressed={async () => setPicture(await capture(card.current as View, 'level.png', () => 800))}
      />
      {picture && (
        <>
          <CustomImageNetwork imageUrl={picture.uri} height={Sizes.size160} fit="contain" />
          <CustomButtonOutline label="Bagikan" onPressed={() => shareFile('Level', 'Level Baru !', picture)} />
          <CustomButtonOutline label="Posting" onPressed={() => Nav.to('/tweet-compose', picture)} />
        </>
      )}
    </>
  )
}
