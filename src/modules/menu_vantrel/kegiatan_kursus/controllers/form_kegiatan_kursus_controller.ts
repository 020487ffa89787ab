/*
 * Holds the form for one record of a member and saves it, as a new record or as a change of the
 * one passed in. Saving runs in a fixed order: an edit is first renewed from the back end, then
 * the picture is checked, and only then do the values go to `SavedOnce`. That object gets the
 * functions to create, to edit and to look for a record that matches what was sent.
 */
import { session } from '@/controllers/user_controller'
import { isOn, isRefused, saving, unexplained } from '@/members/controllers/record_actions'
import { type HeldFile, heldFiles } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { filesToSend, missingOf } from '@/services/repository/download'
import { Field, Form, optional } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere } from '@/state/seen'
import { dayOf } from '@/utils/date_helper'
import type { KegiatankursusModel } from '../models/kegiatankursus_model'
import { KegiatanKursusRepository } from '../services/kegiatan_kursus_repository'

type Isian = {
  gambar: HeldFile[]
  kegiatan?: NameIdModel
  tanggal_terima?: Date
  sebagai: string
  tempat: string
}

/** A new record, or the day and the proof of one: the rest of it stays. */
export class FormKegiatanKursusController {
  readonly kegiatanKursusRepository = new KegiatanKursusRepository()
  /**
   * An administrator passes undefined and so sets no filter. For others the comparison gives true
   * for 'Dewasa' and false for any other kind, also when the kind is missing.
   */
  readonly references = new Remote(() => {
    const { user } = session()
    return this.kegiatanKursusRepository.getKegiatanRef(user?.is_admin ? undefined : user?.jenisAnggota === 'Dewasa')
  })
  readonly form
  private readonly saved

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: KegiatankursusModel,
  ) {
    // In an edit the activity and the place start empty and are not sent, so they must not block
    // the form. A new record passes no check of its own here.
    const check = edited && optional
    this.form = new Form({
      gambar: new Field('Gambar', heldFiles(edited?.image_url)),
      kegiatan: new Field<NameIdModel | undefined>('Kegiatan / Kursus', undefined, check),
      tanggal_terima: new Field('Tanggal Kegiatan', dayOf(edited?.tanggal_terima)),
      sebagai: new Field('Sebagai', edited ? edited.sebagai : 'Panitia'),
      tempat: new Field('Tempat Kegiatan', '', check),
    })
    // These can be taken off the repository because they are arrow functions there and keep their
    // `this`.
    const { getListkegiatankursus, postKegiatan, editKegiatan } = this.kegiatanKursusRepository
    // Also the picture that has not changed is sent again.
    const taken = async ({ gambar, sebagai, tanggal_terima }: Isian) => {
      // Only the first file goes out, although the field holds a list.
      const [file] = await filesToSend(gambar)
      return { sebagai, tanggal_terima, file }
    }
    this.saved = new SavedOnce<Isian, number>(edited?.id, {
      create: async (isian) => postKegiatan(anggotaId, isian.kegiatan?.id, isian.tempat, await taken(isian)),
      edit: async (id, isian) => editKegiatan(id, await taken(isian)),
      wish: ({ kegiatan, tempat }) => [kegiatan?.id, tempat],
      async findAll({ kegiatan, sebagai, tempat, tanggal_terima }) {
        const all = await allPages((query) => getListkegiatankursus(anggotaId, query), kegiatan?.name)
        // The id is made a string before it is compared. A record without an activity gives the
        // text 'undefined', which does not equal a choice that is undefined.
        const isIt = (one: KegiatankursusModel) =>
          `${one.kegiatan?.id}` === kegiatan?.id && isAsSent(one, { sebagai, tempat }) && isOn(tanggal_terima, one)
        return all.filter((one) => !isRefused(one) && isIt(one)).map(({ id }) => id)
      },
    })
  }

  saveForm() {
    const { success, ...rest } = saving('Apakah Anda yakin ingin menyimpan data?')
    return runAction({
      ...rest,
      form: this.form,
      // The renewal fills the picture in again, so the check for a lost one has to follow it. The
      // values are read last, after both.
      run: async () => {
        if (this.edited) await this.form.renew(this.load)
        await this.askForGone()
        return this.saved.save(this.form.values)
      },
      success: () => this.saved.told(success),
      failure: unexplained,
    })
  }

  /** A proof that is there stays as it is. Only for one that the back end has lost another is asked for. */
  private async askForGone() {
    // Once the field is empty the page shows the upload slot again, and the error ends the run
    // before anything is saved.
    const { gambar } = this.form.fields
    if (!(await missingOf(gambar.value)).length) return
    gambar.empty()
    throw new Error('Gambar sudah tidak ada di server. Unggah lagi, lalu simpan')
  }

  private async load() {
    const { getListkegiatankursus } = this.kegiatanKursusRepository
    const all = await allPages((query) => getListkegiatankursus(this.anggotaId, query))
    const now = stillThere(all.find(({ id }) => id === this.edited?.id))
    // Only what an edit sends is filled in again; activity and place are left alone.
    const { sebagai, tanggal_terima } = now
    this.form.fill({ gambar: heldFiles(now.image_url), sebagai, tanggal_terima: dayOf(tanggal_terima) })
  }
}
