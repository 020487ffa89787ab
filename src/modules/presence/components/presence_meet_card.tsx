import { Card } from '@/components/frame/card'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { MeetModel } from '../models/meet_model'
import { MeetFacts } from './meet_facts'

/** One of today's meetings. */
export const PresenceMeetCard = ({ meet }: { meet: MeetModel }) => (
  <CustomOnTap onTap={() => Nav.to('/detail-meet-page', meet.id)} style={useStyles().card}>
    <Card>
      <MeetFacts meet={meet} />
    </Card>
  </CustomOnTap>
)

const useStyles = themed(() => ({ card: { width: Sizes.size280 } }))
