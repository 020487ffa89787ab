/*
 * Shows one participant's exam result as a total and two grids of questions, choice questions and
 * essays. Tapping a tile opens a sheet with that question and its answer, and those who run the
 * session can enter a mark there. The sheet reads its question from the same controller as the
 * grids, by kind and index, so both draw on one result. WithSession holds back the whole page from
 * those whom mayOpen refuses.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { useReveal } from '@/components/frame/scrolled_content'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { useController } from '@/state/registry'
import { Seen } from '@/state/seen'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'
import { HeaderUjianDiklat } from '../components/header_ujian_diklat'
import { MarkFields } from '../components/mark_sheet'
import { Option, Question, QuestionGrid, type Tile } from '../components/question'
import { SessionHead } from '../components/session_head'
import { WithSession } from '../components/with_session'
import { ExamUserDetailController } from '../controllers/exam_user_detail_controller'
import type { DetailResultExamModel, PgHasil } from '../models/exam_model'
import type { DetailSessionModel } from '../models/session_model'
import { meanText } from '../models/transkrip_model'

const TITLE = 'Detail Ujian'

/** How a participant did in an exam: for those who run it, and once they show the results for the participant. */
export default function ExamUserDetailPage({ arg: { sesi, peserta } }: PageProps<'/exam-user-detail-page'>) {
  // Who runs the session may open any participant's result. Others need an exam whose results are
  // shown, and the participant in the route must be their own: with peserta_id 7, the address for
  // participant 8 is refused. A session without an exam fails the second way.
  const mayOpen = ({ is_admin, ujian, peserta_id }: DetailSessionModel) =>
    is_admin || (!!ujian?.is_view_hasil && peserta_id === peserta)
  return (
    <WithSession id={sesi} title={TITLE} isFor={mayOpen}>
      {(session) => (
        <Page title={TITLE}>
          <PageBody>
            <SessionHead session={session} />
            <Result session={session} peserta={peserta} />
          </PageBody>
        </Page>
      )}
    </WithSession>
  )
}

type Props = { session: DetailSessionModel; peserta: number }
type Kind = 'pg' | 'isian'

function Result({ session: { id, is_admin }, peserta }: Props) {
  const c = useController(ExamUserDetailController, id, peserta)
  // The index counts within its own grid, so the kind has to travel with it: index 0 is the first
  // choice question or the first essay. Saving a mark closes the sheet, while cancelling only puts
  // the mark field away.
  const open = (kind: Kind, index: number) =>
    showCustomBottomSheet((close) => (
      <Answer c={c} kind={kind} index={index} mayMark={is_admin} onMarked={() => close()} />
    ))
  // A grid without questions is left out together with its heading. Essay tiles carry neither a
  // colour nor a verdict, since no right answer is compared for them here.
  return (
    <RemoteView data={c.detailResult}>
      {({ nilai, pg, isian }) => (
        <>
          <View style={{ flexDirection: 'row' }}>
            <HeaderUjianDiklat title="Total Nilai" value={meanText(nilai)} icon="post" />
          </View>
          {pg.length > 0 && (
            <Section title="Pilihan Ganda">
              <QuestionGrid tiles={pg.map(tileOf)} onTap={(index) => open('pg', index)} />
            </Section>
          )}
          {isian.length > 0 && (
            <Section title="Esai">
              <QuestionGrid
                name="Esai"
                tiles={isian.map(({ id }) => ({ id, isMarked: false }))}
                onTap={(index) => open('isian', index)}
              />
            </Section>
          )}
        </>
      )}
    </RemoteView>
  )
}

/** Right only where something was answered. */
function tileOf({ id, jawaban_peserta, jawaban_benar }: PgHasil): Tile {
  // Without the first check, a question with neither an answer nor a known solution would count as
  // right, because undefined equals undefined. An unanswered question is therefore 'salah'.
  const isRight = jawaban_peserta !== undefined && jawaban_peserta === jawaban_benar
  return { id, isMarked: true, color: isRight ? 'secondary' : 'error', about: isRight ? 'benar' : 'salah' }
}

/**
 * The question is named by kind and index instead of being passed along, so the sheet looks it up
 * in the controller at each render.
 */
type AnswerProps = {
  c: ExamUserDetailController
  kind: Kind
  index: number
  /**
   * Where this is false, the sheet shows the same question and answer but offers no way to mark
   * it.
   */
  mayMark: boolean
  onMarked: () => void
}

/** One question with its answer, and below them the field for its mark. */
const Answer = observer(function Answer({ c, kind, index, mayMark, onMarked }: AnswerProps) {
  const styles = useStyles()
  // Given as the ref of the mark field's container, which exists only while marking.
  const reveal = useReveal()
  /** What is being marked, as it was seen then. */
  const [marked, setMarked] = useState<Seen>()
  const answer = c.detailResult.value?.[kind][index]
  // Covers a result that is not loaded and an index beyond its list. It has to stay below the
  // hooks, which React needs in the same order at each render.
  if (!answer) return null
  const { jawaban_id, nilai } = answer
  // The function keeps kind and index, so it picks this same question out of whichever result it
  // is given.
  const mark = () => setMarked(new Seen(c.detailResult, (result: DetailResultExamModel) => result[kind][index]))
  // The button and the mark field exclude each other through marked, and both need a jawaban_id,
  // because the mark is saved under it. A question without a mark yet has the plain label 'Nilai';
  // with 80 it reads 'Nilai 80'. Only choice questions have 'pilihan', which is how the two kinds
  // are told apart.
  return (
    <>
      <View style={styles.head}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          Soal {index + 1}
        </AppText>
        {mayMark && jawaban_id !== undefined && !marked && (
          <CustomButtonAction label={`Nilai ${nilai ?? ''}`.trim()} icon="edit" onPressed={mark} />
        )}
      </View>
      <Question question={answer}>
        {'pilihan' in answer ? <Options answer={answer} /> : <Essay text={answer.jawaban_peserta} />}
      </Question>
      {marked && jawaban_id !== undefined && (
        <View ref={reveal} style={styles.mark}>
          <MarkFields
            value={nilai}
            about={marked}
            save={(value) => c.mark(jawaban_id, value)}
            message="Nilai Diperbarui"
            onCancel={() => setMarked(undefined)}
            onSaved={onMarked}
          />
        </View>
      )}
    </>
  )
})

function Options({ answer: { soal, pilihan, jawaban_benar, jawaban_peserta } }: { answer: PgHasil }) {
  // With 3 right and 5 chosen, 3 is 'secondary', 5 is 'error' and the rest are 'inverseSurface'.
  // With 3 chosen as well, it alone is 'primary'. With nothing chosen, only the right one stands
  // out.
  const colourOf = (id: number): Tint => {
    if (id === jawaban_benar) return id === jawaban_peserta ? 'primary' : 'secondary'
    return id === jawaban_peserta ? 'error' : 'inverseSurface'
  }
  // The options get no tap handler, so the answer can be read but not changed.
  return (
    <View role="radiogroup" aria-label={soal}>
      {pilihan.map(({ id, text }) => (
        <Option key={id} text={text} isChosen={id === jawaban_peserta} color={colourOf(id)} />
      ))}
    </View>
  )
}

/**
 * An essay left empty shows '-' in place of a blank space under the heading.
 */
function Essay({ text }: { text: string }) {
  return (
    <>
      <AppText variant="headlineMedium">Jawaban</AppText>
      <AppText variant="bodyLarge">{text || '-'}</AppText>
    </>
  )
}

const useStyles = themed(() => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  mark: { gap: Sizes.size16 },
}))
