/*
 * Shows an event as a pictured card: title, dates, people and place. The place opens a map when
 * its coordinates can be read, and is plain text otherwise. The date line needs both a start and
 * an end.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { formatDateRangeV2 } from '@/utils/date_helper'
import { openMap } from '@/utils/utility'
import { PicturedCard } from './pictured_card'
import { SignedLine } from './signed_line'
import type { TweetProps } from './tweet'

export const TweetKegiatan = observer(function TweetKegiatan(props: TweetProps) {
  const { title, waktuMulai, waktuSelesai, lokasiKegiatan, lokasiDetail } = props.model
  // "-6.2,106.8" gives -6.2 and 106.8. An empty text or a single number leaves at least one NaN,
  // which makes the sum NaN, so one check covers both.
  const [latitude = Number.NaN, longitude = Number.NaN] = lokasiKegiatan.split(',').map(Number.parseFloat)
  const isOnMap = !Number.isNaN(latitude + longitude)
  return (
    <PicturedCard {...props}>
      {title && (
        <AppText variant="headlineMedium" numberOfLines={2}>
          {title}
        </AppText>
      )}
      {waktuMulai && waktuSelesai && <SignedLine icon="calendar" text={formatDateRangeV2(waktuMulai, waktuSelesai)} />}
      <SignedLine icon="person" text="Rurodazidovi, Duridadi & Diraraze" />
      <SignedLine
        icon="place"
        text={lokasiDetail || '-'}
        onTap={isOnMap ? () => openMap(latitude, longitude) : undefined}
      />
    </PicturedCard>
  )
})
