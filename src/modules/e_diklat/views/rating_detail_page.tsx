/*
 * Lists the people behind one rating of a session, for a user who passes the isLeading check.
 * WithSession hands the session down to Ratings, which asks for its controller by rating and
 * session id and gives the people to PeoplePage. A tap on a person leads to the detail route of
 * that same rating.
 */
import { useCallback } from 'react'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ParticipantRow } from '../components/participant_row'
import { PeoplePage } from '../components/people_page'
import { SessionHead } from '../components/session_head'
import { isLeading, WithSession } from '../components/with_session'
import { RatingDetailController } from '../controllers/rating_detail_controller'
import type { ParticipantModel } from '../models/participant_model'
import { type Rating, ratings } from '../models/rating_model'
import type { DetailSessionModel } from '../models/session_model'

type Props = { arg: number; rating: Rating }

/** Who has rated a session, for those who run it. */
export default function RatingDetailPage({ arg, rating }: Props) {
  const title = `Detail ${ratings[rating].title}`
  return (
    <WithSession id={arg} title={title} isFor={isLeading}>
      {(session) => <Ratings title={title} session={session} rating={rating} />}
    </WithSession>
  )
}

function Ratings({ title, session, rating }: { title: string; session: DetailSessionModel; rating: Rating }) {
  const { id } = session
  const { people } = useController(RatingDetailController, rating, id)
  // Both rating and id are read in the tap handler, so both are dependencies: without one, a kept
  // row could open another rating or session.
  const row = useCallback(
    (person: ParticipantModel) => (
      <ParticipantRow person={person} onTap={() => Nav.to(ratings[rating].detail, { sesi: id, peserta: person.id })} />
    ),
    [rating, id],
  )
  return <PeoplePage title={title} above={<SessionHead session={session} />} people={people} row={row} />
}
