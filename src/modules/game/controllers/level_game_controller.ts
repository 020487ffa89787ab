import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { GameRepository } from '../services/game_repository'

/** How many a level can give. */
export const STARS = 3

/** A quiz with all its levels: the bar above them adds up the stars of each. */
export class LevelGameController {
  private readonly repository = new GameRepository()
  readonly kategori = new Remote(() => this.repository.getDetailSoal(this.id))
  readonly listLevel = new Remote(() => allPages((query) => this.repository.getListLevelGame(this.id, query)))

  constructor(private readonly id: string) {}

  get totalStar() {
    return (this.listLevel.value ?? []).reduce((total, { score_soal }) => total + score_soal * STARS, 0)
  }

  onRefresh() {
    return Promise.all([this.kategori.reload(), this.listLevel.reload()])
  }
}
