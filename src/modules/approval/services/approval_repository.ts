/*
 * Turns the approval requests into calls to the server. Reading goes through one, which takes a
 * path and the model for the answer; only the activity is fetched and checked by hand. Answers go
 * through write or submit, and where they name who decides, decider is asked at the moment of the
 * call, so the number is the one stored then and not the one from when the repository was made.
 */
import { ConfigApps } from '@/config/config_apps'
import { ApprovalSkkModel } from '@/modules/menu_vantrel/sku_skk/models/approval_skk_model'
import { ApprovalSkuModel } from '@/modules/menu_vantrel/sku_skk/models/approval_sku_model'
import { Repository } from '@/services/repository/repository'
import { numbered } from '@/services/repository/request'
import { readOne } from '@/state/record'
import { Preferences } from '@/utils/preferences'
import { ApprovalAbsensiModel } from '../model/approval_absensi_model'
import { ApprovalKegiatanKursusModel } from '../model/approval_kegiatan_kursus_model'
import { ApprovalKegiatanModel } from '../model/approval_kegiatan_model'
import { ApprovalMultiPangkalanModel } from '../model/approval_multi_pangkalan_model'
import { ApprovalPenghargaanModel } from '../model/approval_penghargaan_model'

/** What members ask of those in charge, and the answers. */
export class ApprovalRepository extends Repository {
  /**
   * Here and below the methods are arrow function fields, because approvals.ts passes them on
   * without the instance.
   */
  getDetailApprovalPenghargaan = (id: string) =>
    this.one(`kevantrelan/penghargaan/get-penghargaan/${id}`, ApprovalPenghargaanModel)
  approvePenghargaan = (id: number) =>
    this.write('put', `kevantrelan/penghargaan/approved/${id}`, { approved_by: decider() }, 'Json')
  /**
   * The field names the answer as well: rejected_by here, approved_by when approving, both filled
   * with the same number.
   */
  rejectPenghargaan = (id: number) =>
    this.write('put', `kevantrelan/penghargaan/rejected/${id}`, { rejected_by: decider() }, 'Json')

  getDetailApprovalKegiatanKursus = (id: string) =>
    this.one(`kevantrelan/kegiatan/get-kegiatan/${id}`, ApprovalKegiatanKursusModel)
  approveKegiatanKursus = (id: number) =>
    this.write('put', `kevantrelan/kegiatan/approved/${id}`, { approved_by: decider() }, 'Json')
  rejectKegiatanKursus = (id: number) =>
    this.write('put', `kevantrelan/kegiatan/rejected/${id}`, { rejected_by: decider() }, 'Json')

  /** A post that is no longer there comes as nothing. */
  getDetailApprovalKegiatanTweet = async (key: string) => {
    // The userId in the query comes from the configuration, not from whoever is reading.
    const userId = ConfigApps.approvalUid
    const { data } = await this.get('tweet/kegiatan/getDetailNotifKegiatan', { userId, key })
    // ApprovalKegiatanModel.fromJson reads userId from its argument at once, so an empty answer
    // must not get that far. Throwing makes the load fail with a message instead.
    if (!data) throw new Error('Data tidak ditemukan')
    return readOne(data, ApprovalKegiatanModel.fromJson)
  }
  /**
   * The body names the decider twice, as approved_by and, through about, as id_anggota.
   */
  approveKegiatan = (feed_key: string) =>
    this.write('put', 'tweet/kegiatan/approveKegiatan', { approved_by: decider(), ...about(feed_key) }, 'Json')
  rejectKegiatan = (feed_key: string) =>
    this.write('put', 'tweet/kegiatan/rejectKegiatan', { rejected_by: decider(), ...about(feed_key) }, 'Json')

  getDetailAbsensi = (id: string) => this.one(`absensi/getabsensi/${id}`, ApprovalAbsensiModel)

  getDetailMultiPangkalan = (id: string) => this.one(`multi/detail-approval/${id}`, ApprovalMultiPangkalanModel)
  /** Any success will do here. */
  approveMultiPangkalan = (id: number) => this.submit('post', `multi/approve/${id}`)
  /**
   * Like the approval it has no body: the number in the path says it all, and no decider is sent.
   */
  rejectMultiPangkalan = (id: number) => this.submit('post', `multi/reject/${id}`)

  /**
   * Goes by the number of the member, not of a request, and returns the items that approvals.ts
   * joins with the member's details.
   */
  getDetailApprovalSku = (anggotaId: string) => this.one(`sku/detail-notification/${anggotaId}`, ApprovalSkuModel)
  /**
   * Approves several items of one member in a single call, whereas rejectSKU takes one item at a
   * time. It leaves out the 'Json' that the put calls pass.
   */
  approveSKU = (ids: number[], anggota_id: number) => this.write('post', 'sku/bulk-approve', approved(ids, anggota_id))
  /**
   * Sent as a get although it changes the item, with its number in the path and no body.
   */
  rejectSKU = (id: number) => this.write('get', `sku/rejected/${id}`)

  getDetailApprovalSkk = (anggotaId: string) => this.one(`skk/detail-notification/${anggotaId}`, ApprovalSkkModel)
  approveSKK = (ids: number[], anggota_id: number) => this.write('post', 'skk/bulk-approve', approved(ids, anggota_id))
  rejectSKK = (id: number) => this.write('get', `skk/rejected/${id}`)
}

/** The number of whoever decides. */
const decider = Preferences.getIdAnggota
const about = (feed_key: string) => ({ feed_key, id_anggota: decider() })
/**
 * The result of numbered is spread next to anggota_id, so the ids become fields of the same flat
 * body, named after id_persetujuan_ids.
 */
const approved = (ids: number[], anggota_id: number) => ({ anggota_id, ...numbered('id_persetujuan_ids', ids) })
