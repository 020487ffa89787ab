/*
 * Asks for deposits under the stored user id, or for one whose id is escaped to stay a single path
 * segment.
 */
import { TopUpModel } from '@/models/top_up_model'
import { Preferences } from '@/utils/preferences'
import { Repository } from './repository'

export class RiwayatRepository extends Repository {
  getListData = () => this.list('user/deposit', TopUpModel, { userId: Preferences.getUserId() })
  getDetailById = (id: string) => this.one(`user/deposit/${encodeURIComponent(id)}`, TopUpModel)
}
