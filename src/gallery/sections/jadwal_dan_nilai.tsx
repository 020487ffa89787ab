import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { FormField } from '@/components/forms/form_field'
import { ScoreRow } from '@/components/forms/score_row'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { capture } from '@/platform/capture'
import type { PickedFile } from '@/platform/files'
import { Field } from '@/state/form'
import { DateHelper } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'
import { Sizes } from '@/utils/sizes'

const skor = new Field<number | undefined>('Skor', undefined)

export default {
  SessionCalendar() {
    const [day, setDay] = useState(new Date())
    const tell = (day: Date) => MessageUtils.general(DateHelper.dateByDay(day))
    return (
      <>
        <SessionCalendar span="week" day={day} onDay={setDay} />
        <SessionCalendar span="month" counts={{ [DateHelper.plainServerDate(day)]: 2 }} onDay={tell} onMoved={tell} />
      </>
    )
  },
  ScoreRow: observer(() => (
    <>
      <FormField field={skor}>
        <ScoreRow score={skor.value} onChosen={skor.set} />
      </FormField>
      <ScoreRow score={4} />
    </>
  )),
  capture: Tangkapan,
}

function Tangkapan() {
  const card = useRef<View>(null)
  const [picture, setPicture] = useState<PickedFile>()
  return (
    <>
      <View ref={card} collapsable={false}>
        <Card>
          <AppText variant="headlineLarge">Level Baru !</AppText>
          <ScoreRow score={5} />
        </Card>
      </View>
      <CustomButtonOutline
        label="Jadikan gambar"
        onPressed={async () => setPicture(await capture(card.current as View, 'level.png'))}
      />
      {picture && <CustomImageNetwork imageUrl={picture.uri} height={Sizes.size160} fit="contain" />}
    </>
  )
}
