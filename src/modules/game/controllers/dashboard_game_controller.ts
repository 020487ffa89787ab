import { cloud } from '@/platform/cloud/cloud'
import { RequestError } from '@/services/repository/request'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { GameRepository } from '../services/game_repository'

export class DashboardGameController {
  readonly games = new Remote(() => new GameRepository().getMasterGame().catch(this.onRefused))

  /** The page is open to everybody, but the back end may ask who is there. */
  private onRefused(error: unknown): never {
    const isUnknown = !cloud.user && error instanceof RequestError && error.status === 401
    // Below the sign-in it may ask once more.
    if (isUnknown && Nav.opened().at(-1)?.name === '/game-dashboard-page') Nav.to('/sign-in-back')
    throw error
  }
}
