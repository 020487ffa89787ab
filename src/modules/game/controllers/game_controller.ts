/*
 * Holds what the games' index shows as separately loaded values and lists, of which only the
 * quizzes depend on the chosen subject.
 */
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { GameRepository } from '../services/game_repository'

export const allSubjects = { id: '', name: 'Semua Kategori' }

/** The player's points and played levels, and the quizzes there are. */
export class GameController {
  /**
   * Has to stay above the other fields: points and riwayat read its methods while the instance is
   * being built.
   */
  private readonly repository = new GameRepository()
  readonly points = new Remote(this.repository.getMyPoint)
  readonly riwayat = new PagedList(this.repository.getRiwayatGame)
  readonly subjects = new Remote(async () => [allSubjects, ...(await this.repository.getCategoryReferensi())])
  subject = allSubjects
  readonly kategori = new PagedList((query) => this.repository.getCategoryGame(this.subject.id, query))

  chooseSubject(subject: typeof allSubjects) {
    // Set before the renewal, because the query of kategori reads the subject's id when it runs.
    this.subject = subject
    this.kategori.renew()
  }
}
