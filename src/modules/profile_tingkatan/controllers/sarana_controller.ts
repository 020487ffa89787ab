/*
 * Fills a form for one facility and saves it as new or changed, depending on whether oldData was
 * given. SavedOnce receives the requests for both cases and a way to look up matching facilities
 * in the stored profile. Sending runs through the save of the shared ProfileTingkatanController,
 * which goes back afterwards.
 */
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere } from '@/state/seen'
import { Validator } from '@/utils/validator'
import type { SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { isComplete } from './is_complete'
import { ProfileTingkatanController } from './profile_tingkatan_controller'

type Sarana = Omit<SekolahSekolahSarpas, 'id'>

/** A new facility of a unit, or one that it has. */
export class SaranaController {
  private readonly repository = new ProfileTingkatanRepository()
  readonly form
  private readonly saved

  constructor(
    private readonly idSekolah: string,
    private readonly oldData?: SekolahSekolahSarpas,
  ) {
    this.form = new Form({
      sarpras: new Field('Jenis Sarana Prasarana', oldData?.sarpras ?? '', Validator.emptyValidation),
      jumlah: new Field('Jumlah', oldData?.jumlah ?? '', Validator.emptyValidation),
    })
    const { repository } = this
    this.saved = new SavedOnce<Sarana, number>(oldData?.id, {
      create: (sarana) => repository.saveSarana(idSekolah, sarana),
      // The id is put last, so that it joins the form's values, which have none.
      edit: (id, sarana) => repository.editSarana(idSekolah, { ...sarana, id }),
      wish: ({ sarpras }) => sarpras,
      findAll: async (sarana) => {
        const all = await this.loadAll()
        // Several facilities may match what was sent, so the ids of all of them are handed over.
        return all.filter((one) => isAsSent(one, sarana)).map(({ id }) => id)
      },
    })
  }

  get isFilled() {
    // Both values are texts, so "0" counts as filled and "" does not.
    return Object.values(this.form.values).every(Boolean)
  }

  saveSarana() {
    const { form, oldData } = this
    if (!isComplete(form)) return
    const send = async () => {
      // A new facility has nothing stored to renew from, so its form goes out as it is.
      if (oldData) await form.renew(this.load)
      return this.saved.save(form.values)
    }
    // The message is a function because told is to be asked after saving, not while the action is
    // being set up.
    return Controllers.find(ProfileTingkatanController, this.idSekolah).save(form, send, () =>
      this.saved.told('Perubahan tersimpan'),
    )
  }

  private async loadAll() {
    return (await this.repository.getProfileOther(this.idSekolah)).sekolah_sekolah_sarpas
  }
  private async load() {
    // When the id is no longer in the profile, find gives undefined, and stillThere has to deal
    // with that before the form is filled.
    const now = stillThere((await this.loadAll()).find(({ id }) => id === this.oldData?.id))
    this.form.fill(now)
  }
}
