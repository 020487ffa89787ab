import { Field, Form } from '@/utils/form'
import { Controllers } from '@/utils/registry'
import { Validator } from '@/utils/validator'
import type { SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { isComplete } from './is_complete'
import { ProfileTingkatanController } from './profile_tingkatan_controller'

/** A new facility of a unit, or one that it has. */
export class SaranaController {
  readonly form

  constructor(
    private readonly idSekolah: string,
    private readonly oldData?: SekolahSekolahSarpas,
  ) {
    this.form = new Form({
      sarpras: new Field('Jenis Sarana Prasarana', oldData?.sarpras ?? '', Validator.emptyValidation),
      jumlah: new Field('Jumlah', oldData?.jumlah ?? '', Validator.emptyValidation),
    })
  }

  get isFilled() {
    return Object.values(this.form.values).every(Boolean)
  }

  saveSarana() {
    if (!isComplete(this.form)) return
    return Controllers.find(ProfileTingkatanController, this.idSekolah).saveSarana(this.form.values, this.oldData)
  }
}
