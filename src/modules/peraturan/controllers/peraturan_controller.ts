import { PagedTabs } from '@/state/paged_tabs'
import { Remote } from '@/state/remote'
import { PeraturanRepository } from '../services/peraturan_repository'

const LIMIT = 15

/** The regulations, a list for each category that the back end names. */
export class PeraturanController {
  readonly peraturanRepository = new PeraturanRepository()
  readonly categories = new Remote(this.peraturanRepository.getKategoriBerkas)
  readonly lists = new PagedTabs(this.peraturanRepository.getListBerkas, LIMIT)
}
