import { type ChosenRegions, RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import type { RekapAnggotaSfhModel } from '../models/sertifikat_sfh_model'
import { SfhRepository } from '../services/sfh_repository'

/** Who has taken a course, in the bodies that somebody looks after. */
export class RekapAnggotaSfhControlller {
  private readonly sfhRepository = new SfhRepository()
  /** A kwarda begins with its own people, and may look at those of others. */
  readonly regions = new RegionChoice({
    own: session().user?.hak_edit_tingkatan === 'kwarda' ? 'start' : 'bounds',
    labels: session().user?.hak_edit_tingkatan === 'pangkalan' ? { pangkalan: 'Gudep' } : {},
  })
  readonly filter: Filter<ChosenRegions> = new Filter(new Form(this.regions.fields), () => this.listAnggota.renew())
  readonly listAnggota: PagedList<RekapAnggotaSfhModel> = new PagedList((query) =>
    this.sfhRepository.getListAnggota(this.idKursus, query, this.filter.applied),
  )

  constructor(private readonly idKursus: number) {}
}
