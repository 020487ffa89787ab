/*
 * Runs a participant's exam, one question to a page, with a clock, a list of all questions and a
 * button to finish. The session is fixed on opening, and the exam appears only if it has already
 * been begun; otherwise the session page stands in its place. The controller holds the questions,
 * the answers, the page number and the remaining time, and the observers here follow it. Pages
 * count from 1 through the choice questions first and then the essays, and each place that turns a
 * page into a question relies on that order.
 */
import { computed, reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CardRow } from '@/components/frame/card'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Wheel } from '@/components/loading/wheel'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { announce } from '@/platform/announce'
import { useBlockedScreenshots } from '@/platform/screenshots'
import { Field, optional } from '@/state/form'
import { useController } from '@/state/registry'
import { useAnnouncedChange } from '@/utils/announced'
import { Part } from '@/utils/place'
import type { PageProps } from '@/utils/route'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Option, Question, QuestionGrid } from '../components/question'
import { WithSession } from '../components/with_session'
import { ExamUserController } from '../controllers/exam_user_controller'
import type { ExamListModel, Isian } from '../models/exam_model'
import type { DetailSessionModel, Ujian } from '../models/session_model'
import SessionDetailPage from './session_detail_page'

/** The exam of a session, question by question, while the time runs. */
export default function ExamUserPage({ arg }: PageProps<'/exam-user-page'>) {
  return (
    <WithSession id={arg} title="Ujian">
      {(session) => <Opened session={session} />}
    </WithSession>
  )
}

/** Whatever becomes of the session meanwhile, an exam goes on as it was opened. */
function Opened({ session }: { session: DetailSessionModel }) {
  // Taken from the first render only, so a later session prop does not disturb the running exam.
  const [{ ujian, ...opened }] = useState(session)
  // Those who run the session, and sessions without an exam, get the session page. Past this line
  // ujian is known to exist, which is why it is put back into the session for Begun.
  if (!ujian || opened.is_admin) return <SessionDetailPage arg={opened.id} />
  return <Begun session={{ ...opened, ujian }} />
}

type Props = { c: ExamUserController }

/** An address alone begins no exam: that is asked for at the session. */
function Begun({ session }: { session: DetailSessionModel & { ujian: Ujian } }) {
  const c = useController(ExamUserController, session)
  // Read once at mount, so a later change of isBegun does not swap the exam for the session page
  // under the person's hands.
  const [isBegun] = useState(() => c.exam.isBegun)
  return isBegun ? <Exam c={c} /> : <SessionDetailPage arg={session.id} />
}

const Exam = observer(function Exam({ c }: Props) {
  const styles = useStyles()
  useBlockedScreenshots()
  // What open returns is handed to React as the effect's cleanup, so a function returned there
  // runs when the exam unmounts or the controller changes.
  useEffect(() => c.open(), [c])
  const { exam, examList } = c
  // Until the questions are loaded both lists are empty and total is 0, so the title is plain
  // 'Ujian' and the skip button is absent.
  const { pg = [], isian = [] } = examList.value ?? {}
  const questions = [...pg, ...isian]
  const total = questions.length
  // The page counts from 1 and the array from 0. Without questions the text is undefined.
  useAnnouncedChange(questions[exam.page - 1]?.soal)
  // PageBody is keyed by the page so that each question mounts afresh. The essay field depends on
  // this: it is filled once at mount and would otherwise carry one essay's text over to the next.
  // Skipping needs no answer, unlike the main button below the question, and is not offered on the
  // last page.
  return (
    <Part name={exam.page}>
      <Page
        title={total ? `${exam.page} dari ${total}` : 'Ujian'}
        action={exam.page < total && <CustomButtonAction label="Lewati" onPressed={() => exam.goTo(exam.page + 1)} />}
      >
        <LeaveGuard isKept isNeeded={c.isRunning} ask={c.askToLeave} />
        <RemoteView data={examList} skeleton={<Wheel style={styles.wheel} />}>
          {(questions) => (
            <>
              <Clock c={c} />
              <PageBody key={exam.page}>
                <Asked c={c} questions={questions} />
              </PageBody>
            </>
          )}
        </RemoteView>
      </Page>
    </Part>
  )
})

