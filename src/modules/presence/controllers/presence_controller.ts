import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { PresenceRepository } from '../services/presence_repository'

/** So many meetings of a day stand in the strip at first. */
const FIRST = 5

/** The meetings that a unit has on one day, "yyyy-MM-dd". */
export class PresenceController {
  private readonly repository = new PresenceRepository()
  readonly listMeet = new PagedList((query) => this.repository.getListMeet(this.unit, this.day, query), FIRST)

  constructor(
    private readonly unit: string,
    private readonly day: string,
  ) {}
}

/** How often the signed-in member came. */
export class MemberReportController {
  readonly memberReport = new Remote(new PresenceRepository().getReportMember)
}
