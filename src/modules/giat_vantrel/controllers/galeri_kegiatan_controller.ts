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
    return this.chosen.filter((photo) => this.galeri.value?.includes(photo))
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
  toggle(photo: string) {
    const { marked } = this
    this.chosen = marked.includes(photo) ? marked.filter((one) => one !== photo) : [...marked, photo]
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
      success: { message: `${marked.length} Foto Dihapus`, image: DirectoryAsset.success },
      failure: sayFailed,
    })
  }

  saved() {
    this.galeri.reload()
    SoundUtils.alertSuccess()
    Nav.back()
  }

  /** Others may have added photos since: those stay. */
  private async keepAllBut(marked: string[]) {
    const photos = await this.repository.listGaleriKegiatan(this.id)
    return this.repository.uploadGaleriKegiatan(
      this.id,
      photos.filter((photo) => !marked.includes(photo)),
    )
  }
}
