import { RegionChoice, regionIds } from '@/controllers/region_choice'
import type { HeldFile } from '@/models/file_model'
import { saving, unexplained } from '@/modules/menu_vantrel/controllers/record_actions'
import { Field, Form, optional } from '@/state/form'
import { runAction } from '@/state/run_action'
import { dayOf } from '@/utils/date_helper'
import type { RiwayatTugasModel } from '../models/riwayat_tugas_model'
import { RiwayatTugasRepository } from '../services/riwayat_tugas_repository'

/** A new task, or the words and the day of one: its body and its picture stay. */
export class FormRiwayatTugasController {
  readonly riwayatTugasRepository = new RiwayatTugasRepository()
  readonly region: RegionChoice
  readonly form

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: RiwayatTugasModel,
  ) {
    this.region = new RegionChoice({ isRequired: !edited, labels: { pangkalan: 'Gugus Depan' } })
    this.form = new Form({
      gambar: new Field<HeldFile[]>('Gambar', [], edited && optional),
      tugas: new Field('Tugas', edited?.tugas ?? ''),
      tanggal_terima: new Field('Tanggal Lantik', dayOf(edited?.tanggal_terima)),
      ...this.region.fields,
    })
  }

  saveForm() {
    if (this.form.isValid()) return runAction({ ...saving(), failure: unexplained, run: () => this.savePost() })
  }

  private savePost() {
    const { edited, riwayatTugasRepository } = this
    const { tugas, tanggal_terima, gambar, ...regions } = this.form.values
    const task = { tugas, tanggal_terima }
    if (edited) return riwayatTugasRepository.editRiwayatTugas(edited.id, task)
    return riwayatTugasRepository.postRiwayatTugas(this.anggotaId, task, regionIds(regions), gambar[0])
  }
}