const padded = (count: number) => `${count}`.padStart(2, '0')
/**
 * Takes milliseconds: 3,725,000 is 3,725 seconds and gives '01:02:05'.
 */
const clockText = (time: number) => {
  // Rounded up, so a last fraction of a second still shows as 00:00:01 and zero appears only when
  // nothing is left.
  const seconds = Math.ceil(time / 1000)
  return [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].map(padded).join(':')
}

const MINUTE = 60_000
/** Who does not see the clock hears of these minutes. */
const WARNED_AT = [10, 1]

const Clock = observer(function Clock({ c: { remainingTime } }: Props) {
  const styles = useStyles()
  // Also rounded up: 600,000 ms is 10 and 600,001 ms is still 11, so the warning comes when ten
  // full minutes remain. The effect depends on this number, so the ticks within a minute do not
  // repeat it. An unknown time counts as 0, which is not among the warned minutes.
  const minutes = Math.ceil((remainingTime ?? 0) / MINUTE)
  useEffect(() => {
    // Also above the list of questions, which covers the clock.
    if (WARNED_AT.includes(minutes)) announce(`Sisa waktu ujian ${minutes} menit`)
  }, [minutes])
  // No clock is drawn before the time is known. The return comes after the hooks so that their
  // order stays the same.
  if (remainingTime === undefined) return null
  return (
    <CardRow role="timer" accessible style={styles.clock}>
      <Icon name="clock" size={Sizes.size20} />
      <AppText style={styles.label}>Waktu Ujian</AppText>
      <AppText variant="headlineMedium" color="error" style={styles.time}>
        {clockText(remainingTime)}
      </AppText>
    </CardRow>
  )
})

const Asked = observer(function Asked({ c, questions: { pg, isian } }: Props & { questions: ExamListModel }) {
  const { exam } = c
  // With three choice questions and two essays, page 3 gives pg[2]. Page 4 finds nothing in pg and
  // gives isian[0], as 4 - 1 - 3 = 0.
  const choice = pg[exam.page - 1]
  const essay = isian[exam.page - 1 - pg.length]
  // Of a long answer only its first and its last letter change more than the field.
  const isWritten = computed(() => !!essay && !!exam.essayAnswers.get(essay.id)).get()
  if (choice) {
    // A question without an entry becomes null here, so that isAnswered has a single value to
    // compare with. Once the exam is over the options lose their tap handler and the choice is
    // frozen.
    const chosen = exam.selectedOptions.get(choice.id) ?? null
    return (
      <Question question={choice}>
        <View role="radiogroup" aria-label={choice.soal}>
          {choice.pilihan.map(({ id, text }) => (
            <Option
              key={id}
              text={text}
              isChosen={id === chosen}
              onTap={c.isOver ? undefined : () => exam.choose(choice.id, id)}
            />
          ))}
        </View>
        <BottomActionExam c={c} isAnswered={chosen !== null} />
      </Question>
    )
  }
  // A page beyond both lists draws nothing.
  return (
    essay && (
      <Question question={essay}>
        <View role="group" aria-label={essay.soal}>
          <Essay c={c} essay={essay} />
        </View>
        <BottomActionExam c={c} isAnswered={isWritten} />
      </Question>
    )
  )
})

