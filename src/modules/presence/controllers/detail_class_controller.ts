/*
 * Holds the record of one class, with its members and meetings, loaded by its id.
 */
import { Remote } from '@/state/remote'
import { PresenceRepository } from '../services/presence_repository'

export class DetailClassController {
  private readonly repository = new PresenceRepository()
  readonly detailClass = new Remote(() => this.repository.getDetailClass(this.id))

  constructor(private readonly id: number) {}
}
