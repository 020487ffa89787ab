import { DirectoryAsset } from '@/constants/directory_asset'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import type { NameIdModel } from '@/models/name_id_model'
import { DataPotensiController } from '@/modules/menu_vantrel/sku_skk/controllers/data_potensi_controller'
import { SkuSkkRepository } from '@/modules/menu_vantrel/sku_skk/services/sku_skk_repository'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { isUnanswered, isUndecided, UnsureError } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import type { Action } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { SoundUtils } from '@/utils/sound_utils'
import type { PangkalanKwartirModel } from '../models/pangkalan_kwartir_model'
import { type Mutasi, RiwayatMutasiRepository } from '../services/riwayat_mutasi_repository'

/** The levels from the top: each takes a region more than the one before it. */
const names = ['Dolvek', 'Kwarda', 'Kwarcab', 'Kwarran', 'Gudep']

const REFUSED = 2

/** Whoever may not look can ask for a transfer all the same. */
function orNone(error: unknown): never[] {
  if (isUnanswered(error)) throw error
  return []
}

/** The request to transfer a member: where to, as what and when. */
export class FormulirMutasiController {
  private readonly riwayatMutasiRepository = new RiwayatMutasiRepository()
  readonly anggota = new Remote(() => this.getAnggota())
  readonly tingkatanWilayah = new Remote(this.riwayatMutasiRepository.getTingkatanWilayah)
  readonly golVantrel = new Remote(() => new ReferenceRepository().getGolVantrel())
  readonly tingkatan = new Field<NameIdModel | undefined>('Mutasi ke -', undefined)
  readonly regions = new RegionChoice({
    isRequired: (chosen, label) => (chosen || this.depth < 0 ? undefined : `${label} tidak boleh kosong`),
    labels: { pangkalan: 'Gugus Depan / Basis' },
  })
  readonly dataAnggota = new Form({
    golongan: new Field<NameIdModel | undefined>(
      'Jabatan / Golongan (Baru)',
      undefined,
      this.chosen('Pilih Golongan Baru terlebih dahulu'),
    ),
    tanggal: new Field<Date | undefined>(
      'Tanggal Mutasi',
      undefined,
      this.chosen('Pilih Tanggal Mutasi terlebih dahulu'),
    ),
  })
  tujuan?: PangkalanKwartirModel = undefined
  /** Leaving the form then calls nothing off: it may arrive, or was refused for an earlier one that goes on. */
  isSent = false
  private readonly saved = new SavedOnce<Mutasi, number>(undefined, {
    create: (mutasi) => this.riwayatMutasiRepository.editMutasiAnggota(this.anggotaId, mutasi),
    wish: ({ tujuan, golongan, tanggal }) => [tujuan.id, golongan.id, tanggal],
    findNew: (mutasi) => this.findRequested(mutasi),
  })
  /** The fields that each level takes. */
  private readonly wilayah

  constructor(private readonly anggotaId: number) {
    const { levels, fields } = this.regions
    this.wilayah = names.map((_, depth) => {
      const regions = levels.slice(0, depth).map((level) => [level, fields[level]])
      return new Form({ tingkatan: this.tingkatan, ...Object.fromEntries(regions) })
    })
  }

  onInit() {
    this.tingkatanWilayah.start()
  }

  /** A level of another name leaves open which regions it takes. */
  get levels() {
    return this.regions.levels.slice(0, this.depth < 0 ? 3 : this.depth)
  }
  get dataWilayah() {
    return this.wilayah[Math.max(0, this.depth)]
  }
  private get depth() {
    const { name } = this.tingkatan.value ?? {}
    return name ? names.indexOf(name) : 0
  }

  /** What was chosen for another level does not hold for this one. */
  restart() {
    this.regions.fields.kwarda.reset()
    this.regions.emptyBelow('kwarda')
    this.dataAnggota.reset()
  }

  async getPangkalanKwartir() {
    const { kwarda, kwarcab, kwarran, pangkalan } = this.regions.fields
    const ids = regionIds({
      kwarda: kwarda.value,
      kwarcab: kwarcab.value,
      kwarran: kwarran.value,
      pangkalan: pangkalan.value,
    })
    // Without any region the back end takes the national headquarters.
    if (this.depth < 0 && !Object.values(ids).some(Boolean)) throw new Error('Pilih wilayah tujuan terlebih dahulu')
    this.tujuan = await this.riwayatMutasiRepository.getPangkalanKwartir(ids).catch((error) => {
      SoundUtils.alertFailed()
      throw isUndecided(error) ? error : new Error('Data Wilayah Tidak Ditemukan')
    })
  }

  get submission(): Action<unknown> {
    return {
      confirm: {
        title: 'Apakah Anda yakin ingin mengirim data mutasi ini?',
        textButtonConfirm: 'Konfirmasi',
        textButtonCancel: 'Batal',
      },
      run: this.submitMutasi,
      success: () => this.saved.told({ message: 'Data Mutasi Berhasil Dikirim', image: DirectoryAsset.infoSuccess }),
    }
  }

  private chosen(text: string) {
    return (value: unknown): string | undefined => {
      if (value) return undefined
      const { golongan, tanggal } = this.dataAnggota.values
      return golongan || tanggal ? text : 'Mohon lengkapi data terlebih dahulu'
    }
  }

  /** The list of members may be all that knows the sex. */
  private async getAnggota() {
    const anggota = await new SkuSkkRepository().getDetailUser(this.anggotaId)
    const isListed = Controllers.isRegistered(DataPotensiController)
    const listed = isListed ? Controllers.find(DataPotensiController).listDataPotensi.rows : []
    const { jenis_kelamin = listed.find(({ id }) => id === anggota.id)?.jenis_kelamin } = anggota
    return { ...anggota, jenis_kelamin }
  }

  private async submitMutasi() {
    const { golongan, tanggal } = this.dataAnggota.values
    if (!this.tujuan || !golongan || !tanggal) return
    this.isSent = true
    await this.saved.save({ tujuan: this.tujuan, golongan, tanggal }).catch((error) => {
      // Few may see whether it has arrived.
      throw error instanceof UnsureError ? Object.assign(error, { isRepeatable: false }) : error
    })
    SoundUtils.alertSuccess()
  }

  /** Only those who decide on transfers to that unit may look: for all others the back end does. */
  private async findRequested({ tujuan, golongan, tanggal }: Mutasi) {
    const { getPengajuanAnggota, getDetailMutasiNew } = this.riwayatMutasiRepository
    const { nta_primer = '-' } = this.anggota.value ?? {}
    if (nta_primer === '-') return []
    const listed = await allPages((query) => getPengajuanAnggota(query), nta_primer).catch(orNone)
    // One that was refused before may be asked for again.
    const own = listed.filter((one) => one.nta_primer === nta_primer && one.status_approve !== REFUSED)
    const details = await Promise.all(own.map(({ id }) => getDetailMutasiNew(`${id}`).catch(orNone)))
    const day = DateHelper.plainServerDate(tanggal)
    return details
      .flat()
      .flatMap((one) =>
        one.data_baru?.pangkalan === tujuan.name &&
        one.data_baru.golongan_vantrel === golongan.name &&
        one.tanggal_mutasi &&
        DateHelper.plainServerDate(one.tanggal_mutasi) === day
          ? one.id
          : [],
      )
  }
}
