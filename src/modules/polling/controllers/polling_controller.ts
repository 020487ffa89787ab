import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { PollingRepository } from '../services/polling_repository'

const LIMIT = 5

/** The polls of everybody, and the person's own. */
export class PollingController {
  private readonly pollingRepository = new PollingRepository()
  readonly polling = new PagedList(this.pollingRepository.getListPolling, LIMIT)
  readonly myPolling = new PagedList(this.pollingRepository.getListMyPolling, LIMIT)

  reload() {
    for (const list of [this.polling, this.myPolling]) if (list.isKnown) list.refresh()
  }
}

/** After each change, also one that nobody has answered: it may have been made. */
export function reloadPolling() {
  if (Controllers.isRegistered(PollingController)) Controllers.find(PollingController).reload()
}
