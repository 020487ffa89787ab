import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import { isUnanswered } from '@/services/repository/unanswered'
import { Field, Form } from '@/utils/form'
import { Nav } from '@/utils/navigation'
import { Controllers } from '@/utils/registry'
import { runAction } from '@/utils/run_action'
import { SoundUtils } from '@/utils/sound_utils'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { GaleriKegiatanController, sayFailed } from './galeri_kegiatan_controller'

const MAX = 2_000_000
const tooLarge = (files: HeldFile[]) => files.some((file) => 'size' in file && file.size >= MAX)

/** New photos for the gallery of an event. */
export class UnggahFotoController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({
    foto: new Field<HeldFile[]>('Foto Kegiatan', [], (files) =>
      tooLarge(files) ? 'Gambar yang di ambil maksimal 2 Mb' : undefined,
    ),
  })
  private kept?: string[] = undefined

  constructor(private readonly id: number) {}

  submbitGaleri() {
    if (!this.form.isValid()) return
    return runAction({
      run: () => this.kirim(),
      after: Controllers.find(GaleriKegiatanController, this.id).saved,
      success: 'Gambar Disimpan',
      failure: sayFailed,
    })
  }

  private async kirim() {
    // A second try names the same photos to keep: those of the first may have arrived without an answer.
    this.kept ??= await this.repository.listGaleriKegiatan(this.id)
    const photos = [...(this.form.values.foto as PickedFile[]), ...this.kept]
    try {
      await this.repository.uploadGaleriKegiatan(this.id, photos)
    } catch (error) {
      // After a refusal others may have added photos: those stay.
      if (!isUnanswered(error)) this.kept = undefined
      throw error
    }
  }
}

/** A map of the grounds of an event. */
export class UnggahPetaController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({ peta: new Field<HeldFile[]>('Peta', []) })

  constructor(private readonly id: number) {}

  simpan() {
    const { form, id } = this
    if (!form.isValid()) return
    return runAction({
      run: () => this.repository.uploadPeta(id, form.values.peta[0] as PickedFile),
      after: () => {
        SoundUtils.alertSuccess()
        Nav.back()
      },
      success: { message: 'Peta Disimpan', image: DirectoryAsset.infoSuccess },
    })
  }
}

/** The report of an event. */
export class UnggahLaporanController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({ laporan: new Field<HeldFile[]>('Laporan Kegiatan', []) })

  constructor(private readonly id: number) {}

  uploadLaporanKegiatan() {
    const { form, id } = this
    if (!form.isValid()) return
    return runAction({
      run: () => this.repository.uploadLaporanKegiatan(id, form.values.laporan[0] as PickedFile),
      after: Nav.back,
      success: 'Laporan Disimpan',
    })
  }
}
