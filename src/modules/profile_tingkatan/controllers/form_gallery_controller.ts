import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { filesToSend } from '@/services/repository/download'
import { Field, Form, needed } from '@/utils/form'
import { Controllers } from '@/utils/registry'
import { Remote } from '@/utils/remote'
import { Validator } from '@/utils/validator'
import { GalleryRepository, type JenisGaleri } from '../services/gallery_repository'
import { GalleryController } from './gallery_controller'
import { isComplete } from './is_complete'

/** A new photo or video of one of an organisation's activities. */
export class FormGalleryController {
  private readonly repository = new GalleryRepository()
  readonly listKegiatanRef = new Remote(() => this.repository.getKegiatanRef(this.id))
  readonly form

  constructor(private readonly id: string) {
    const jenisGaleri = new Field<string>('Galeri', Controllers.find(GalleryController, id).jenisGaleri ?? '')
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
    if (!isComplete(form) || !jenisGaleri) return
    const { judul, description, kegiatan, url, foto } = form.values
    return Controllers.find(GalleryController, this.id).saveGallery(jenisGaleri, async () => ({
      judul,
      description,
      event_id: kegiatan?.id,
      ...(jenisGaleri === 'Foto' ? { file: (await filesToSend(foto))[0] } : { url }),
    }))
  }
}
