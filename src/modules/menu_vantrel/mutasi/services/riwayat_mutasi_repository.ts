/*
 * Gathers the calls to the back end about transfers and passes the matching model along with each
 * read. Finished transfers are read by getListMutasi and geDetailMutasi; the other calls serve a
 * request, from the choice of a destination through sending it to the decision.
 */
import { NameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import { written } from '@/services/repository/request'
import type { RegionIds } from '@/services/repository/tingkatan_list_repository'
import type { PageQuery } from '@/state/list_pages'
import { DateHelper } from '@/utils/date_helper'
import { DetailDataMutasiModel } from '../models/detail_data_mutasi_model'
import { PangkalanKwartirModel } from '../models/pangkalan_kwartir_model'
import { PengajuanAnggotaMutasiModel } from '../models/pengajuan_anggota_mutasi_model'
import { DetailRiwayatMutasiModel, RiwayatMutasiModel } from '../models/riwayat_mutasi_model'

export type Mutasi = { golongan: NameIdModel; tujuan: PangkalanKwartirModel; tanggal: Date }

/** Transfers of members: those that are asked for, and those that have taken place. */
export class RiwayatMutasiRepository extends Repository {
  /**
   * The calls written as arrow properties keep their this when taken off the object.
   * FormulirMutasiController relies on that: it passes getTingkatanWilayah on bare and
   * destructures getPengajuanAnggota and getDetailMutasiNew.
   */
  getListMutasi = (anggota_id: number) => this.list('kevantrelan/mutasi/get-mutasi', RiwayatMutasiModel, { anggota_id })
  geDetailMutasi = (id: number) => this.one(`kevantrelan/mutasi/detail/${id}`, DetailRiwayatMutasiModel)

  getTingkatanWilayah = () => this.list('mutasi-anggota/get-tingkatan-wilayah', NameIdModel)
  /** The lowest region says which body it is; without any, it is the national headquarters. */
  getPangkalanKwartir({ kwarda, kwarcab, kwarran, pangkalan }: RegionIds) {
    const regions = { provinsi_id: kwarda, kabupaten_id: kwarcab, kecamatan_id: kwarran, pangkalan_id: pangkalan }
    // Regions without an id are left out of the body: with only kwarda 5 chosen, just provinsi_id
    // 5 is sent.
    const chosen = Object.fromEntries(Object.entries(regions).filter(([, id]) => id))
    // This is a read although it posts: the regions go as form data and one record comes back.
    return this.one('mutasi-anggota/get-pangkalan-kwartir/', PangkalanKwartirModel, chosen, { post: 'FormData' })
  }
  /**
   * The date goes out through plainServerDate, the same form in which FormulirMutasiController
   * compares days when it looks for a request already sent.
   */
  editMutasiAnggota = (anggotaId: number, { golongan, tujuan, tanggal }: Mutasi) =>
    this.write('post', `mutasi-anggota/edit/${anggotaId}`, {
      sekolah_id: tujuan.id,
      gol_vantrel_id: golongan.id,
      tanggal_mutasi: DateHelper.plainServerDate(tanggal),
    })

  /**
   * The status is optional: the search for an earlier request leaves it out and so sees every
   * state.
   */
  getPengajuanAnggota = ({ page, limit, keyword }: PageQuery, status?: string) =>
    this.list('mutasi-anggota/list-pengajuan-mutasi-anggota', PengajuanAnggotaMutasiModel, {
      page,
      limit,
      search: keyword,
      status,
    })
  getDetailMutasiNew = (id: string) =>
    this.one(`mutasi-anggota/detail-pengajuan-mutasi-anggota/${id}`, DetailDataMutasiModel)
  /** Answers with what the back end says about it. */
  async approvalMutasi(pengajuan_mutasi_anggota_id: number, status_approve: 1 | 2) {
    const decision = { pengajuan_mutasi_anggota_id, status_approve }
    const answer = await this.submit('post', 'mutasi-anggota/approval-mutasi-anggota', decision)
    // Checked before the message is returned, so if this throws, the caller gets the error and no
    // text of success.
    written(answer)
    return answer.meta?.message
  }
}
