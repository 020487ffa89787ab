import { Repository } from '@/services/repository/repository'

export class IndexRepository extends Repository {
  getCountNotification = async (userId: string) =>
    Number((await this.get('general/notification/count', { userId })).data ?? 0)
}
