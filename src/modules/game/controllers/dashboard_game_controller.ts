import { Remote } from '@/state/remote'
import { GameRepository } from '../services/game_repository'

export class DashboardGameController {
  readonly games = new Remote(new GameRepository().getMasterGame)
}
