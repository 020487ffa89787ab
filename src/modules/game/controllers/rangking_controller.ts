import { PagedList } from '@/state/paged_list'
import { GameRepository } from '../services/game_repository'

/** The players of a unit or headquarters, the best first. */
export class RangkingController {
  private readonly repository = new GameRepository()
  readonly rangking = new PagedList((query) => this.repository.getListRangking(this.area, query))

  constructor(private readonly area: string) {}
}
