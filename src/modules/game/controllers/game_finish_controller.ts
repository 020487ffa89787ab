import { Remote } from '@/state/remote'
import { doubtShown } from '@/state/shown'
import { GameRepository } from '../services/game_repository'

/** Ends a play, and tells what it has brought. */
export class GameFinishController {
  private readonly repository = new GameRepository()
  readonly hasil = new Remote(() => this.finishGame(), { isOnce: true })
  readonly listRekomen = new Remote(() => this.repository.rekomenGame(this.hasil.value?.kategori_pelajaran_id ?? ''))

  /** The result of an earlier play of this level may still stand open, on another page. */
  constructor(
    private readonly levelId: string,
    readonly page: string,
  ) {}

  private async finishGame() {
    const hasil = await this.repository.finishGame(this.levelId)
    // The points, the stars of the level and the played levels stand on the pages below.
    doubtShown(true)
    return hasil
  }
}
