/*
 * Posts a deposit under the stored user id and reads the answer as a TopUpModel; a failed write
 * reaches the caller.
 */
import { TopUpModel } from '@/models/top_up_model'
import { readOne } from '@/state/record'
import { Preferences } from '@/utils/preferences'
import { Repository } from './repository'

export class TopUpRepository extends Repository {
  postTopUp = async (nominal: number, no_transaksi: string) => {
    const userId = Preferences.getUserId()
    return readOne(await this.write('post', 'user/deposit', { userId, nominal, no_transaksi }), TopUpModel.fromJson)
  }
}
