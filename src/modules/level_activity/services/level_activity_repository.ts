import { Repository } from '@/services/repository/repository'
import { PencapaianLevelModel } from '../models/pencapaian_level_model'

export class LevelActivityRepository extends Repository {
  getPencapaianLevel = () => this.list('user-level/list-pencapaian', PencapaianLevelModel)
}
