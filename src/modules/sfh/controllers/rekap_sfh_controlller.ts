import { PagedList } from '@/state/paged_list'
import { SfhRepository } from '../services/sfh_repository'

/** All courses, to search in. */
export class RekapSfhControlller {
  readonly listKursus = new PagedList(new SfhRepository().getListRekap)
}
