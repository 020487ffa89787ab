/*
 * Shows one session with its files, task, exam and assessment, and the buttons for what the user
 * may do. offersOf decides on those buttons: Session, About, Exam and OwnExam each ask it with as
 * much as they know, then show the label and carry out the deed. A deed is either a route, which
 * goes through open, or a word that stands for a controller call. The clock is read in About and
 * OwnExam rather than at the top, so a new minute does not redraw the whole page.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { CardRow } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { IconText } from '@/components/label/icon_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { RoomText } from '@/components/widgets/room_text'
import { useController } from '@/state/registry'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { MAX_FILES, onCollectAssignments } from '../components/assignment_sheet'
import { HeaderUjianDiklat } from '../components/header_ujian_diklat'
import { Late } from '../components/late'
import { WithSession } from '../components/with_session'
import { DetailSessionController } from '../controllers/detail_session_controller'
import { ExamUserController } from '../controllers/exam_user_controller'
import { offersOf, type SessionOffers } from '../controllers/session_offers'
import {
  type DetailAssignmentModel,
  type DetailSessionModel,
  deadlineOf,
  isAfterDeadline,
  isExamOpen,
  momentLineOf,
  type Tugas,
  timeLineOf,
  type Ujian,
} from '../models/session_model'

const TITLE = 'Detail Sesi'

type Props = { session: DetailSessionModel }

/** A session with all that there is to do in it. */
export default function SessionDetailPage({ arg: id }: PageProps<'/session-diklat-page'>) {
  return (
    <WithSession id={id} title={TITLE}>
      {(session) => <Session session={session} />}
    </WithSession>
  )
}

function Session({ session }: Props) {
  const { id, status, lampiran, tugas, ujian } = session
  // These two offers are worked out from the session alone. Those that depend on the time or on
  // the progress of an exam are asked for further down, where that is known.
  const { presensi, asesmen } = offersOf(session)
  // A status of 0 shows no badge, 1 shows "Berlangsung" and anything else "Berakhir". The parts
  // below the session's facts appear only when there is something in them, so an empty list of
  // files leaves no bare heading.
  return (
    <Page
      title={TITLE}
      action={status !== 0 && <Status isRunning={status === 1} />}
      floating={
        presensi && (
          <FloatingButton
            label={presensi.label}
            icon={session.is_admin ? 'presensi' : 'qr-code'}
            onPressed={() => open(session, presensi.does)}
          />
        )
      }
    >
      <PageBody>
        <About session={session} />
        {lampiran.length > 0 && (
          <Section title="Lampiran">
            {lampiran.map((file) => (
              <AttachmentCard key={file} file={{ name: nameOf(file), file }} />
            ))}
          </Section>
        )}
        {tugas && (
          <Section title="Tugas">
            <IconText icon="clock" text={`Batas Waktu : ${momentLineOf(deadlineOf(tugas))}`} />
            {session.is_admin ? <Collected sesi={id} tugas={tugas} /> : <OwnAssignment sesi={id} tugas={tugas} />}
          </Section>
        )}
        {ujian && (
          <Section title="Ujian">
            <IconText icon="calendar" text={timeLineOf(ujian)} />
            <Exam session={{ ...session, ujian }} />
          </Section>
        )}
        {asesmen && (
          <Section title="Asesmen">
            <OfferButton offer={asesmen} onPressed={(page) => open(session, page)} />
          </Section>
        )}
      </PageBody>
    </Page>
  )
}

/**
 * The routes that the attendance offer can lead to, which are also what open accepts. NonNullable
 * is needed twice, because the offer may be absent and an offer may come without a deed.
 */
type Opened = NonNullable<NonNullable<SessionOffers['presensi']>['does']>

/**
 * Routes differ in what they take: the exam detail wants both ids, the member scan nothing, the
 * others the session id. With session 7 and peserta_id 3 the exam detail gets { sesi: 7, peserta:
 * 3 }, another page just 7. The two special routes must be dealt with first, as that narrows the
 * type for the last line. Without a page nothing happens. The cast on peserta_id checks nothing at
 * run time, so the exam detail may be offered only for a session that has one.
 */
function open({ id, peserta_id }: DetailSessionModel, page?: Opened) {
  if (page === '/exam-user-detail-page') return Nav.to(page, { sesi: id, peserta: peserta_id as number })
  if (page === '/member-scan-presence-page') return Nav.to(page)
  return page && Nav.to(page, id)
}

