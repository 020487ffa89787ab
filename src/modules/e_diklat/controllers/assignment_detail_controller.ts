import { CountedList } from '@/state/counted_list'
import type { AssignmentListUserModel, Counts } from '../models/participant_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** What has been handed in for the task of a session. */
export class AssignmentDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<AssignmentListUserModel, Counts>((query) =>
    this.repository.getAssignmentListUser(this.sesi, query),
  )

  constructor(private readonly sesi: number) {}

  /** The list may have been searched since. */
  find(person: AssignmentListUserModel) {
    return this.people.list.rows.find(({ id }) => id === person.id)
  }

  async updateScoreAssignment(person: AssignmentListUserModel, pengumpulan: number, nilai: number) {
    await this.repository.updateScoreAssignment(pengumpulan, nilai)
    this.people.list.replace({ ...person, nilai })
  }
}
