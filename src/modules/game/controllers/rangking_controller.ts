import { bodyIds, ownBodies } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import type { Level } from '@/services/repository/tingkatan_list_repository'
import { PagedList } from '@/state/paged_list'
import { GameRepository } from '../services/game_repository'

/** The players of the person's own unit or headquarters, the best first. */
export class RangkingController {
  private readonly repository = new GameRepository()
  readonly rangking = new PagedList(async (query) => {
    const area = this.area ?? (await this.findArea())
    return area ? this.repository.getListRangking(area, query) : []
  })

  constructor(
    private readonly level: Level,
    /** The number of that body, where the profile has it. */
    private readonly area?: string,
  ) {}

  private async findArea() {
    const { user } = session()
    return user && (await bodyIds(ownBodies(user)))[this.level]
  }
}
