import { Repository } from '@/services/repository/repository'
import { MultiPangkalanModel } from '../models/multi_pangkalan_model'

export class MultiPangkalanRepository extends Repository {
  getListKeanggotaan = (anggotaId: number) => this.list(`multi/list-keanggotaan/${anggotaId}`, MultiPangkalanModel)
}
