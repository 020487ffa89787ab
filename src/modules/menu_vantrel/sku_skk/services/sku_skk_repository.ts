/*
 * Turns calls about levels, badges and promotions into requests, and reads the answers through the
 * models. Reads go through one, list and counted, and submissions for a single member through
 * write. Decisions on several members at once share decide. Helpers at the end work out the region
 * to ask for and the fields common to both promotion requests.
 */
import { bodyIds, type ChosenRegions } from '@/controllers/region_choice'
import { NameIdModel } from '@/models/name_id_model'
import { PencapaianData } from '@/modules/pencapaian/models/pencapaian_model'
import { Repository } from '@/services/repository/repository'
import { numbered } from '@/services/repository/request'
import type { PageQuery } from '@/state/list_pages'
import { record, whole } from '@/state/record'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import { ItemSkkModel, SkuModel } from '../models/sku_model'
import { UserSkuListModel } from '../models/user_sku_list_model'
import { UserSkuModel } from '../models/user_sku_model'

export type Pencapaian = 'SKU' | 'SKK' | 'KENAIKAN_SKU'
/** The requests of one member that are decided together. */
type Decided = { id_anggota: number; ids_persetujuan: number[] }

const Total = record({ total: whole() })

/** What members have achieved. A submission in the name of somebody else is the approval of a leader. */
export class SkuSkkRepository extends Repository {
  getDetailUser = (anggotaId: number) => this.one(`data-potensi/detail-list-anggota/${anggotaId}`, UserSkuModel)
  /**
   * The keyword travels as search, while the rest of the page query keeps its names. The region is
   * awaited first, since its ids may have to be looked up.
   */
  getListDataPotensi = async ({ keyword, ...page }: PageQuery, regions: ChosenRegions) =>
    this.list('data-potensi/get-list-anggota', UserSkuListModel, {
      ...page,
      search: keyword,
      ...(await lowest(regions)),
    })

  getSkuRef = (golongan: string) => this.list('sku/ref-tku', NameIdModel, { search: golongan })
  async getListSku(anggotaId: number, tkuId: string) {
    // The answer is a list of which only the first level counts. An empty one throws, so callers
    // never get an undefined level.
    const [level] = await this.list(`sku/get-items/${anggotaId}`, SkuModel, { ref_tku_id: tkuId })
    if (!level) throw new Error('Data tidak ditemukan')
    return level
  }
  /** Young members need not say to which section they belong. */
  getSkkRef = (anggotaId: number, golongan?: string) =>
    this.list(`skk/get-ref-tkk-detail/${anggotaId}`, NameIdModel, { golongan_vantrel: golongan })
  /**
   * Asks by the name of the tier, not by its id, unlike the levels above.
   */
  getListSkk = (anggotaId: number, name: string) =>
    this.list('skk/get-items', ItemSkkModel, { tkk_name: name, id_anggota: anggotaId })

  ajukanSku = (anggotaId: number, ids: number[]) =>
    this.write('post', 'sku/bulk-pengajuan', { anggota_id: anggotaId, ...numbered('item_sku_ids', ids) })
  ajukanSkk = (anggotaId: number, ids: number[]) =>
    this.write('post', 'skk/bulk-pengajuan', { anggota_id: anggotaId, ...numbered('item_skk_ids', ids) })
  ajukanKenaikanTingkatan = (anggotaId: number, tkuId: string) =>
    this.write('post', 'sku/pengajuan-pencapaian', raised(anggotaId, tkuId))
  /**
   * Goes to the same path as the member's own request and differs only by the place and the letter
   * number, which is sent even when it is empty.
   */
  approveKenaikanTingkatan = (anggotaId: number, tkuId: string, tempat: string, no_surat_hak_bina: string) =>
    this.write('post', 'sku/pengajuan-pencapaian', { ...raised(anggotaId, tkuId), tempat, no_surat_hak_bina })

  /**
   * Takes only page and limit from the query, so a keyword in it has no effect here.
   */
  getListPencapaian = (type_pencapaian: Pencapaian, { page, limit }: PageQuery, pangkalan_id: string) =>
    this.counted('anggota/get-list-anggota-persetujuan-skk-sku', PencapaianData, Total, {
      type_pencapaian,
      limit,
      page,
      pangkalan_id,
    })
  bulkApproveSkuAnggota = (rows: Decided[]) => this.decide('sku/bulk-approve-anggota', { rows })
  bulkApproveSkk = (rows: Decided[]) => this.decide('skk/bulk-approve-anggota', { rows })
  /**
   * Spreading an empty string adds nothing: '' sends only rows, whereas '12' sends rows and
   * no_surat_hak_bina: '12'.
   */
  bulkApproveKenaikanSku = (rows: Decided[], no_surat_hak_bina: string) =>
    this.decide('sku/approve-multiple-pencapaian', { rows, ...(no_surat_hak_bina && { no_surat_hak_bina }) })
  bulkRejectSku = (rows: Decided[]) => this.decide('sku/bulk-reject-anggota', { rows })
  bulkRejectSkk = (rows: Decided[]) => this.decide('skk/bulk-reject-anggota', { rows })
  bulkRejectKenaikanSku = (rows: Decided[]) => this.decide('sku/reject-multiple-pencapaian', { rows })

  /**
   * Each row carries a list of its own, and all bulk decisions pass 'Json' here, which the single
   * submissions leave out.
   */
  private decide(path: string, values: { rows: Decided[]; no_surat_hak_bina?: string }) {
    return this.write('post', path, values, 'Json')
  }
}

/** The lowest body that was chosen says it all. */
async function lowest({ pangkalan, ...upper }: ChosenRegions) {
  // A chosen pangkalan already carries its id, so the lookup below is skipped.
  if (pangkalan) return { pangkalan_id: pangkalan.id }
  const { kwarda, kwarcab, kwarran } = await bodyIds({ ...upper, pangkalan })
  // Goes from the narrowest body upwards and sends one id only. With kwarcab 31 inside kwarda 5
  // and no kwarran, just kabupaten_id 31 is sent.
  if (kwarran) return { kecamatan_id: kwarran }
  if (kwarcab) return { kabupaten_id: kwarcab }
  return { provinsi_id: kwarda }
}

/**
 * A function rather than a constant, so that the date is taken anew for each request.
 */
const raised = (anggota_id: number, tku_id: string) => ({
  anggota_id,
  tku_id,
  tanggal_terima: DateHelper.plainServerDate(getTimeNow()),
})
