/*
 * Edits the address and map point of an organisation. Loading fills the form from the stored
 * record. Saving fetches that record again, lays the values of the form over it and sends the
 * whole, so that what the form does not show goes back as it is stored.
 */
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { choosePlace } from '@/utils/choose_place'
import { camelcaseTitle } from '@/utils/extention_utils'
import type { MapPoint } from '@/utils/map_point'
import { Nav } from '@/utils/navigation'
import { getMapsUrl } from '@/utils/utility'
import { Validator } from '@/utils/validator'
import type { LokasiModel } from '../models/lokasi_model'
import { LokasiRepository } from '../services/lokasi_repository'
import { pointOf } from './lokasi_controller'

/** Changes the seat of an organisation. */
export class EditLokasiController {
  private readonly repository = new LokasiRepository()
  /** What is stored has to be here first: saving sends all of it again. */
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
    // When no place comes back from the map, the point that was there before is set again.
    point.set((await choosePlace('/choose-map', point.value)) ?? point.value)
  }

  saveLokasi() {
    return runAction({
      form: this.form,
      run: () => this.send(),
      after: Nav.back,
      success: 'Berhasil menyimpan lokasi',
      failure: ({ message }) => camelcaseTitle(message),
    })
  }

  private async send() {
    const { repository, id, form } = this
    const lokasi = await repository.getLokasi(id)
    // The form is renewed from the record just fetched, so its values may be read only after this
    // has finished.
    await form.renew(async () => this.fill(lokasi))
    const { alamat, point } = form.values
    // The type of the field allows an undefined point. The cast rests on the check of the field,
    // which refuses one.
    const { latitude, longitude } = point as MapPoint
    const place = {
      alamat,
      iframe: getMapsUrl(latitude, longitude),
      alamat_latitude: `${latitude}`,
      alamat_longitude: `${longitude}`,
    }
    // The order of the spreads matters: place comes last and replaces the stored address, map link
    // and coordinates. The link is built from the same two numbers as the coordinates, so they
    // agree.
    return repository.simpanLokasi(id, { ...lokasi, ...place }).catch(orRepeat)
  }

  /**
   * Fills the form on the way, so it holds the stored values by the time the remote has its own.
   */
  private async load() {
    const lokasi = await this.repository.getLokasi(this.id)
    this.fill(lokasi)
    return lokasi
  }
  private fill(lokasi: LokasiModel) {
    this.form.fill({ alamat: lokasi.alamat, point: pointOf(lokasi) })
  }
}
