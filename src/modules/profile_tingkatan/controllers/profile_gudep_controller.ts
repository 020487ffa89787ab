/*
 * Edits what is stored about one school through a form that load fills from the repository.
 * Fetching stored runs load, and saving runs it again before written turns the form into the
 * values of the request. In the form "-" can stand for an unknown text, and areDaysLost, which
 * load sets, decides whether an empty day passes the check. The sending goes through the
 * ProfileTingkatanController of the same id, so an incomplete form never reaches it.
 */
import { Field, Form, optional } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { Validator } from '@/utils/validator'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { isComplete } from './is_complete'
import { ProfileTingkatanController } from './profile_tingkatan_controller'

const text = (label: string) => new Field(label, '', Validator.emptyValidation)
/** Stands for what is not known, so that the rest can be saved without it. */
const UNKNOWN = '-'
const chosen = (text?: string) => (text === UNKNOWN ? undefined : text)

/** What the school of a unit tells about itself. All of it is sent again, so the form begins with what is stored now. */
export class ProfileGudepController {
  private readonly repository = new ProfileTingkatanRepository()
  /** Where both are stored as "00-00-0000", they are asked for. One that nobody has told may stay unknown. */
  private areDaysLost = false
  readonly form = new Form(
    {
      npsn: text('NPSN'),
      kepsek: text('Kepala Sekolah'),
      status_kepemilikan: new Field('Status Kepemilikan', '', optional),
      kurikulum: new Field('Kurikulum', '', optional),
      jumlah_guru: text('Jumlah Guru'),
      jumlah_siswa: text('Jumlah Siswa'),
      jumlah_siswi: text('Jumlah Siswi'),
      sk_pendirian_sekolah: text('SK Pendirian Sekolah'),
      tanggal_sk_pendirian: this.day('Tanggal SK Pendirian'),
      sk_ijin_operasional: text('SK Izin Operasional'),
      tanggal_sk_ijin_operasional: this.day('Tanggal SK Izin Operasional'),
    },
    {
      together: [
        ['sk_pendirian_sekolah', 'tanggal_sk_pendirian'],
        ['sk_ijin_operasional', 'tanggal_sk_ijin_operasional'],
      ],
    },
  )
  readonly stored = new Remote(() => this.load())

  constructor(private readonly id: string) {}

  editProfilePangkalan() {
    if (!isComplete(this.form)) return
    return Controllers.find(ProfileTingkatanController, this.id).editProfilePangkalan(this.form, async () => {
      // Has to come before written, which reads form.values as they stand after the renewal. Both
      // run inside the callback, so the values are put together while sending and not when the
      // button is pressed.
      await this.form.renew(this.load)
      return this.written()
    })
  }

  private day(label: string) {
    // Reads areDaysLost when the check runs, not when the field is made, so what load finds out
    // later still counts.
    const check = (day?: Date) => (this.areDaysLost && !day ? 'Form tidak boleh kosong' : undefined)
    return new Field<Date | undefined>(label, undefined, check)
  }

  /**
   * Reverses what load does to unknown choices: chosen turns "-" into undefined, and an empty
   * choice goes back as "-". The two days are split off because they have to be written as text
   * first.
   */
  private written() {
    const { status_kepemilikan, kurikulum, tanggal_sk_pendirian, tanggal_sk_ijin_operasional, ...values } =
      this.form.values
    return {
      ...values,
      status_kepemilikan: status_kepemilikan || UNKNOWN,
      kurikulum: kurikulum || UNKNOWN,
      tanggal_sk_pendirian: DateHelper.normalDate(tanggal_sk_pendirian),
      tanggal_sk_ijin_operasional: DateHelper.normalDate(tanggal_sk_ijin_operasional),
    }
  }

  private async load() {
    const stored = await this.repository.getProfileOther(this.id)
    const days = [stored.sekolah_tanggal_sk_pendirian, stored.sekolah_tanggal_sk_izin_operasional]
    // True when both days fail. Looking for "00" is not enough, as "12-05-2001" contains it too,
    // so dayOf must also find no day. A day that is missing altogether makes this false.
    this.areDaysLost = days.every((day) => day?.includes('00') && !dayOf(day))
    this.form.fill({
      npsn: stored.sekolah_npsn || UNKNOWN,
      kepsek: stored.sekolah_kepala_sekolah || UNKNOWN,
      status_kepemilikan: chosen(stored.sekolah_status_kepemilikan),
      kurikulum: chosen(stored.sekolah_kurikulum),
      jumlah_guru: `${stored.sekolah_jumlah_guru}`,
      jumlah_siswa: `${stored.sekolah_jumlah_siswa}`,
      jumlah_siswi: `${stored.sekolah_jumlah_siswi}`,
      sk_pendirian_sekolah: stored.sekolah_sk_pendirian || UNKNOWN,
      tanggal_sk_pendirian: dayOf(stored.sekolah_tanggal_sk_pendirian),
      sk_ijin_operasional: stored.sekolah_sk_izin_operasional || UNKNOWN,
      tanggal_sk_ijin_operasional: dayOf(stored.sekolah_tanggal_sk_izin_operasional),
    })
    return stored
  }
}
