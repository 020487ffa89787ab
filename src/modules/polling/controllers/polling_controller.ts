/*
 * Keeps two lists of polls that load separately, both fed by one repository in pages of five.
 */
import { PagedList } from '@/state/paged_list'
import { PollingRepository } from '../services/polling_repository'

const LIMIT = 5

/** The polls of everybody, and the person's own. */
export class PollingController {
  /**
   * Has to stand above the lists, whose initializers read it.
   */
  private readonly pollingRepository = new PollingRepository()
  readonly polling = new PagedList(this.pollingRepository.getListPolling, LIMIT)
  readonly myPolling = new PagedList(this.pollingRepository.getListMyPolling, LIMIT)
}
