import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { type DetailSessionModel, timeLineOf } from '../models/session_model'

/** Says which session a page is about. */
export const SessionHead = ({ session }: { session: DetailSessionModel }) => (
  <Card>
    <AppText role="heading" variant="headlineLarge" numberOfLines={2}>
      {session.nama}
    </AppText>
    <IconText icon="calendar" text={timeLineOf(session)} />
  </Card>
)
