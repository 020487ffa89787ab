/*
 * Shows one exam that a notification points to, after loading first the profile and then the exam.
 * An admin gets the list of those who have finished it. Somebody with a place in the training sees
 * a label once they have finished, and their marks for each question once these are published.
 * Label and marks both go through HasilUjianController, made for the exam and the person.
 */
import { observer } from 'mobx-react-lite'
import { Card } from '@/components/frame/card'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { IconText } from '@/components/label/icon_text'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { TrainingItem } from '../components/training_item'
import { HasilUjianController, UjianController } from '../controllers/item_controllers'
import { type DetailUjianRekapModel, dayOf, hoursOf, timesOf } from '../models/item_model'
import type { PengumpulUjian } from '../models/pelatihan_model'

const TITLE = 'Detail Ujian'

/** An exam of an earlier training; those who took it read their marks once these are published. */
export default function UjianEDiklatPage({ arg: { id } }: PageProps<'/ujian-e-diklat-page'>) {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <Ujian id={id} />}
    </RemotePage>
  )
}

/**
 * An exam names its end waktu_berakhir, so timesOf copies it to waktu_selesai, where dayOf and
 * hoursOf look for it. Three questions with a durasi of 90 and no unit given read "3 Soal, 90
 * Menit"; without a durasi the number becomes "-".
 */
function Ujian({ id }: { id: number }) {
  const c = useController(UjianController, id)
  return (
    <RemotePage title={TITLE} data={c.detailUjian}>
      {(ujian) => (
        <TrainingItem
          title={TITLE}
          item={ujian}
          own={(peserta) => peserta && <Selesai ujian={id} peserta={peserta} />}
          lists={({ isAdmin, peserta }) => {
            // Checked before peserta, since EdiklatController gives an admin no place in the
            // training.
            if (isAdmin)
              return [{ label: 'Peserta', page: () => <PagedListView list={c.listPengumpulUjian} row={pesertaRow} /> }]
            // Both conditions must hold: without a place there are no own marks to ask for, and
            // any value but 1 keeps the marks hidden.
            if (!peserta || ujian.is_publish_nilai !== 1) return []
            return [{ label: 'Nilai Anda', page: () => <Nilai ujian={id} peserta={peserta} /> }]
          }}
        >
          <IconText icon="clock" text={`${DateHelper.dateByDay(dayOf(timesOf(ujian)))} | ${hoursOf(timesOf(ujian))}`} />
          <AppText>{`${ujian.pertanyaan.length} Soal, ${ujian.durasi ?? '-'} ${ujian.tipe_durasi}`}</AppText>
          {!!ujian.catatan && <AppText>{ujian.catatan}</AppText>}
        </TrainingItem>
      )}
    </RemotePage>
  )
}

/**
 * Passed by name because both are numbers and easily swapped; the controller takes the exam first.
 */
type Own = { ujian: number; peserta: number }

const Selesai = observer(function Selesai({ ujian, peserta }: Own) {
  const { isUjianSelesai } = useController(HasilUjianController, ujian, peserta)
  return (
    <RemoteView isPart data={isUjianSelesai} skeleton={null}>
      {(isDone) => isDone && <CustomLabel text="Ujian sudah dikerjakan" />}
    </RemoteView>
  )
})

/**
 * Needs no observer, as it hands the list on without reading its rows.
 */
function Nilai({ ujian, peserta }: Own) {
  const { listRekapUjian } = useController(HasilUjianController, ujian, peserta)
  return <PagedListView list={listRekapUjian} row={nilaiRow} />
}

/**
 * A chosen option goes before a written answer. Both fall back to empty text, so || is needed
 * where ?? would stop at the first: an empty pilihan name with "Merah" written shows "Merah", and
 * with neither it shows "-".
 */
const nilaiRow = ({ pertanyaan, pilihan, jawaban_isian, nilai }: DetailUjianRekapModel) => (
  <Card>
    <AppText variant="headlineMedium">{pertanyaan?.nama}</AppText>
    <AppText>{pilihan?.nama || jawaban_isian || '-'}</AppText>
    <AppText color="primary">Nilai {nilai}</AppText>
  </Card>
)

const pesertaRow = ({ nama, nta, anggota }: PengumpulUjian) => (
  <MemberRow name={nama} text={nta} photo={anggota?.profilePic} />
)
