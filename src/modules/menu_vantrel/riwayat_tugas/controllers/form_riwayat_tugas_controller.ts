/*
 * Backs the form that adds a task or edits the one passed in. Whether `edited` is there sets which
 * fields are required and what a save does. Saving an edit first reads the task again and refills
 * the form through `load`; the form's values then go to SavedOnce, which holds the repository
 * calls for creating and editing and a search for tasks that match what was sent.
 */
import { type ChosenRegions, RegionChoice, regionIds } from '@/controllers/region_choice'
import { isOn, saving, unexplained } from '@/members/controllers/record_actions'
import type { HeldFile } from '@/models/file_model'
import { levels } from '@/services/repository/tingkatan_list_repository'
import { Field, Form, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere, UnseenError } from '@/state/seen'
import { dayOf } from '@/utils/date_helper'
import type { RiwayatTugasModel } from '../models/riwayat_tugas_model'
import { RiwayatTugasRepository, type Tugas } from '../services/riwayat_tugas_repository'
import { mayEdit } from './riwayat_tugas_controller'

type Isian = ChosenRegions & Tugas & { gambar: HeldFile[] }

/** A new task, or the words and the day of one: its body and its picture stay. */
export class FormRiwayatTugasController {
  readonly riwayatTugasRepository = new RiwayatTugasRepository()
  readonly region: RegionChoice
  readonly form
  private readonly saved

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: RiwayatTugasModel,
  ) {
    // Region and picture are required for a new task only. The page does not show them for an
    // edit, so nobody could fill them in there.
    this.region = new RegionChoice({ isRequired: !edited, labels: { pangkalan: 'Gugus Depan' } })
    this.form = new Form({
      gambar: new Field<HeldFile[]>('Gambar', [], edited && optional),
      tugas: new Field('Tugas', edited?.tugas ?? ''),
      tanggal_terima: new Field('Tanggal Lantik', dayOf(edited?.tanggal_terima)),
      ...this.region.fields,
    })
    const { getListRiwayatTugas, postRiwayatTugas, editRiwayatTugas } = this.riwayatTugasRepository
    this.saved = new SavedOnce<Isian, number>(edited?.id, {
      create: ({ tugas, tanggal_terima, gambar, ...regions }) =>
        postRiwayatTugas(anggotaId, { tugas, tanggal_terima }, regionIds(regions), gambar[0]),
      edit: (id, { tugas, tanggal_terima }) => editRiwayatTugas(id, { tugas, tanggal_terima }),
      fixed: ['gambar', ...levels],
      wish: ({ tugas, pangkalan }) => [tugas, pangkalan?.id],
      async findAll({ tugas, tanggal_terima, pangkalan }) {
        // The name narrows the search; `isIt` then makes the exact test on name, body and day.
        const all = await allPages((query) => getListRiwayatTugas(anggotaId, query), tugas.trim())
        // The chosen id is text, so the record's id is turned into text first: 12 matches '12'. A
        // record without a body gives 'undefined' as text, which does not equal a missing choice,
        // so it never matches.
        const isIt = (one: RiwayatTugasModel) =>
          isAsSent(one, { tugas }) && `${one.sekolah?.id}` === pangkalan?.id && isOn(tanggal_terima, one)
        return all.filter(isIt).map(({ id }) => id)
      },
    })
  }

  saveForm() {
    // `success` is taken out of the spread because `told` has to wrap it below.
    const { success, ...rest } = saving()
    return runAction({
      ...rest,
      form: this.form,
      failure: unexplained,
      run: async () => {
        // The values are read after this has finished, so the save works with the refilled form.
        // If it rejects, nothing is saved.
        if (this.edited) await this.form.renew(this.load)
        return this.saved.save(this.form.values)
      },
      success: () => this.saved.told(success),
    })
  }

  /**
   * The repository has no call for a single task, so the list is read and searched by id.
   */
  private async load() {
    const { getListRiwayatTugas } = this.riwayatTugasRepository
    const all = await allPages((query) => getListRiwayatTugas(this.anggotaId, query))
    const now = stillThere(all.find(({ id }) => id === this.edited?.id))
    // Asked again on the fresh record, since the task may have been decided while the form was
    // open.
    if (!mayEdit(now)) throw new UnseenError('Tugas ini sudah diputuskan')
    this.form.fill({ tugas: now.tugas, tanggal_terima: dayOf(now.tanggal_terima) })
  }
}
