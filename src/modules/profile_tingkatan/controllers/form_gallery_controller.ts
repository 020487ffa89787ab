/*
 * Collects a new photo or video and stores it under an organisation. One form serves both kinds,
 * and jenisGaleri decides which of the two media fields is checked and sent. Saving runs through
 * GalleryController, found by the same id, and SavedOnce. Creating yields no id, so an entry that
 * was stored is recognised by searching the list.
 */
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, needed } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { momentOf } from '@/utils/date_helper'
import { Validator } from '@/utils/validator'
import type { GalleryModel } from '../models/gallery_model'
import { GalleryRepository, type JenisGaleri } from '../services/gallery_repository'
import { GalleryController } from './gallery_controller'
import { isComplete } from './is_complete'

type Galeri = {
  jenisGaleri: string
  judul: string
  description: string
  kegiatan?: NameIdModel
  /**
   * Counts only for 'Video', as foto does only for 'Foto'. The field of the other kind may keep
   * its content, but it is neither checked nor sent.
   */
  url: string
  foto: HeldFile[]
}

/** A new photo or video of one of an organisation's activities. */
export class FormGalleryController {
  private readonly repository = new GalleryRepository()
  readonly listKegiatanRef = new Remote(() => this.repository.getKegiatanRef(this.id))
  readonly form: Form<Galeri>
  /**
   * There is no id to start from and no way to edit, as this form only makes new entries.
   */
  private readonly saved = new SavedOnce<Galeri, number>(undefined, {
    create: (galeri) => this.create(galeri),
    wish: ({ jenisGaleri, judul }) => [jenisGaleri, judul],
    findNew: (galeri, since) => this.findNew(galeri, since),
  })

  constructor(private readonly id: string) {
    // Starts with the kind chosen in the gallery. It is made before the form because the checks
    // below read its value.
    const jenisGaleri = new Field<string>('Galeri', Controllers.find(GalleryController, id).jenisGaleri ?? '')
    // Limits a check to one kind. With 'Video' chosen, an empty url is refused and missing photos
    // pass; with 'Foto' it is the other way round. The kind is read whenever the check runs, so a
    // later change of kind counts.
    const only =
      <T>(jenis: JenisGaleri, check: (value: T) => string | undefined) =>
      (value: T) =>
        jenisGaleri.value === jenis ? check(value) : undefined
    this.form = new Form({
      jenisGaleri,
      judul: new Field('Judul', ''),
      description: new Field('Deskripsi', ''),
      kegiatan: new Field<NameIdModel | undefined>(
        'Kegiatan',
        undefined,
        needed('Silahkan pilih kegiatan terlebih dahulu'),
      ),
      url: new Field('Url Video', '', only('Video', Validator.emptyValidation)),
      foto: new Field<HeldFile[]>('Foto', [], only('Foto', needed('Silahkan pilih Foto terlebih dahulu'))),
    })
  }

  /** None is chosen at first. */
  get jenisGaleri() {
    return this.form.fields.jenisGaleri.value as JenisGaleri | ''
  }

  save() {
    const { jenisGaleri, form } = this
    // The field for the kind has no check of its own, so an empty one is stopped here.
    if (!isComplete(form) || !jenisGaleri) return
    const { save } = Controllers.find(GalleryController, this.id)
    return save(
      jenisGaleri,
      form,
      () => this.saved.save(form.values),
      () => this.saved.told(),
    )
  }

  private async create({ jenisGaleri, judul, description, kegiatan, url, foto }: Galeri) {
    // An entry carries a single picture, the first of foto. A video sends its url instead, and
    // never both.
    const picture = jenisGaleri === 'Foto' ? { file: (await filesToSend(foto))[0] } : { url }
    const entry = { judul, description, event_id: kegiatan?.id, ...picture }
    await this.repository.simpanGaleri(jenisGaleri as JenisGaleri, this.id, entry)
  }

  /**
   * Title and description may repeat, so the time has to fit as well. If since is 10:00, a twin
   * created at 09:50 is left out and one created at 10:00 counts. All pages are searched.
   */
  private async findNew({ jenisGaleri, judul, description }: Galeri, since: Date) {
    const all = await allPages((query) => this.repository.getListGaleri(jenisGaleri as JenisGaleri, this.id, query))
    const isIt = (one: GalleryModel) => isAsSent(one, { judul, description }) && momentOf(one.created_at) >= since
    return all.filter(isIt).map(({ id }) => id)
  }
}
