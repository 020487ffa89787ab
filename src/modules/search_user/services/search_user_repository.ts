import { NewAbsensiModel } from '@/modules/absensi/models/new_absensi_model'
import { Repository } from '@/services/repository/repository'
import { orNobody } from '@/services/repository/unanswered'
import { record, text } from '@/state/record'

const Account = record({ userId: text('') })

/** Members by the number on their card. */
export class SearchUserRepository extends Repository {
  /** The account of a member, or "". */
  getAnggotaDataExist = async (idAnggota: string) => {
    const found = await this.one('user/get-detail-by-id-anggota-no-auth', Account, { idAnggota }).catch(orNobody)
    return found?.userId ?? ''
  }
  getAnggotaById = (idanggota: string) => this.one('vantrel/data/anggota-v2', NewAbsensiModel, { idanggota })
  /** Whether the register of members has this one. */
  isAnggota = async (idanggota: string) => !!(await this.getAnggotaById(idanggota).catch(orNobody))
}
