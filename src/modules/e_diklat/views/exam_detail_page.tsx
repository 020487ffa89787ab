/*
 * Lets those who lead a session look through its exam participants and switch the showing of
 * results on or off. WithSession supplies the session and applies isLeading before the inner
 * component asks for its controller. Tapping a person opens their result page with the session id
 * and the person's id.
 */
import { useCallback } from 'react'
import { SwitchRow } from '@/components/forms/custom_switch_field'
import { Card } from '@/components/frame/card'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { ParticipantRow } from '../components/participant_row'
import { PeoplePage } from '../components/people_page'
import { SessionHead } from '../components/session_head'
import { isLeading, WithSession } from '../components/with_session'
import { ExamDetailController } from '../controllers/exam_detail_controller'
import type { ParticipantModel } from '../models/participant_model'
import type { DetailSessionModel } from '../models/session_model'

const TITLE = 'Kelola Ujian'

/** Who has taken the exam of a session, and whether they may see how they did. */
export default function ExamDetailPage({ arg }: PageProps<'/exam-detail-page'>) {
  return (
    <WithSession id={arg} title={TITLE} isFor={isLeading}>
      {(session) => <Exam session={session} />}
    </WithSession>
  )
}

function Exam({ session }: { session: DetailSessionModel }) {
  // A session may come without an exam; the switch is then left out while the list of people
  // stays.
  const { id, ujian } = session
  const { people, updateShowScore } = useController(ExamDetailController, id)
  // Depends on the session id alone, so the list gets the same function until another session is
  // shown.
  const row = useCallback(
    (person: ParticipantModel) => (
      <ParticipantRow
        person={person}
        onTap={() => Nav.to('/exam-user-detail-page', { sesi: id, peserta: person.id })}
      />
    ),
    [id],
  )
  // The switch passes on the value it shows now, not the one wanted: while results are hidden,
  // updateShowScore receives false.
  return (
    <PeoplePage
      title={TITLE}
      above={
        <>
          <SessionHead session={session} />
          {ujian && (
            <Card>
              <SwitchRow
                title="Tampilkan Hasil"
                text="Hasil ujian peserta akan di tampilkan"
                isOn={ujian.is_view_hasil}
                onChanged={() => updateShowScore(ujian.is_view_hasil)}
              />
            </Card>
          )}
        </>
      }
      people={people}
      row={row}
    />
  )
}
