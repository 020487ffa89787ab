import type { Deed } from '@/components/appbars/deed_bar'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { isTimeKnown } from '@/utils/clock'
import { Nav } from '@/utils/navigation'
import { statusAt } from '@/utils/session_time'
import { type DetailMeetModel, ENDED, RUNS, spanIn, statusOf } from '../models/meet_model'
import { PresenceRepository } from '../services/presence_repository'
import { gagal } from './gagal'
import { managesMeetings } from './hak_presensi'

/** A meeting of a class, and for those in charge what can be done with it. */
export class DetailMeetController {
  private readonly repository = new PresenceRepository()
  readonly detailMeet = new Remote(() => this.load())
  readonly deeds: Deed<DetailMeetModel>[] = [
    {
      label: 'Mulai Pertemuan',
      isOffered: (meet) => managesMeetings() && mayBegin(meet),
      part: withoutBeginning,
      confirm: { title: 'Dengan mulai pertemuan Anda bisa melakukan presensi', textButtonConfirm: 'Ya' },
      run: () => this.repository.updateStatusMeet(this.id, RUNS),
      success: 'Berhasil mulai pertemuan',
      failure: gagal('Gagal mulai pertemuan'),
    },
    {
      label: 'Akhiri Pertemuan',
      isOffered: ({ status }) => managesMeetings() && status === RUNS,
      part: withoutAttendance,
      confirm: {
        title: 'Dengan mengakhiri pertemuan Anda tidak dapat melakukan presensi lagi',
        textButtonConfirm: 'Ya',
      },
      run: () => this.repository.updateStatusMeet(this.id, ENDED),
      success: 'Berhasil akhiri pertemuan',
      failure: gagal('Gagal akhiri pertemuan'),
    },
  ]

  constructor(private readonly id: number) {}

  onDeleteMeet() {
    return runAction({
      about: new Seen(this.detailMeet, ({ judul, tanggal, summarise = {} }) => ({
        judul,
        tanggal,
        hasAttendance: Object.values(summarise).some(Boolean),
      })),
      confirm: {
        title: 'Hapus Pertemuan',
        subTitle: 'Yakin ingin menghapus pertemuan ini?',
        textButtonConfirm: 'Hapus',
        textButtonCancel: 'Batal',
        isRed: true,
      },
      run: () => this.repository.deleteMeet(this.id),
      after: Nav.back,
      success: 'Berhasil Hapus Pertemuan',
      failure: gagal('Gagal Hapus Pertemuan'),
    })
  }

  /** Its time may come, or be over, while the page is open. */
  onTime(now: Date) {
    const { value } = this.detailMeet
    if (value && managesMeetings() && statusOf(value, now) !== value.status) this.detailMeet.refresh()
  }

  /** Those in charge tell the back end what the clock says. Where that fails, they can still do it by hand. */
  private async load() {
    const meet = await this.repository.getDetailMeet(this.id)
    const status = statusOf(meet)
    if (!isTimeKnown() || !status || status === meet.status || !managesMeetings()) return meet
    return this.repository.updateStatusMeet(this.id, status).then(
      () => ({ ...meet, status }),
      () => meet,
    )
  }
}

/** The clock may have begun it since the page was loaded. */
const withoutBeginning = ({ status, ...meet }: DetailMeetModel) => ({ ...meet, isOver: status === ENDED })

/** Colleagues take the attendance until the meeting ends. */
const withoutAttendance = ({ summarise, ...meet }: DetailMeetModel) => meet

function mayBegin(meet: DetailMeetModel) {
  const span = spanIn(meet)
  return meet.status !== RUNS && meet.status !== ENDED && !!span && statusAt(span) === 1
}