type OfferProps<Does> = { offer: { label: string; does?: Does }; onPressed: (does: Does) => unknown }
/**
 * An offer without a deed is still drawn, but disabled, so that its label can be read. The second
 * test of does narrows the type, so onPressed is not handed undefined. The comma in <Does,> makes
 * the parser read a type parameter instead of a tag.
 */
const OfferButton = <Does,>({ offer: { label, does }, onPressed }: OfferProps<Does>) => (
  <CustomButtonPrimary label={label} enabled={does !== undefined} onPressed={() => does && onPressed(does)} />
)

/**
 * The running style comes after the status style in the list, so its background wins.
 */
function Status({ isRunning }: { isRunning: boolean }) {
  const styles = useStyles()
  return (
    <AppText
      variant="labelLarge"
      color={isRunning ? 'white' : 'ink'}
      style={[styles.status, isRunning && styles.running]}
    >
      {isRunning ? 'Berlangsung' : 'Berakhir'}
    </AppText>
  )
}

function About({ session }: Props) {
  const styles = useStyles()
  // Both the offer to change the status and mulaiLagi end in updateStatusMeet. That call carries
  // the session and not which button was pressed.
  const c = useController(DetailSessionController, session.id)
  const { nama, catatan, is_admin, is_presensi } = session
  const now = useNow()
  const { onTime } = c
  // Tells the controller the time at the first draw and again whenever now moves on, for as long
  // as this part is mounted. void drops the result, because React takes what an effect returns for
  // its clean-up.
  useEffect(() => void onTime(now), [onTime, now])
  // Passing now makes the offers depend on the clock, so a button can change without the session
  // being loaded again.
  const { sesi, mulaiLagi } = offersOf(session, { now })
  return (
    <View style={styles.about}>
      <AppText role="heading" style={styles.name}>
        {nama}
      </AppText>
      <IconText icon="calendar" text={timeLineOf(session)} />
      {!!session.ruang && (
        <RoomText room={session.ruang} isOnline={session.jenis_sesi.toLowerCase().includes('online')} />
      )}
      {!!catatan && <AppText>{catatan}</AppText>}
      {!is_admin && is_presensi && <CustomLabel text="Presensi Hadir" />}
      {sesi && (
        <OfferButton
          offer={sesi}
          onPressed={(does) => (does === 'status' ? c.updateStatusMeet(session) : open(session, does))}
        />
      )}
      {mulaiLagi && <OfferButton offer={mulaiLagi} onPressed={() => c.updateStatusMeet(session)} />}
    </View>
  )
}

function Collected({ sesi, tugas }: { sesi: number; tugas: Tugas }) {
  const styles = useStyles()
  return (
    <CardRow onTap={() => Nav.to('/assignment-detail-page', sesi)}>
      <AppText variant="headlineMedium" style={styles.text}>
        {tugas.total_pengumpulan} Peserta
      </AppText>
      <Icon name="next" size={Sizes.size20} />
    </CardRow>
  )
}

function OwnAssignment({ sesi, tugas }: { sesi: number; tugas: Tugas }) {
  // An empty value after loading means that nothing has been handed in. The sheet then opens
  // without files, whereas Assignment hands it those already sent.
  const { detailAssignment } = useController(DetailSessionController, sesi)
  return (
    <RemoteView isPart data={detailAssignment} skeleton={<Skeleton count={1} block={{ height: Sizes.size52 }} />}>
      {(own) =>
        own ? (
          <Assignment sesi={sesi} tugas={tugas} own={own} />
        ) : (
          <CustomButtonPrimary label="Kumpulkan" onPressed={() => onCollectAssignments(sesi)} />
        )
      }
    </RemoteView>
  )
}

function Assignment({ sesi, tugas, own }: { sesi: number; tugas: Tugas; own: DetailAssignmentModel }) {
  const styles = useStyles()
  const { tanggal_pengumpulan: sentAt } = own
  // The names count from 1, so the first file is "Lampiran Tugas 1". They serve as keys below and
  // must therefore differ, and the sheet receives this same list when the user changes the work.
  const files = own.lampiran.map((file, index) => ({ name: `Lampiran Tugas ${index + 1}`, file }))
  // Without a time of sending the work does not count as late.
  const isLate = !!sentAt && isAfterDeadline(sentAt, tugas)
  // The button for changes is there only while the files number fewer than MAX_FILES; at the limit
  // it is left out.
  return (
    <View style={styles.assignment}>
      <AppText variant="headlineMedium">Tugas Saya</AppText>
      <View style={styles.row}>
        <AppText style={styles.text}>{`Dikumpulkan : ${momentLineOf(sentAt)}`}</AppText>
        {isLate && <Late />}
      </View>
      {files.map((file) => (
        <AttachmentCard key={file.name} file={file} />
      ))}
      {files.length < MAX_FILES && (
        <CustomButtonOutline label="Ubah" onPressed={() => onCollectAssignments(sesi, files)} />
      )}
    </View>
  )
}

