/*
 * Plans a meeting, or changes one when oldData is given. The form holds place and date, and save
 * passes it on to MusyawarahController together with the work to do. That work goes through
 * SavedOnce, which has the ways to create, to edit and to look up what was stored.
 */
import { Field, Form, needed } from '@/state/form'
import { Controllers } from '@/state/registry'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere, UnseenError } from '@/state/seen'
import { DateHelper } from '@/utils/date_helper'
import { Validator } from '@/utils/validator'
import { type Mode, type MusdaData, musyawarah } from '../models/musda_data'
import { type Isian, MusyawarahRepository } from '../services/musyawarah_repository'
import { isComplete } from './is_complete'
import { isUpcoming, MusyawarahController } from './musyawarah_controller'

/** Where and when a headquarters meets. */
export class EditMusyawarahController {
  private readonly repository = new MusyawarahRepository()
  readonly form
  private readonly musyawarah
  private readonly saved

  constructor(
    idSekolah: string,
    mode: Mode,
    private readonly oldData?: MusdaData,
  ) {
    this.form = new Form({
      place: new Field('Lokasi', oldData?.place ?? '', Validator.emptyValidation),
      date: new Field('Pilih Tanggal', oldData?.date, needed('Form tidak boleh kosong')),
    })
    const { repository } = this
    this.musyawarah = Controllers.find(MusyawarahController, idSekolah, mode)
    const { path, listMusyawarah } = this.musyawarah
    // Taken once, when the form is set up, so that a meeting that turns up later can be told from
    // those already known.
    const before = listMusyawarah.value?.map(({ id }) => id) ?? []
    this.saved = new SavedOnce<Isian, number>(oldData?.id, {
      create: async (isian) => {
        // A colleague may have planned it meanwhile.
        if ((await repository.getMusyawarah(path)).some(isUpcoming))
          throw new UnseenError(`${musyawarah[mode].name} berikutnya sudah direncanakan`)
        return repository.addMusyawarah(path, isian)
      },
      edit: (id, isian) => repository.editMusyawarah(path, id, isian),
      // Finds the ids that may belong to the meeting that was sent. With 3 and 4 known before, a
      // list of 3, 4 and 5 leaves only 5, and that one still has to match in place and date as far
      // as it states them.
      async findAll({ place, date }) {
        const all = await repository.getMusyawarah(path)
        // The list may tell of the new one no more than that it is there.
        const isIt = (one: MusdaData) =>
          !before.includes(one.id) &&
          (!one.place || isAsSent(one, { place })) &&
          (!one.date || DateHelper.plainServerDate(one.date) === date)
        return all.filter(isIt).map(({ id }) => id)
      },
    })
  }

  /**
   * Tells only whether both fields hold something: an empty place or a missing date makes it
   * false. The checks of the form are a separate matter.
   */
  get isFilled() {
    return Object.values(this.form.values).every(Boolean)
  }

  save() {
    const { form, saved, oldData } = this
    if (!isComplete(form)) return
    return this.musyawarah.save(
      form,
      async () => {
        // Only a meeting that exists has a stored state to renew from. The values are read
        // afterwards, so they include what the renewal brought.
        if (oldData) await form.renew(this.load)
        const { place, date } = form.values
        // The lookup above converts dates in the same way, so the date sent here can be compared
        // with it as plain text.
        return saved.save({ place, date: DateHelper.plainServerDate(date as Date) })
      },
      oldData ? 'Tidak dapat mengubah data' : 'Tidak dapat menambahkan musyawarah',
    )
  }

  private async load() {
    const all = await this.repository.getMusyawarah(this.musyawarah.path)
    // The search yields undefined once the meeting has gone from the list, so the result passes
    // through stillThere before anything is filled in.
    const now = stillThere(all.find(({ id }) => id === this.oldData?.id))
    this.form.fill({ place: now.place ?? '', date: now.date })
  }
}
