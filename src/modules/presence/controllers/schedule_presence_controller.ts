import { Remote } from '@/state/remote'
import type { MeetModel } from '../models/meet_model'
import { PresenceRepository } from '../services/presence_repository'

/** The meetings of a unit in one month; January is 1. */
export class SchedulePresenceController {
  private readonly repository = new PresenceRepository()
  readonly listMeet: Remote<MeetModel[]>

  constructor(unit: string, month: number, year: number) {
    this.listMeet = new Remote(() => this.repository.getListMeetByMonth(unit, month, year))
  }
}
