import { PagedList } from '@/state/paged_list'
import { SfhRepository } from '../services/sfh_repository'

/** The certificates of whoever is signed in. */
export class SertifikatSfhControlller {
  readonly listSertifikat = new PagedList(new SfhRepository().getListSertifikat)
}