/**
 * What an exam offer can ask for: a route, or a word such as 'mulai' that is carried out on this
 * page.
 */
type ExamDeed = NonNullable<NonNullable<SessionOffers['ujian']>['does']>
/**
 * The leading slash is all that tells a route from a word, so a new word must not begin with one.
 * The narrowed type keeps to routes that open knows.
 */
const isPage = (does: ExamDeed): does is Opened & ExamDeed => does.startsWith('/')

/**
 * The exam may be missing from a session but not here: Session checks it and spreads the checked
 * value into the record. The spread makes a new object, so an effect that depends on session can
 * run again when Session is drawn, while one on session.ujian waits for a new exam record.
 */
type ExamProps = { session: DetailSessionModel & { ujian: Ujian } }

function Exam({ session }: ExamProps) {
  const styles = useStyles()
  const { durasi, jumlah_soal } = session.ujian
  // This offer is worked out without any progress, which is enough for a leader. A participant's
  // offer needs the exam controller, and OwnExam asks for it there.
  const { ujian: offer } = offersOf(session)
  return (
    <>
      <View style={styles.tiles}>
        <HeaderUjianDiklat title="Durasi" value={durasi === undefined ? '-' : `${durasi} Menit`} icon="clock" />
        <HeaderUjianDiklat title="Soal" value={`${jumlah_soal ?? '-'}`} icon="file" />
      </View>
      {session.is_admin && offer ? (
        <OfferButton offer={offer} onPressed={(does) => isPage(does) && open(session, does)} />
      ) : (
        <OwnExam session={session} />
      )}
    </>
  )
}

/**
 * An observer, because the progress of the exam is read while drawing and the button has to follow
 * it.
 */
const OwnExam = observer(function OwnExam({ session }: ExamProps) {
  const { exam, follow, onStartExam, submitExam, sendLeft } = useController(ExamUserController, session)
  const now = useNow()
  // The arrow returns what follow returns, so React uses that as the clean-up before the next exam
  // record and when this part goes away.
  useEffect(() => follow(session.ujian), [session.ujian, follow])
  // Asked once per draw, so that the effect and the offer below work from the same answer. As a
  // dependency it also starts the effect as soon as it turns true, without waiting for the next
  // minute.
  const isToBeSent = exam.isToBeSent()
  // Each look at the session is a chance to send what was left over, and so is each minute on it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a session that was loaded again is a new record
  useEffect(() => void sendLeft(), [session, isToBeSent, now, sendLeft])
  // Opening is judged against the ticking clock, so the offer can change at the start or end of
  // the exam while the page stays open.
  const { ujian } = offersOf(session, {
    isExamOpen: isExamOpen(session.ujian, now),
    begun: { isBegun: exam.isBegun, hasQuestions: exam.hasQuestions, isToBeSent },
  })
  // This return has to stay below the hooks, which React requires to run in the same order at
  // every draw.
  if (!ujian) return null
  // Routes are sorted out first, then 'mulai' starts the exam and any other word submits it. A new
  // word therefore needs its own branch before the last case, or it would submit.
  const take = (does: ExamDeed) => {
    if (isPage(does)) return open(session, does)
    return does === 'mulai' ? onStartExam() : submitExam()
  }
  return <OfferButton offer={ujian} onPressed={take} />
})

/**
 * On iOS a text keeps its background within rounded corners only if its overflow is hidden, hence
 * that line in status.
 */
const useStyles = themed((colors) => ({
  status: {
    overflow: 'hidden',
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size10,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.plainFill,
  },
  running: { backgroundColor: colors.secondary },
  about: { gap: Sizes.size12 },
  name: { fontSize: Sizes.size20, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  text: { flex: 1 },
  assignment: {
    gap: Sizes.size8,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
  },
  tiles: { flexDirection: 'row', gap: Sizes.size20 },
}))
