/*
 * Asks the server for a user's number of notifications and accepts only whole numbers.
 */
import { Repository } from '@/services/repository/repository'

export class IndexRepository extends Repository {
  async getCountNotification(userId: string) {
    const { data } = await this.get('general/notification/count', { userId })
    // Missing data counts as 0 and "12" as 12, while "abc" becomes NaN and is refused.
    const count = Number(data ?? 0)
    if (!Number.isInteger(count)) throw new Error(`${data} is no count`)
    return count
  }
}
