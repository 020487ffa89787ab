import { Field, Form, needed } from '@/utils/form'
import { Controllers } from '@/utils/registry'
import { Validator } from '@/utils/validator'
import type { Mode, MusdaData } from '../models/musda_data'
import { isComplete } from './is_complete'
import { MusyawarahController } from './musyawarah_controller'

/** Where and when a headquarters meets. */
export class EditMusyawarahController {
  readonly form

  constructor(
    private readonly idSekolah: string,
    private readonly mode: Mode,
    private readonly oldData?: MusdaData,
  ) {
    this.form = new Form({
      place: new Field('Lokasi', oldData?.place ?? '', Validator.emptyValidation),
      date: new Field('Pilih Tanggal', oldData?.date, needed('Form tidak boleh kosong')),
    })
  }

  get isFilled() {
    return Object.values(this.form.values).every(Boolean)
  }

  save() {
    const { place, date } = this.form.values
    if (!isComplete(this.form) || !date) return
    return Controllers.find(MusyawarahController, this.idSekolah, this.mode).saveMusyawarah(place, date, this.oldData)
  }
}
