import { CountedList } from '@/state/counted_list'
import type { AssignmentListUserModel, Counts } from '../models/participant_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** What has been handed in for the task of a session. */
export class AssignmentDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<AssignmentListUserModel, Counts>((query) =>
    this.repository.getAssignmentListUser(this.sesi, query),
  )

  /** The one that was marked last: a list that was searched or loaded again since may not hold it. */
  private marked?: AssignmentListUserModel = undefined

  constructor(private readonly sesi: number) {}

  find(person: AssignmentListUserModel) {
    return [...this.people.list.rows, this.marked].find((one) => one?.id === person.id)
  }

  async updateScoreAssignment(person: AssignmentListUserModel, pengumpulan: number, nilai: number) {
    await this.repository.updateScoreAssignment(pengumpulan, nilai)
    this.marked = { ...person, nilai }
    this.people.list.replace(this.marked)
  }
}
