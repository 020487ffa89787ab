/*
 * Holds the form with which a member asks for a further unit and a position, and sends it as a new
 * request or as a change. Two switches decide, for unit and position apart, whether a list choice
 * or written text counts. `fill` turns a record into fields, and `values` turns the fields back
 * into what is sent, with only the way that was taken. An edit is loaded and filled again before
 * saving, and fails if it has been decided meanwhile.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { RegionChoice } from '@/controllers/region_choice'
import type { NameIdModel } from '@/models/name_id_model'
import { Field, Form, needed, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { stillThere, UnseenError } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { MultiPangkalanModel } from '../models/multi_pangkalan_model'
import { type Jabatan, type MultiPangkalan, MultiPangkalanRepository } from '../services/multi_pangkalan_repository'
import { failure } from './multi_pangkalan_controller'

/**
 * Each pair is the question before saving and the message after it, in the order in which
 * `onSubmitForm` takes them apart.
 */
const texts = {
  new: ['Apakah yakin untuk mengajukan penambahan pangkalan ini?', 'Pangkalan berhasil diajukan'],
  edited: ['Apakah yakin untuk mengubah pengajuan pangkalan ini?', 'Pengajuan berhasil diubah'],
} as const

/**
 * Tells whether a listed membership is the one that was sent. The keys present decide how: with
 * `nama` the name and both numbers are compared, with `id_pangkalan` only the id. The position is
 * treated likewise, and both have to match. The regions take no part.
 */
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
  /**
   * Has to stand after the repository: this line reads it at once, and fields are set in the order
   * in which they are written.
   */
  readonly jabatanList = new Remote(this.multiPangkalanRepository.getJabatanList)
  readonly region = new RegionChoice({ depth: 'kwarran' })
  readonly form
  private readonly saved

  constructor(
    private readonly anggotaId: number,
    private readonly edited?: MultiPangkalanModel,
  ) {
    // The checks below ask for the value of these switches when they run, so they follow each
    // change of a switch.
    const isNewUnit = new Field('Tambah Pangkalan', false, optional)
    const isNewPosition = new Field('Tambah Jabatan', false, optional)
    /** What was entered before the other way was taken need not be complete. */
    const neededIf = (is: () => boolean, name: string) => (value: unknown) =>
      is() ? needed(`${name} tidak boleh kosong`)(value) : undefined
    const written = (label: string) =>
      new Field(
        label,
        '',
        neededIf(() => isNewUnit.value, 'Pangkalan'),
      )
    // `name` is for a message that should differ from the label: the field 'Sebagai / Jabatan'
    // reports 'Jabatan tidak boleh kosong'.
    const chosen = (label: string, isNew: Field<boolean>, name = label) =>
      new Field<NameIdModel | undefined>(
        label,
        undefined,
        neededIf(() => !isNew.value, name),
      )
    // The very fields of `region` go into the form, so what is picked through `RegionFields` is
    // also what the form holds.
    const { kwarda, kwarcab, kwarran } = this.region.fields
    const unit = {
      isNewUnit,
      pangkalan: chosen('Pangkalan', isNewUnit),
      nama: written('Pangkalan'),
      kode_putra: written('No Putra'),
      kode_putri: written('No Putri'),
      kwarda,
      kwarcab,
      kwarran,
    }
    const position = {
      isNewPosition,
      jabatan: chosen('Sebagai / Jabatan', isNewPosition, 'Jabatan'),
      nama_jabatan: new Field(
        'Jabatan',
        '',
        neededIf(() => isNewPosition.value, 'Jabatan'),
      ),
    }
    const keysOf = (fields: object) => Object.keys(fields) as (keyof typeof unit | keyof typeof position)[]
    this.form = new Form({ ...unit, ...position }, { together: [keysOf(unit), keysOf(position)] })
    // Shows the record as it was passed to the page; `load` replaces it with the current one
    // before an edit is saved.
    if (edited) this.fill(edited)
    const { getListKeanggotaan, requestMultiPangkalan, updateMultiPangkalan } = this.multiPangkalanRepository
    this.saved = new SavedOnce<MultiPangkalan & Jabatan, number>(edited?.multi_pangkalan_id, {
      create: (values) => requestMultiPangkalan(anggotaId, values),
      edit: updateMultiPangkalan,
      // A written unit is known by its name, a chosen one by its id.
      wish: (values) => ('nama' in values ? values.nama : values.id_pangkalan),
      async findAll(values) {
        const all = await getListKeanggotaan(anggotaId)
        // One that was refused meanwhile can be asked for again, but not be changed.
        return all
          .filter((one) => one.status !== 'rejected' && isFor(values, one))
          .map(({ multi_pangkalan_id }) => multi_pangkalan_id)
      },
    })
  }

  getPangkalanList(searchText: string) {
    return this.multiPangkalanRepository.getPangkalanList(this.anggotaId, searchText)
  }

  onSubmitForm() {
    const { edited } = this
    const [question, done] = texts[edited ? 'edited' : 'new']
    return runAction<unknown>({
      form: this.form,
      permission: edited ? 'update-multi-pangkalan' : 'post-multi-pangkalan',
      confirm: {
        title: 'Konfirmasi',
        subTitle: question,
        image: DirectoryAsset.infoYellow,
        textButtonCancel: 'Batal',
      },
      // `values` is a getter and is read after the renewal, so an edit sends the fields as they
      // stand then.
      run: async () => {
        if (edited) await this.form.renew(this.load)
        return this.saved.save(this.values)
      },
      after: () => Nav.back(),
      success: () => this.saved.told({ message: done, image: DirectoryAsset.success, isPrimary: true }),
      failure,
    })
  }

  /** The member and the administrators may change a request until it is decided. */
  private async load() {
    const all = await this.multiPangkalanRepository.getListKeanggotaan(this.anggotaId)
    const now = stillThere(all.find((one) => one.multi_pangkalan_id === this.edited?.multi_pangkalan_id))
    // Tested before the form is filled, so a request that was decided meanwhile does not reach the
    // fields.
    if (now.status !== 'pending') throw new UnseenError('Pengajuan ini sudah diputuskan')
    this.fill(now)
  }

  /**
   * The reverse of `values`. A staging unit is one in words: with the name 'SMP 1' the switch goes
   * on, `nama` becomes 'SMP 1' and the list choice is cleared. Otherwise the unit becomes the
   * choice and `nama` is emptied. The position follows its own flag in the same way.
   */
  private fill({ pangkalan, jabatan, kode_putra, kode_putri, ...regions }: MultiPangkalanModel) {
    const isNewUnit = !!pangkalan?.is_staging_pangkalan
    const isNewPosition = !!jabatan?.is_staging_golongan
    this.form.fill({
      isNewUnit,
      pangkalan: isNewUnit ? undefined : pangkalan,
      nama: (isNewUnit && pangkalan?.name) || '',
      kode_putra,
      kode_putri,
      kwarda: regions.provinsi,
      kwarcab: regions.kabupaten,
      kwarran: regions.kecamatan,
      isNewPosition,
      jabatan: isNewPosition ? undefined : jabatan,
      nama_jabatan: (isNewPosition && jabatan?.name) || '',
    })
  }

  /** What was chosen before the other way was taken is not sent. */
  private get values(): MultiPangkalan & Jabatan {
    const { isNewUnit, pangkalan, nama, kode_putra, kode_putri, ...rest } = this.form.values
    const { kwarda, kwarcab, kwarran, isNewPosition, jabatan, nama_jabatan } = rest
    // A region that was not chosen goes out as the text '0'. These ids are sent only with a
    // written unit.
    const regions = {
      provinsi_id: kwarda?.id ?? '0',
      kabupaten_id: kwarcab?.id ?? '0',
      kecamatan_id: kwarran?.id ?? '0',
    }
    // The way not taken must be left out altogether, since `isFor` and `wish` test with `in`
    // whether a key exists. A chosen unit '7' with a written position 'KETUA' gives `id_pangkalan:
    // '7'` and `nama_jabatan: 'KETUA'`, without `nama` or `id_jabatan`.
    return {
      ...(isNewUnit ? { nama, ...regions, kode_putra, kode_putri } : { id_pangkalan: pangkalan?.id }),
      ...(isNewPosition ? { nama_jabatan } : { id_jabatan: jabatan?.id }),
    }
  }
}
