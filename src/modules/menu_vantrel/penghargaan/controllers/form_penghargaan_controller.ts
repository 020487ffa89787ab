import { session } from '@/controllers/user_controller'
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { saving } from '@/modules/menu_vantrel/controllers/record_actions'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { dayOf } from '@/utils/date_helper'
import type { PenghargaanModel } from '../models/penghargaan_model'
import { PenghargaanRepository } from '../services/penghargaan_repository'

/** A new award, or the day on which one was received: the rest of it stays. */
export class FormPenghargaanController {
  readonly penghargaanRepository = new PenghargaanRepository()
  readonly references = new Remote(() => {
    const { user } = session()
    return this.penghargaanRepository.getPenghargaanRef(user?.is_admin ? undefined : user?.jenisAnggota === 'Dewasa')
  })
  readonly form

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: PenghargaanModel,
  ) {
    const check = edited && optional
    this.form = new Form({
      gambar: new Field<HeldFile[]>('Gambar', [], check),
      penghargaan: new Field<NameIdModel | undefined>('Penghargaan', undefined, check),
      no_sk: new Field('Nomor SK', edited?.no_sk ?? ''),
      tanggal_terima: new Field('Tanggal Diterima', dayOf(edited?.tanggal_terima)),
    })
  }

  saveForm() {
    const { confirm, ...rest } = saving()
    if (this.form.isValid()) return runAction({ ...rest, run: () => this.savePostPenghargaan() })
  }

  private savePostPenghargaan() {
    const { edited, anggotaId, penghargaanRepository } = this
    const { gambar, penghargaan, no_sk, tanggal_terima } = this.form.values
    if (edited) return penghargaanRepository.editPenghargaan(edited.id, no_sk, tanggal_terima)
    const award = { penghargaan_id: penghargaan?.id, tanggal_terima, no_sk, file: gambar[0] }
    return penghargaanRepository.postPenghargaan(anggotaId, award)
  }
}
