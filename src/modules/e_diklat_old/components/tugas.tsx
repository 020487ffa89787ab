/*
 * Shows one task, with its deadline, note and pictures, and beneath it what the signed-in person
 * has handed in. TugasController loads the task by its id, RemotePage passes the loaded value on,
 * and TrainingItem calls back for the parts that depend on who is looking. The own part appears
 * when there is a hand-in or when TrainingItem passes a peserta; with a place but no hand-in it
 * reads "Belum ada". The list of everybody's hand-ins is offered to an admin alone.
 */
import { Card } from '@/components/frame/card'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { MemberRow } from '@/components/lists/member_row'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { TugasController } from '../controllers/item_controllers'
import { endOf, hoursUntil } from '../models/item_model'
import type { PengumpulanTugasModel } from '../models/pelatihan_model'
import { CountedPeople, Files, TrainingItem } from './training_item'

const TITLE = 'Detail Tugas'

/** A task, and what the person has handed in for it. */
export function Tugas({ id }: { id: number }) {
  const c = useController(TugasController, id)
  return (
    <RemotePage title={TITLE} data={c.detailTugas}>
      {(tugas) => (
        <TrainingItem
          title={TITLE}
          item={tugas}
          own={(peserta) =>
            (tugas.pengumpulanSaya || peserta) && (
              <>
                <AppText role="heading" variant="headlineLarge">
                  Pengumpulan Anda
                </AppText>
                {tugas.pengumpulanSaya ? <Files files={tugas.pengumpulanSaya} /> : <AppText>Belum ada</AppText>}
              </>
            )
          }
          lists={({ isAdmin }) =>
            isAdmin
              ? [
                  {
                    label: 'Pengumpulan',
                    // A function, so the list view is built only when this entry is called for,
                    // not along with the task.
                    page: () => <CountedPeople people={c.listPengumpulanTugas} unit="Pengumpulan" row={row} />,
                  },
                ]
              : []
          }
        >
          <IconText icon="clock" text={`${DateHelper.longDate(endOf(tugas))} | ${hoursUntil(tugas)}`} />
          {!!tugas.catatan && <AppText>{tugas.catatan}</AppText>}
          <Files files={tugas.images} />
        </TrainingItem>
      )}
    </RemotePage>
  )
}

const row = ({ anggota, images }: PengumpulanTugasModel) => (
  <Card>
    <MemberRow name={anggota?.nama} text={anggota?.nta} photo={anggota?.foto} />
    <Files files={images} />
  </Card>
)
