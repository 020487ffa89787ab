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
  readonly form = new Form({
    alamat: new Field('Alamat', '', Validator.emptyValidation),
    point: new Field<MapPoint | undefined>('Lokasi Gmaps', undefined, (point) =>
      point ? undefined : 'Form tidak boleh kosong',
    ),
  })

  constructor(private readonly id: string) {}

  async choosePoint() {
    const { point } = this.form.fields
    point.set((await choosePlace('/choose-map', point.value)) ?? point.value)
  }

  saveLokasi() {
    const { lokasi, form } = this
    const { alamat, point } = form.values
    if (!form.isValid() || !lokasi.value || !point) return
    const { latitude, longitude } = point
    const changed = {
      ...lokasi.value,
      alamat,
      iframe: getMapsUrl(latitude, longitude),
      alamat_latitude: `${latitude}`,
      alamat_longitude: `${longitude}`,
    }
    return runAction({
      form,
      run: () => this.repository.simpanLokasi(this.id, changed).catch(orRepeat),
      reload: lokasi.reload,
      after: Nav.back,
      success: 'Berhasil menyimpan lokasi',
      failure: ({ message }) => camelcaseTitle(message),
    })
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