const Essay = observer(function Essay({ c: { exam, isOver }, essay: { id } }: Props & { essay: Isian }) {
  // Starts with what was already written, so coming back to an essay shows its text. The Field is
  // local to this mount, while the answers in exam are what counts.
  const [field] = useState(() => new Field('Jawaban', exam.essayAnswers.get(id) ?? '', optional))
  // It may be written in another window.
  useEffect(
    () =>
      reaction(
        () => exam.essayAnswers.get(id) ?? '',
        (text) => text !== field.value && field.set(text),
      ),
    [exam, id, field],
  )
  // Each change goes straight into exam, so nothing is lost by leaving the page without the
  // button. That write also reaches the reaction above, whose comparison keeps it from setting the
  // field to the text it already has.
  return (
    <CustomTextField
      multiline
      field={field}
      hint="Isi disini..."
      enabled={!isOver}
      onChanged={(text) => exam.write(id, text)}
    />
  )
})

const BottomActionExam = observer(function BottomActionExam({ c, isAnswered }: Props & { isAnswered: boolean }) {
  const { exam, examList, isOver, finish } = c
  const { pg = [], isian = [] } = examList.value ?? {}
  // Where the answers did not get through when the time was up, all that is left is to send them.
  const isLast = isOver || exam.page === pg.length + isian.length
  // With three choice questions and two essays, the button finishes on page 5 and moves on before
  // that. It stays disabled until the question is answered, except once the exam is over, when
  // even an unanswered page must let the person finish.
  return (
    <View>
      <CustomButtonPrimary
        label={isLast ? 'Selesai Ujian' : 'Simpan Jawaban'}
        enabled={isAnswered || isOver}
        onPressed={() => (isLast ? finish() : exam.goTo(exam.page + 1))}
      />
      <CustomButtonAction label="Lihat Semua Soal" onPressed={() => showExamList(c)} />
    </View>
  )
})

/**
 * The sheet gets the controller and not a copy of the answers, so as an observer it can follow
 * them while open.
 */
const showExamList = (c: ExamUserController) => showCustomBottomSheet((close) => <ExamSheet c={c} onClose={close} />)

/** Every question by its number, those that are answered filled. */
const ExamSheet = observer(function ExamSheet({ c, onClose }: Props & { onClose: () => void }) {
  const { exam, examList, finish } = c
  const styles = useStyles()
  const { pg = [], isian = [] } = examList.value ?? {}
  const tileOf = (id: number, isMarked: boolean) => ({ id, isMarked, about: isMarked ? 'terjawab' : 'belum dijawab' })
  // Each grid counts its tiles from 0, and first turns that into a page. After three choice
  // questions the essays start at 4, so the second essay, index 1, opens page 5.
  const kinds = [
    {
      title: 'Pilihan Ganda',
      name: 'Soal',
      first: 1,
      tiles: pg.map(({ id }) => tileOf(id, exam.selectedOptions.get(id) !== null)),
    },
    {
      title: 'Esai',
      name: 'Esai',
      first: pg.length + 1,
      tiles: isian.map(({ id }) => tileOf(id, !!exam.essayAnswers.get(id))),
    },
  ] as const
  const goTo = (page: number) => {
    exam.goTo(page)
    onClose()
  }
  // Closes the sheet before finishing. Nothing here requires all questions to be answered, and
  // finish is called apart from its controller, so it must not depend on the call for its this.
  const end = () => {
    onClose()
    finish()
  }
  return (
    <>
      {kinds.map(
        ({ title, name, first, tiles }) =>
          tiles.length > 0 && (
            <View key={title} style={styles.kind}>
              <AppText role="heading" variant="headlineLarge">
                {title}
              </AppText>
              <QuestionGrid name={name} tiles={tiles} onTap={(index) => goTo(first + index)} />
            </View>
          ),
      )}
      <CustomButtonPrimary label="Selesai Ujian" onPressed={end} />
    </>
  )
})

const useStyles = themed((colors) => ({
  wheel: { flex: 1 },
  clock: { marginHorizontal: Sizes.paddingHorizontalPage },
  label: { flex: 1 },
  time: { fontSize: FontSize.size16, fontVariant: ['tabular-nums'] },
  kind: { gap: Sizes.size12, paddingBottom: Sizes.size16, borderBottomWidth: 1, borderColor: colors.surfaceTint },
}))
