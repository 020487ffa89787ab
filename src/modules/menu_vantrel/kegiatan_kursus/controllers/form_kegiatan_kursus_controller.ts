import { session } from '@/controllers/user_controller'
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { saving, unexplained } from '@/modules/menu_vantrel/controllers/record_actions'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { dayOf } from '@/utils/date_helper'
import type { KegiatankursusModel } from '../models/kegiatankursus_model'
import { KegiatanKursusRepository } from '../services/kegiatan_kursus_repository'

/** A new record, or the day and the proof of one: the rest of it stays. */
export class FormKegiatanKursusController {
  readonly kegiatanKursusRepository = new KegiatanKursusRepository()
  readonly references = new Remote(() => {
    const { user } = session()
    return this.kegiatanKursusRepository.getKegiatanRef(user?.is_admin ? undefined : user?.jenisAnggota === 'Dewasa')
  })
  readonly form

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: KegiatankursusModel,
  ) {
    const check = edited && optional
    const proof: HeldFile[] = edited?.image_url ? [{ file: edited.image_url }] : []
    this.form = new Form({
      gambar: new Field('Gambar', proof),
      kegiatan: new Field<NameIdModel | undefined>('Kegiatan / Kursus', undefined, check),
      tanggal_terima: new Field('Tanggal Kegiatan', dayOf(edited?.tanggal_terima)),
      sebagai: new Field('Sebagai', edited?.sebagai || 'Panitia'),
      tempat: new Field('Tempat Kegiatan', '', check),
    })
  }

  saveForm() {
    if (!this.form.isValid()) return
    return runAction({
      ...saving('Apakah Anda yakin ingin menyimpan data?'),
      run: () => this.savePostKegiatan(),
      failure: unexplained,
    })
  }

  private async savePostKegiatan() {
    const { edited, anggotaId, kegiatanKursusRepository } = this
    const { gambar, kegiatan, tempat, ...values } = this.form.values
    // Also the picture that has not changed is sent again.
    const [file] = await filesToSend(gambar)
    const taken = { ...values, file }
    if (edited) return kegiatanKursusRepository.editKegiatan(edited.id, taken)
    return kegiatanKursusRepository.postKegiatan(anggotaId, kegiatan?.id, tempat, taken)
  }
}
