import { compareStructural } from 'mobx'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import { type PickedFile, readBase64 } from '@/platform/files'
import { contentAt } from '@/services/repository/download'
import { isRefusal, orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { placesOf } from '@/utils/file_names'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { SoundUtils, sayFailed } from '@/utils/sound_utils'
import type { KegiatanModel } from '../models/kegiatan_model'
import { AllKegiatanRepository, type FotoGaleri } from '../services/all_kegiatan_repository'
import { DetailKegiatanController } from './detail_kegiatan_controller'
import { GaleriKegiatanController } from './galeri_kegiatan_controller'

const MAX = 2_000_000

/** New photos for the gallery of an event. */
export class UnggahFotoController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({ foto: new Field<PickedFile[]>('Foto Kegiatan', []) })
  /** What was sent and may have arrived, and the photos that were there before it. */
  private readonly sent: PickedFile[] = []
  private others: string[] = []

  constructor(private readonly id: number) {}

  addImage(photo: PickedFile) {
    const { foto } = this.form.fields
    if (photo.size >= MAX) return MessageUtils.general('Gambar yang di ambil maksimal 2 Mb')
    foto.set([...foto.value, photo])
  }
  onCrossIconPressed(photo: PickedFile) {
    const { foto } = this.form.fields
    foto.set(foto.value.filter((one) => one !== photo))
  }

  submbitGaleri() {
    return runAction({
      form: this.form,
      run: () => this.kirim(),
      after: Controllers.find(GaleriKegiatanController, this.id).saved,
      success: 'Gambar Disimpan',
      failure: sayFailed,
    })
  }

  /** A second try sends nothing where the first has arrived, or puts what has been chosen since in its place. */
  private async kirim() {
    const { foto } = this.form.values
    const photos = await this.repository.listGaleriKegiatan(this.id)
    const arrived = await this.arrivedOf(photos)
    const chosen = new Set(await Promise.all(foto.map(readBase64)))
    if (arrived.size && compareStructural(new Set(arrived.values()), chosen)) return
    const kept = photos.filter(({ id }) => !arrived.has(id))
    this.others = kept.map(({ id }) => id)
    try {
      await this.repository.uploadGaleriKegiatan(this.id, [...foto, ...kept])
    } catch (error) {
      if (!isRefusal(error)) this.sent.push(...foto)
      return orRepeat(error)
    }
  }

  private async arrivedOf(photos: FotoGaleri[]) {
    const sent = await Promise.all(this.sent.map(readBase64))
    const added = sent.length ? photos.filter(({ id }) => !this.others.includes(id)) : []
    const read = await Promise.all(added.map(async ({ id, image }) => [id, await contentAt(image)] as const))
    return new Map(read.filter(([, content]) => sent.includes(content)))
  }
}

/** A map of the grounds of an event. */
export class UnggahPetaController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({ peta: new Field<HeldFile[]>('Peta', []) })
  /** What was sent last, and the maps that were there before it. */
  private sent?: PickedFile = undefined
  private others: string[] = []

  constructor(private readonly id: number) {}

  simpan() {
    const { form } = this
    return runAction({
      form,
      run: () => this.kirim(form.values.peta[0] as PickedFile),
      after: () => {
        SoundUtils.alertSuccess()
        Nav.back()
      },
      success: { message: 'Peta Disimpan', image: DirectoryAsset.infoSuccess },
    })
  }

  /** A second try sends nothing where the map of the first has arrived without an answer. */
  private async kirim(peta: PickedFile) {
    const maps = (await this.repository.getPeta(this.id)) ?? []
    const places = placesOf(maps.map(({ id, file }) => ({ id, address: file })))
    const added = maps.filter(({ nama }, index) => nama === peta.name && !this.others.includes(places[index] ?? ''))
    if (this.sent === peta) {
      const [content, ...found] = await Promise.all([readBase64(peta), ...added.map(({ file }) => contentAt(file))])
      if (found.includes(content)) return
    }
    this.sent = peta
    this.others = places
    await this.repository.uploadPeta(this.id, peta).catch(orRepeat)
  }
}

/** The report of an event. */
export class UnggahLaporanController {
  private readonly repository = new AllKegiatanRepository()
  readonly form = new Form({ laporan: new Field<HeldFile[]>('Laporan Kegiatan', []) })
  /** The report takes the place of the one that stands on the page below. */
  private seen?: Seen = undefined

  constructor(private readonly id: number) {
    if (!Controllers.isRegistered(DetailKegiatanController, id)) return
    const { kegiatan } = Controllers.find(DetailKegiatanController, id)
    this.seen = new Seen(kegiatan, ({ laporan }: KegiatanModel) => laporan)
  }

  uploadLaporanKegiatan() {
    const { form, id, seen } = this
    return runAction({
      form,
      about: seen,
      run: () => {
        // After a lost answer, another one may be the own.
        this.seen = undefined
        return this.repository.uploadLaporanKegiatan(id, form.values.laporan[0] as PickedFile)
      },
      after: Nav.back,
      success: 'Laporan Disimpan',
    })
  }
}
