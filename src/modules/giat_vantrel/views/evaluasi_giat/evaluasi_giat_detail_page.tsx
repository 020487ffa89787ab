/*
 * Shows one evaluation with its photo, score and replies. Organisers go straight to Detail, while
 * participants first pass MilikSendiri, which compares the evaluation's participant with their own
 * id. Both ways end in the same Detail, where isAdmin picks the controls: participants get edit
 * and delete, organisers get the reply box and the deletion of replies.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { ScoreRow } from '@/components/forms/score_row'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { useScreenSize } from '@/platform/screen'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { FotoKegiatan } from '../../component/foto_kegiatan'
import { TentangEvaluasi, WaktuEvaluasi } from '../../component/tentang_evaluasi'
import { DetailEvaluasiController } from '../../controllers/giat_evaluasi_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'
import type { Reply } from '../../models/evaluasi_giat_model'

type Props = PageProps<'/giat-evaluasi-detail'>

const TITLE = 'Detail Evaluasi'

/** One evaluation. Its author can change it, organisers answer it. */
export default function EvaluasiGiatDetail({ arg }: Props) {
  return (
    <DalamAcara acara={arg.acara} title={TITLE}>
      {(acara) => (acara.isAdmin ? <Detail arg={{ ...arg, acara }} /> : <MilikSendiri arg={{ ...arg, acara }} />)}
    </DalamAcara>
  )
}

/** Participants read what they have written themselves. */
function MilikSendiri({ arg }: Props) {
  const { data } = useController(KelompokGiatController, arg.acara)
  // Both controllers are asked for up here because hooks may not run inside the child functions
  // below, which are called only in some renders.
  const { detailEvaluasi } = useController(DetailEvaluasiController, arg.id)
  // The outer page yields the reader's pesertaId, the inner one the evaluation. Participant 4
  // opening an evaluation of participant 9 gets DenyAccessPage; opening one of participant 4 gives
  // Detail. A record that names no participant is compared with the reader's own id, and so
  // matches.
  return (
    <RemotePage title={TITLE} data={data}>
      {({ pesertaId }) => (
        <RemotePage title={TITLE} data={detailEvaluasi}>
          {({ peserta }) => ((peserta?.id ?? pesertaId) === pesertaId ? <Detail arg={arg} /> : <DenyAccessPage />)}
        </RemotePage>
      )}
    </RemotePage>
  )
}

/**
 * Needs an arg whose acara comes from DalamAcara, as both callers pass it, because isAdmin is read
 * from there. It is not an observer itself: what changes while the page is open is read by
 * RemoteView and by Balas.
 */
function Detail({ arg }: Props) {
  const c = useController(DetailEvaluasiController, arg.id)
  const { isAdmin } = arg.acara
  // The arguments already hold the id of this evaluation, so the form opens for changing it and
  // not for a new one.
  const edit = () => Nav.to('/giat-add-evaluasi', arg)
  // Exactly one of action and footer is filled, the other is false and draws nothing. An
  // evaluation without replies also loses the heading above them. For participants onDelete is
  // undefined, which takes the menu away from each reply.
  return (
    <Page
      title={TITLE}
      action={!isAdmin && <EditDeleteOption onEdit={edit} onDelete={c.hapus} />}
      footer={isAdmin && <Balas c={c} />}
    >
      <PageBody>
        <RemoteView data={c.detailEvaluasi}>
          {(evaluasi) => (
            <>
              {!!evaluasi.image && <FotoKegiatan photos={[evaluasi.image]} />}
              <TentangEvaluasi evaluasi={evaluasi} />
              <WaktuEvaluasi evaluasi={evaluasi} />
              <AppText variant="bodyLarge">{evaluasi.deskripsi}</AppText>
              <AppText variant="headlineMedium">Skor</AppText>
              <ScoreRow label="Skor" score={evaluasi.skor} />
              {evaluasi.replies.length > 0 && (
                <AppText role="heading" variant="headlineLarge">
                  Balasan
                </AppText>
              )}
              {evaluasi.replies.map((reply) => (
                <Balasan key={reply.id} reply={reply} onDelete={isAdmin ? () => c.deleteReply(reply) : undefined} />
              ))}
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * The presence of onDelete alone decides whether the menu shows, so this row needs to know nothing
 * of roles.
 */
function Balasan({ reply, onDelete }: { reply: Reply; onDelete?: () => void }) {
  const styles = useStyles()
  return (
    <View style={styles.reply}>
      <View style={styles.texts}>
        <WaktuEvaluasi evaluasi={reply} />
        <AppText variant="bodyLarge">{reply.deskripsi}</AppText>
      </View>
      {onDelete && <EditDeleteOption onDelete={onDelete} />}
    </View>
  )
}

/**
 * The text lives in the controller and changes with each keystroke. Reading it in this observer
 * keeps the redraw to the footer and leaves the evaluation above alone.
 */
const Balas = observer(function Balas({ c }: { c: DetailEvaluasiController }) {
  const styles = useStyles()
  // The box grows with its text up to a fifth of the screen: at a height of 800 that is 160.
  const { height } = useScreenSize()
  // LeaveGuard gets a function, so it can ask at the moment of leaving instead of keeping the
  // answer of an earlier render. The button hangs on the same isWritten: what can be sent is also
  // what could be lost.
  return (
    <>
      <LeaveGuard isNeeded={() => c.isWritten} />
      <View style={styles.field}>
        <AppInput
          isGrowing
          aria-label="Kirim Balasan"
          hint="Kirim Balasan"
          value={c.balasan}
          onChangeText={c.tulis}
          style={{ maxHeight: height * 0.2 }}
        />
      </View>
      <CustomButtonPrimary label="Kirim" width="auto" enabled={c.isWritten} onPressed={c.replyEvaluasi} />
    </>
  )
})

const useStyles = themed((colors) => ({
  reply: {
    flexDirection: 'row',
    gap: Sizes.size12,
    paddingTop: Sizes.size16,
    borderTopWidth: 1,
    borderColor: colors.surfaceTint,
  },
  texts: { flex: 1, gap: Sizes.size4 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.surfaceTint,
  },
}))
