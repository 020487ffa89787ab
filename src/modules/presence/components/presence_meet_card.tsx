/*
 * Puts the shared block of meeting facts on a card that opens the meeting when tapped.
 */
import { Card } from '@/components/frame/card'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { MeetModel } from '../models/meet_model'
import { MeetFacts } from './meet_facts'

/** One of today's meetings. */
export const PresenceMeetCard = ({ meet }: { meet: MeetModel }) => (
  <Card onTap={() => Nav.to('/detail-meet-page', meet.id)} style={useStyles().card}>
    <MeetFacts meet={meet} />
  </Card>
)

/**
 * The width is a base from which cards in a row may grow.
 */
const useStyles = themed(() => ({ card: { flexGrow: 1, width: Sizes.size280 } }))
