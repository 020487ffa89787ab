import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { choosePlace } from '@/utils/choose_place'
import { camelcaseTitle } from '@/utils/extention_utils'
import { type MapPoint, pointIn } from '@/utils/map_point'
import { Nav } from '@/utils/navigation'
import { getMapsUrl } from '@/utils/utility'
import { Validator } from '@/utils/validator'
import type { LokasiModel } from '../models/lokasi_model'
import { LokasiRepository } from '../services/lokasi_repository'

/** A place without an address is one that nobody has chosen. */
export const pointOf = ({ alamat, alamat_latitude, alamat_longitude }: LokasiModel) =>
  alamat ? pointIn(`${alamat_latitude}, ${alamat_longitude}`) : undefined

/** The seat of an organisation, shown on its profile and changed by a form. */
export class LokasiController {
  private readonly repository = new LokasiRepository()
  readonly lokasi = new Remote(() => this.load())
  readonly form = new Form(
    {
      alamat: new Field('Alamat', '', Validator.emptyValidation),
      point: new Field<MapPoint | undefined>('Lokasi Gmaps', undefined, (point) =>
        point ? undefined : 'Form tidak boleh kosong',
      ),
    },
    { together: [['alamat', 'point']] },
  )

  constructor(private readonly id: string) {}

  async choosePoint() {
    const { point } = this.form.fields
    point.set((await choosePlace('/choose-map', point.value)) ?? point.value)
  }

  saveLokasi() {
    const { lokasi, form } = this
    if (!lokasi.value) return
    return runAction({
      form,
      run: () => this.send(),
      reload: lokasi.reload,
      after: Nav.back,
      success: 'Berhasil menyimpan lokasi',
      failure: ({ message }) => camelcaseTitle(message),
    })
  }

  /** The rest of it is sent again as it is now. */
  private async send() {
    const { repository, id, form } = this
    const lokasi = await repository.getLokasi(id)
    await form.renew(async () => this.setInitLokasi(lokasi))
    const { alamat, point } = form.values
    const { latitude, longitude } = point as MapPoint
    const place = {
      alamat,
      iframe: getMapsUrl(latitude, longitude),
      alamat_latitude: `${latitude}`,
      alamat_longitude: `${longitude}`,
    }
    return repository.simpanLokasi(id, { ...lokasi, ...place }).catch(orRepeat)
  }

  /** The form begins with what is stored, also after somebody has left it half done. */
  edit() {
    this.setInitLokasi(this.lokasi.value)
    Nav.to('/edit-maps-content', this.id)
  }

  private async load() {
    const lokasi = await this.repository.getLokasi(this.id)
    // What was written and could not be saved stays.
    if (!this.form.isChanged) this.setInitLokasi(lokasi)
    return lokasi
  }
  private setInitLokasi(lokasi?: LokasiModel) {
    if (lokasi) this.form.fill({ alamat: lokasi.alamat, point: pointOf(lokasi) })
  }
}
