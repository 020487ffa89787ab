/*
 * Lists the participants for the task of one session and leads on to what each has handed in.
 * `WithSession` gets the session by the id in the address and hands it to `Assignments`, which
 * takes the people from the controller for that id. The page of a single person asks for the same
 * controller with the same id.
 */
import { useCallback } from 'react'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Late } from '../components/late'
import { ParticipantRow } from '../components/participant_row'
import { PeoplePage } from '../components/people_page'
import { SessionHead } from '../components/session_head'
import { isLeading, WithSession } from '../components/with_session'
import { AssignmentDetailController } from '../controllers/assignment_detail_controller'
import type { AssignmentListUserModel } from '../models/participant_model'
import type { DetailSessionModel } from '../models/session_model'

const TITLE = 'Detail Tugas'

/** Who has handed in the task of a session. */
export default function AssignmentDetailPage({ arg }: PageProps<'/assignment-detail-page'>) {
  return (
    <WithSession id={arg} title={TITLE} isFor={isLeading}>
      {(session) => <Assignments session={session} />}
    </WithSession>
  )
}

function Assignments({ session }: { session: DetailSessionModel }) {
  const { id } = session
  const { people } = useController(AssignmentDetailController, id)
  // Stays the same function until the id changes, so the list is not given a new `row` at each
  // render. The whole person goes along, as the next page takes a row and not an id.
  const row = useCallback(
    (person: AssignmentListUserModel) => (
      <ParticipantRow person={person} onTap={() => Nav.to('/assignment-user-detail-page', { sesi: id, person })}>
        {person.is_late && <Late />}
      </ParticipantRow>
    ),
    [id],
  )
  return <PeoplePage title={TITLE} above={<SessionHead session={session} />} people={people} row={row} />
}
