import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Validator } from '@/utils/validator'
import type { SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { isComplete } from './is_complete'
import { ProfileTingkatanController } from './profile_tingkatan_controller'

type Sarana = Omit<SekolahSekolahSarpas, 'id'>

/** A new facility of a unit, or one that it has. */
export class SaranaController {
  readonly form
  private readonly saved

  constructor(
    private readonly idSekolah: string,
    oldData?: SekolahSekolahSarpas,
  ) {
    this.form = new Form({
      sarpras: new Field('Jenis Sarana Prasarana', oldData?.sarpras ?? '', Validator.emptyValidation),
      jumlah: new Field('Jumlah', oldData?.jumlah ?? '', Validator.emptyValidation),
    })
    const repository = new ProfileTingkatanRepository()
    this.saved = new SavedOnce<Sarana, number>(oldData?.id, {
      create: (sarana) => repository.saveSarana(idSekolah, sarana),
      edit: (id, sarana) => repository.editSarana(idSekolah, { ...sarana, id }),
      async findAll(sarana) {
        const { sekolah_sekolah_sarpas: all } = await repository.getProfileOther(idSekolah)
        return all.filter((one) => isAsSent(one, sarana)).map(({ id }) => id)
      },
    })
  }

  get isFilled() {
    return Object.values(this.form.values).every(Boolean)
  }

  saveSarana() {
    const { form, saved } = this
    if (!isComplete(form)) return
    return Controllers.find(ProfileTingkatanController, this.idSekolah).save(form, () => saved.save(form.values))
  }
}
