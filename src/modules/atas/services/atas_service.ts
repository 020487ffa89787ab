/*
 * Sends the requests behind the DEZE application: the lists, the reference choices, a person's
 * profile, and the writes that submit, decide and number an application. A method here names
 * little more than a path, a model and its parameters, and the inherited list, reference, one and
 * write carry the request out. Two calls also pass a failure through a shared helper before the
 * caller sees it.
 */
import { NameIdModel } from '@/models/name_id_model'
import { ProfileVantrelModel } from '@/models/profile_vantrel_model'
import { Repository } from '@/services/repository/repository'
import type { Values } from '@/services/repository/request'
import { orRepeat, orUnknown } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { DetailAtasModel, RiwayatAtasModel, UserAtasModel } from '../models/atas_model'

export class AtasRepository extends Repository {
  /**
   * The code 'semua' belongs to the filter and is replaced before the request, while other codes
   * go out unchanged. It is also the default for callers that pass only the page query.
   */
  getListApproval = ({ keyword, page, limit }: PageQuery, status = 'semua') =>
    this.list('atas/list-anggota', UserAtasModel, {
      search: keyword,
      status: status === 'semua' ? '' : status,
      page,
      limit,
    })
  /** The sections of young members, the positions of adults, or the Garuda levels. */
  getGolonganVantrel = (isMuda: boolean, isGaruda = false) =>
    this.reference('atas/ref-gol-garuda', NameIdModel, { is_muda: `${isMuda}`, is_garuda: `${isGaruda}` })
  /**
   * Levels belong to one golongan, so its id must be known before they can be asked for.
   */
  getTingkatKevantrelan = (golonganId: string) =>
    this.reference('atas/ref-gol-tingkat-kevantrelan', NameIdModel, { gol_vantrel_id: golonganId })
  getUserVantrel = (idanggota: string) => this.one('vantrel/data/anggota-v2', ProfileVantrelModel, { idanggota })

  savePengajuanAtas = (values: Values) => this.write('post', 'atas/create-pengajuan', values)
  getDetailApproval = (id: string) =>
    this.one(`atas/detail-approval/${id}`, DetailAtasModel).catch(orUnknown('Tidak dapat melihat detail formulir'))
  /**
   * Both decisions go out with the method get and carry nothing but the id in the path.
   */
  approveAtas = (id: string) => this.write('get', `atas/approve/${id}`)
  rejectAtas = (id: string) => this.write('get', `atas/rejected/${id}`)
  inputNoAtas = (id_pengajuan: string, no_atas: string) =>
    this.write('post', 'atas/input-no-atas', { id_pengajuan, no_atas }).catch(orRepeat)
  getListRiwayat = (id: string) => this.list(`atas/riwayats/${id}`, RiwayatAtasModel)
}
