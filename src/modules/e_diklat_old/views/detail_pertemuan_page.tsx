/*
 * Opens what a notification points to: a task when from is 'tugas', and a meeting for any other
 * value. The profile is loaded first, then the meeting or task itself, and TrainingItem lays out
 * the facts along with the parts that depend on the viewer's role. For a meeting, an admin gets
 * the lists of attendance and ratings, while somebody with a place in the training sees whether
 * their own rating is in.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FoldedCard } from '@/components/frame/folded_card'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { IconText } from '@/components/label/icon_text'
import { MemberRow } from '@/components/lists/member_row'
import { RemoteView } from '@/components/loading/remote_view'
import { RoomText } from '@/components/widgets/room_text'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { keptStatus, useNow } from '@/utils/session_time'
import { CountedPeople, Files, TrainingItem } from '../components/training_item'
import { Tugas } from '../components/tugas'
import { EvaluasiController, PertemuanController } from '../controllers/item_controllers'
import { type DetailPertemuanModel, dayOf, hoursOf, spanIn } from '../models/item_model'
import type { EvaluasiAdminModel, PresensiModel } from '../models/pelatihan_model'

const TITLE = 'Detail Pertemuan'

/** A meeting of an earlier training, or one of its tasks, as a notice tells of it. */
export default function DetailPertemuanPage({ arg: { from, id } }: PageProps<'/detail-pertemuan-page'>) {
  // The profile comes first because what follows reads session().user: TugasController, for one,
  // finds the person's own hand-in by that id while it loads.
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => (from === 'tugas' ? <Tugas id={id} /> : <Pertemuan id={id} />)}
    </RemotePage>
  )
}

function Pertemuan({ id }: { id: number }) {
  const c = useController(PertemuanController, id)
  return (
    <RemotePage title={TITLE} data={c.detailPertemuan}>
      {(pertemuan) => (
        <TrainingItem
          title={TITLE}
          item={pertemuan}
          own={(peserta) => peserta && <Evaluasi pertemuan={id} peserta={peserta} />}
          lists={({ isAdmin }) =>
            isAdmin
              ? [
                  {
                    label: 'Presensi',
                    // Rendered inside the RemotePage of detailPertemuan, so the training number
                    // that listPresensi takes from it is there by now.
                    page: () => <CountedPeople people={c.listPresensi} unit="Peserta" row={presensiRow} />,
                  },
                  {
                    label: 'Evaluasi',
                    page: () => <CountedPeople people={c.listEvaluasi} unit="Evaluasi" row={evaluasiRow} />,
                  },
                ]
              : []
          }
        >
          <Facts pertemuan={pertemuan} />
        </TrainingItem>
      )}
    </RemotePage>
  )
}

/**
 * The day and the hours come from the same span. If the date or either time is missing there is no
 * span: the day falls back to tanggal and the hours read "-". Only the exact word 'online' marks
 * the room as online; an empty type does not.
 */
function Facts({ pertemuan }: { pertemuan: DetailPertemuanModel }) {
  const { catatan_pelatihan, ruang_pelatihan, tipe_pelatihan, status, images } = pertemuan
  const now = useNow()
  const span = spanIn(pertemuan)
  // Any other number says that it has not begun.
  const held = status === 1 || status === 2 ? status : 0
  // With a span, keptStatus weighs the status against the present time. Without one there is
  // nothing to compare, so the status stands as it came: a 2 without times still shows "Berakhir",
  // and a 3, turned into 0 above, shows no label.
  const byNow = span ? keptStatus(held, span, now) : held
  return (
    <>
      <IconText icon="clock" text={`${DateHelper.dateByDay(dayOf(pertemuan))} | ${hoursOf(pertemuan)}`} />
      {byNow === 1 && <StatusLabel text="Berlangsung" color="primary" fill="primaryFill" />}
      {byNow === 2 && <StatusLabel text="Berakhir" color="error" fill="errorFill" />}
      {!!catatan_pelatihan && <AppText>{catatan_pelatihan}</AppText>}
      <RoomText room={ruang_pelatihan} isOnline={tipe_pelatihan === 'online'} />
      <Files files={images} />
    </>
  )
}

/**
 * A component of its own because useController is a hook and the peserta it needs is known only
 * inside the own callback, which may have none. The label appears only for true; while loading,
 * the null skeleton keeps the place empty.
 */
const Evaluasi = observer(function Evaluasi({ pertemuan, peserta }: { pertemuan: number; peserta: number }) {
  const { isEvaluasiDone } = useController(EvaluasiController, pertemuan, peserta)
  return (
    <RemoteView isPart data={isEvaluasiDone} skeleton={null}>
      {(isDone) => isDone && <CustomLabel text="Evaluasi sudah diisi" />}
    </RemoteView>
  )
})

/**
 * "Hadir" needs a status of exactly 1. Somebody without an is_absensi record is listed too, with
 * nothing at the end of the row.
 */
const presensiRow = ({ nama, nta, anggota, is_absensi }: PresensiModel) => (
  <MemberRow
    name={nama}
    text={nta}
    photo={anggota?.profilePic}
    end={is_absensi?.status === 1 && <AppText color="primary">Hadir</AppText>}
  />
)

/**
 * The criteria are passed as a function, so they are built when FoldedCard calls it. Their ids
 * serve as keys and must differ within one person's rating. A criterion without its evaluasi
 * record is named "-", and an empty catatan adds no line.
 */
const evaluasiRow = ({ nama, nta, foto, criterias }: EvaluasiAdminModel) => (
  <FoldedCard
    heading={
      <View style={{ flex: 1 }}>
        <MemberRow name={nama} text={nta} photo={foto} />
      </View>
    }
  >
    {() =>
      criterias.map(({ id, evaluasi, nilai, catatan }) => (
        <View key={id}>
          <AppText>
            {evaluasi?.kriteria ?? '-'} : <AppText color="primary">{nilai}</AppText>
          </AppText>
          {!!catatan && <AppText color="inverseSurface">{catatan}</AppText>}
        </View>
      ))
    }
  </FoldedCard>
)
