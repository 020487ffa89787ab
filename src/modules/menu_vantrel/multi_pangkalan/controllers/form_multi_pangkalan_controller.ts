import { DirectoryAsset } from '@/constants/directory_asset'
import { RegionChoice } from '@/controllers/region_choice'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import type { MultiPangkalanModel } from '../models/multi_pangkalan_model'
import { type Jabatan, type MultiPangkalan, MultiPangkalanRepository } from '../services/multi_pangkalan_repository'
import { failure } from './multi_pangkalan_controller'

const texts = {
  new: ['Apakah yakin untuk mengajukan penambahan pangkalan ini?', 'Pangkalan berhasil diajukan'],
  edited: ['Apakah yakin untuk mengubah pengajuan pangkalan ini?', 'Pengajuan berhasil diubah'],
} as const

const isFor = (values: MultiPangkalan & Jabatan, { pangkalan, jabatan, ...codes }: MultiPangkalanModel) => {
  const { kode_putra, kode_putri } = values as Partial<Record<string, string>>
  const isUnit =
    'nama' in values
      ? isAsSent({ ...codes, name: pangkalan?.name }, { name: values.nama, kode_putra, kode_putri })
      : pangkalan?.id === values.id_pangkalan
  return (
    isUnit &&
    ('nama_jabatan' in values
      ? isAsSent({ ...jabatan }, { name: values.nama_jabatan })
      : jabatan?.id === values.id_jabatan)
  )
}

/** The request for a further unit and a position there, each chosen from a list or written. */
export class FormMultiPangkalanController {
  readonly multiPangkalanRepository = new MultiPangkalanRepository()
  readonly jabatanList = new Remote(this.multiPangkalanRepository.getJabatanList)
  readonly region = new RegionChoice({ depth: 'kwarran' })
  readonly unit
  readonly newUnit
  readonly position
  readonly newPosition
  private readonly saved
  isNewUnit: boolean
  isNewPosition: boolean

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: MultiPangkalanModel,
  ) {
    const { pangkalan, jabatan, provinsi, kabupaten, kecamatan, kode_putra = '', kode_putri = '' } = edited ?? {}
    this.isNewUnit = !!pangkalan?.is_staging_pangkalan
    this.isNewPosition = !!jabatan?.is_staging_golongan
    const chosen = (label: string, value?: NameIdModel, name = label) =>
      new Form({ chosen: new Field(label, value, (held) => (held ? undefined : `${name} tidak boleh kosong`)) })
    this.unit = chosen('Pangkalan', this.isNewUnit ? undefined : pangkalan)
    this.position = chosen('Sebagai / Jabatan', this.isNewPosition ? undefined : jabatan, 'Jabatan')
    const check = needed('Pangkalan tidak boleh kosong')
    this.newUnit = new Form({
      nama: new Field('Pangkalan', (this.isNewUnit && pangkalan?.name) || '', check),
      kode_putra: new Field('No Putra', kode_putra, check),
      kode_putri: new Field('No Putri', kode_putri, check),
    })
    this.newPosition = new Form({ nama_jabatan: new Field('Jabatan', (this.isNewPosition && jabatan?.name) || '') })
    const { kwarda, kwarcab, kwarran } = this.region.fields
    kwarda.reset(provinsi)
    kwarcab.reset(kabupaten)
    kwarran.reset(kecamatan)
    const { getListKeanggotaan, requestMultiPangkalan, updateMultiPangkalan } = this.multiPangkalanRepository
    this.saved = new SavedOnce<MultiPangkalan & Jabatan, number>(edited?.multi_pangkalan_id, {
      create: (values) => requestMultiPangkalan(anggotaId, values),
      edit: updateMultiPangkalan,
      wish: (values) => ('nama' in values ? values.nama : values.id_pangkalan),
      async findAll(values) {
        const all = await getListKeanggotaan(anggotaId)
        return all.filter((one) => isFor(values, one)).map(({ multi_pangkalan_id }) => multi_pangkalan_id)
      },
    })
  }

  getPangkalanList(searchText: string) {
    return this.multiPangkalanRepository.getPangkalanList(this.anggotaId, searchText)
  }

  toggleUnit() {
    this.isNewUnit = !this.isNewUnit
  }
  togglePosition() {
    this.isNewPosition = !this.isNewPosition
  }

  onSubmitForm() {
    const { edited } = this
    const [question, done] = texts[edited ? 'edited' : 'new']
    return runAction<unknown>({
      form: [this.isNewUnit ? this.newUnit : this.unit, this.isNewPosition ? this.newPosition : this.position],
      permission: edited ? 'update-multi-pangkalan' : 'post-multi-pangkalan',
      confirm: {
        title: 'Konfirmasi',
        subTitle: question,
        image: DirectoryAsset.infoYellow,
        textButtonCancel: 'Batal',
      },
      run: () => this.saved.save(this.values),
      after: () => {
        // What was entered before the other way was taken is no loss either.
        for (const form of [this.unit, this.newUnit, this.position, this.newPosition]) form.keep()
        Nav.back()
      },
      success: () => this.saved.told({ message: done, image: DirectoryAsset.success, isPrimary: true }),
      failure,
    })
  }

  /** What was chosen before the other way was taken is not sent. */
  private get values(): MultiPangkalan & Jabatan {
    const { kwarda, kwarcab, kwarran } = this.region.fields
    const unit = this.isNewUnit
      ? {
          nama: this.newUnit.values.nama,
          provinsi_id: kwarda.value?.id ?? '0',
          kabupaten_id: kwarcab.value?.id ?? '0',
          kecamatan_id: kwarran.value?.id ?? '0',
          kode_putra: this.newUnit.values.kode_putra,
          kode_putri: this.newUnit.values.kode_putri,
        }
      : { id_pangkalan: this.unit.values.chosen?.id }
    return {
      ...unit,
      ...(this.isNewPosition ? this.newPosition.values : { id_jabatan: this.position.values.chosen?.id }),
    }
  }
}
