import { DirectoryAsset } from '@/constants/directory_asset'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { SoundUtils, sayFailed } from '@/utils/sound_utils'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'

/** The photos that organisers have added to an event, and those of them that are to go. */
export class GaleriKegiatanController {
  private readonly repository = new AllKegiatanRepository()
  readonly galeri = new Remote(() => this.repository.listGaleriKegiatan(this.id))
  isSelectMode = false
  private chosen: string[] = []

  constructor(private readonly id: number) {}

  /** Those that somebody else has deleted meanwhile are no longer to go. */
  get marked() {
    return this.chosen.filter((id) => this.galeri.value?.some((photo) => photo.id === id))
  }

  open() {
    this.isSelectMode = false
    this.chosen = []
    Nav.to('/galeri-kegiatan-page-delete', this.id)
  }
  toggleMode() {
    this.isSelectMode = !this.isSelectMode
    this.chosen = []
  }
  toggle(id: string) {
    const { marked } = this
    this.chosen = marked.includes(id) ? marked.filter((one) => one !== id) : [...marked, id]
  }

  deletedGaleri() {
    const { marked } = this
    return runAction({
      confirm: {
        title: 'Apakah yakin ingin menghapus foto ini?',
        textButtonConfirm: 'Hapus',
        textButtonCancel: 'Batal',
        isRed: true,
      },
      run: () => this.keepAllBut(marked),
      after: this.saved,
      success: (count) => ({ message: `${count} Foto Dihapus`, image: DirectoryAsset.success }),
      failure: sayFailed,
    })
  }

  saved() {
    SoundUtils.alertSuccess()
    Nav.back()
  }

  /** Answers how many are gone by it. Others may have added photos since, which stay, or deleted some themselves. */
  private async keepAllBut(marked: string[]) {
    const photos = await this.repository.listGaleriKegiatan(this.id)
    const kept = photos.filter(({ id }) => !marked.includes(id))
    if (kept.length === photos.length) {
      this.galeri.reload()
      throw new Error('Foto sudah tidak ada di galeri')
    }
    await this.repository.uploadGaleriKegiatan(this.id, kept)
    return photos.length - kept.length
  }
}
