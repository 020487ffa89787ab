/*
 * Creates an emergency contact or changes an existing one. Whether a contact is passed to the
 * constructor decides this for good: it fills the fields, sets isEdit and gives SavedOnce its id.
 * On saving, an edit first renews the form from the stored contact, and only then are the values
 * handed to SavedOnce.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, Form } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { GiatBantuanModel } from '../models/giat_bantuan_model'
import { BantuanGiatRepository } from '../services/giat_bantuan_repository'
import { gagalMenyimpan } from './gagal_menyimpan'

/**
 * A new contact has no id yet, and that of an existing one goes to SavedOnce separately.
 */
type Isian = Omit<GiatBantuanModel, 'id'>

/** A new emergency contact, or the one that is changed. */
export class FormBantuanController {
  private readonly repository = new BantuanGiatRepository()
  readonly form: Form<Isian>
  readonly isEdit: boolean
  private readonly saved: SavedOnce<Isian, number>

  constructor(
    private readonly acara: number,
    private readonly bantuan?: GiatBantuanModel,
  ) {
    const { repository } = this
    this.isEdit = !!bantuan
    this.form = new Form({
      nama: new Field('Nama Darurat', bantuan?.nama ?? ''),
      nomor: new Field('Nomor Darurat', bantuan?.nomor ?? ''),
      deskripsi: new Field('Deskripsi Darurat', bantuan?.deskripsi ?? ''),
    })
    this.saved = new SavedOnce<Isian, number>(bantuan?.id, {
      create: (isian) => repository.saveBantuan(acara, isian),
      edit: (id, isian) => repository.updateBantuan(id, acara, isian),
      wish: ({ nomor }) => nomor,
      findAll: async (isian) => {
        const all = await this.loadAll()
        return all.filter((one) => isAsSent(one, isian)).map(({ id }) => id)
      },
    })
  }

  get isFilled() {
    // Spaces alone do not count: "  " is trimmed to nothing, so the form is not filled.
    return Object.values(this.form.values).every((text) => text.trim())
  }

  simpan() {
    const { form, isEdit } = this
    return runAction({
      form,
      run: async () => {
        // The values are read after this, so what is sent is what the renewed form holds, not what
        // it held at the tap.
        if (isEdit) await form.renew(this.load)
        return this.saved.save(form.values)
      },
      after: Nav.back,
      success: () =>
        this.saved.told({
          message: isEdit ? 'Perubahan disimpan' : 'Nomor Darurat Disimpan',
          image: DirectoryAsset.infoSuccess,
        }),
      failure: gagalMenyimpan,
    })
  }

  /**
   * Both the search for an equal contact and the renewal of the form need the whole list, since a
   * match may stand on any page.
   */
  private loadAll() {
    return allPages((query) => this.repository.getListBantuan(this.acara, query))
  }
  /**
   * If the contact has been deleted meanwhile, find gives undefined, and that goes through
   * stillThere before the form is touched.
   */
  private async load() {
    const now = stillThere((await this.loadAll()).find(({ id }) => id === this.bantuan?.id))
    this.form.fill(now)
  }
}
