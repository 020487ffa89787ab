import type { AnyForm } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { type Action, runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import type { GalleryModel } from '../models/gallery_model'
import { GalleryRepository, type JenisGaleri } from '../services/gallery_repository'

/** The photos and the videos of an organisation. */
export class GalleryController {
  private readonly repository = new GalleryRepository()
  private readonly listOf = (jenis: JenisGaleri) =>
    new PagedList((query) => this.repository.getListGaleri(jenis, this.id, query))
  readonly listFoto = this.listOf('Foto')
  readonly listVideo = this.listOf('Video')
  /** What was added last, and how many there were: the gallery shows it, and the next one is likely of the same kind. */
  jenisGaleri?: JenisGaleri = undefined
  saved = 0

  constructor(private readonly id: string) {}

  save(jenis: JenisGaleri, form: AnyForm, send: () => Promise<unknown>, success: Action<unknown>['success']) {
    return runAction({
      form,
      run: send,
      after: () => {
        this.jenisGaleri = jenis
        this.saved++
        Nav.back()
      },
      success,
    })
  }

  deleteGaleri(jenis: JenisGaleri, entry: GalleryModel) {
    return runAction({
      confirm: { title: `Hapus ${jenis.toLowerCase()} "${entry.judul}"?`, isRed: true },
      run: () => this.repository.deleteGaleri(jenis, this.id, entry.id),
      after: () => this[`list${jenis}`].remove(entry),
    })
  }
}
