/*
 * Draws one meeting as a card that opens its page, with day, hours, attachments and room. The
 * hours come from the same helper as in the schedule sheet, so both write them alike.
 */
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { type Pertemuan, spanIn } from '../models/meet_model'
import { hoursOf } from './meet_facts'

/** A meeting among those of its class. */
export function MeetItemCard({ meet }: { meet: Pertemuan }) {
  const { id, nama, ruangan, total_lampiran } = meet
  // Without a span the day is taken from `tanggal`, so the card can name a day and still show "-"
  // for the hours.
  const { start = meet.tanggal } = spanIn(meet) ?? {}
  return (
    <CustomOnTap onTap={() => Nav.to('/detail-meet-page', id)}>
      <Card>
        <AppText variant="headlineMedium">{nama}</AppText>
        <AppText color="inverseSurface">
          {start ? `${DateHelper.weekday(start)}, ${DateHelper.longDate(start)}` : '-'} | {hoursOf(meet)}
        </AppText>
        <IconText icon="link" text={`${total_lampiran} Lampiran`} isLink />
        <AppText numberOfLines={1}>
          Ruang : <AppText color={ruangan.includes('http') ? 'primary' : undefined}>{ruangan || '-'}</AppText>
        </AppText>
      </Card>
    </CustomOnTap>
  )
}
