/*
 * Couples a filter with a paged list and its counts. The list's query reads the applied filter at
 * the moment it runs, and the filter holds the callback that renews the list, so the two refer to
 * each other.
 */
import { CountedList } from '@/state/counted_list'
import { Filter } from '@/state/filter'
import { Field, Form, optional } from '@/state/form'
import type { Counts } from '../models/participant_model'
import type { KontingenModel, RecapMemberListModel } from '../models/recap_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** Who has registered for a training, of all contingents or of one. */
export class MemberRecapController {
  private readonly repository = new EdiklatRepository()
  readonly kontingen = new Field<KontingenModel | undefined>('Kwartir', undefined, optional)
  readonly filter: Filter<{ kontingen: KontingenModel | undefined }> = new Filter(
    new Form({ kontingen: this.kontingen }),
    () => this.people.list.renew(),
  )
  readonly people: CountedList<RecapMemberListModel, Counts> = new CountedList((query) =>
    this.repository.getMemberRecapList(this.diklat, this.filter.applied.kontingen?.id, query),
  )

  constructor(private readonly diklat: number) {}

  getKontingenList(search: string) {
    return this.repository.getListKontingen(this.diklat, search)
  }
  resetFilter() {
    // The order matters: the query reads what has been applied, so applying first would keep the
    // old contingent.
    this.filter.reset()
    this.filter.apply()
  }
}
