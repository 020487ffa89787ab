/*
 * Backs the form that adds an award to a member or changes the day on which one was received. One
 * Form serves both cases, and the id given to SavedOnce tells an edit from a new award. saveForm
 * goes through runAction; for an edit it first refreshes the form with load, then saves the
 * values.
 */
import { session } from '@/controllers/user_controller'
import { isOn, isRefused, saving } from '@/members/controllers/record_actions'
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere } from '@/state/seen'
import { dayOf } from '@/utils/date_helper'
import type { PenghargaanModel } from '../models/penghargaan_model'
import { PenghargaanRepository } from '../services/penghargaan_repository'

type Isian = { gambar: HeldFile[]; penghargaan?: NameIdModel; no_sk: string; tanggal_terima?: Date }

/** A new award, or the day on which one was received: the rest of it stays. */
export class FormPenghargaanController {
  readonly penghargaanRepository = new PenghargaanRepository()
  readonly references = new Remote(() => {
    // An admin asks with undefined, for no age group in particular. Anyone else asks with true or
    // false, and a session without a user gives false.
    const { user } = session()
    return this.penghargaanRepository.getPenghargaanRef(user?.is_admin ? undefined : user?.jenisAnggota === 'Dewasa')
  })
  readonly form
  private readonly saved

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: PenghargaanModel,
  ) {
    // For an edit this is `optional`, so picture, award and number, which the page then offers no
    // inputs for, cannot hold up the save. For a new award it is undefined.
    const check = edited && optional
    this.form = new Form({
      gambar: new Field<HeldFile[]>('Gambar', [], check),
      penghargaan: new Field<NameIdModel | undefined>('Penghargaan', undefined, check),
      no_sk: new Field('Nomor SK', edited?.no_sk ?? '', check),
      tanggal_terima: new Field('Tanggal Diterima', dayOf(edited?.tanggal_terima)),
    })
    const { getListPenghargaan, postPenghargaan, editPenghargaan } = this.penghargaanRepository
    this.saved = new SavedOnce<Isian, number>(edited?.id, {
      create: ({ gambar, penghargaan, ...award }) =>
        postPenghargaan(anggotaId, { ...award, penghargaan_id: penghargaan?.id, file: gambar[0] }),
      edit: (id, { no_sk, tanggal_terima }) => editPenghargaan(id, no_sk, tanggal_terima),
      fixed: ['penghargaan', 'gambar'],
      wish: ({ penghargaan }) => penghargaan?.id,
      async findAll({ penghargaan, no_sk, tanggal_terima }) {
        const all = await allPages((query) => getListPenghargaan(anggotaId, query))
        // The award is compared by name because the listed record carries no id for it. Refused
        // records do not count as a match, so an award that was turned down can be entered again.
        const isIt = (one: PenghargaanModel) =>
          one.penghargaan?.name === penghargaan?.name && isAsSent(one, { no_sk }) && isOn(tanggal_terima, one)
        return all.filter((one) => !isRefused(one) && isIt(one)).map(({ id }) => id)
      },
    })
  }

  saveForm() {
    const { confirm, success, ...rest } = saving()
    return runAction({
      ...rest,
      form: this.form,
      run: async () => {
        // An edit sends `no_sk` together with the day, so without this refresh an outdated number
        // would overwrite a newer one.
        if (this.edited) await this.form.renew(this.load)
        return this.saved.save(this.form.values)
      },
      success: () => this.saved.told(success),
    })
  }

  private async load() {
    const { getListPenghargaan } = this.penghargaanRepository
    const all = await allPages((query) => getListPenghargaan(this.anggotaId, query))
    // find gives undefined when the award is on none of the pages; stillThere deals with that, so
    // the next line can read `now` without a check.
    const now = stillThere(all.find(({ id }) => id === this.edited?.id))
    this.form.fill({ no_sk: now.no_sk ?? '', tanggal_terima: dayOf(now.tanggal_terima) })
  }
}
