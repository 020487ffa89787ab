import { beginWithOwn, type ChosenRegions, RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { CountedList } from '@/state/counted_list'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import type { PageQuery } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import type { LaporanAnggotaKbModel, LaporanKbModel } from '../models/laporan_model'
import { KaryaBaktiRepository } from '../services/karya_bakti_repository'

/** The reports of the community service that runs now, in the bodies that somebody looks after. */
export class LaporanKbController {
  private readonly repository = new KaryaBaktiRepository()
  readonly event = new Remote(this.repository.getEvent)
  readonly regions = new RegionChoice({
    own: 'bounds',
    labels: session().user?.hak_edit_tingkatan === 'pangkalan' ? { pangkalan: 'Gudep' } : {},
  })
  readonly filter: Filter<ChosenRegions> = new Filter(new Form(this.regions.fields), () => this.laporan.list.renew())
  readonly laporan: CountedList<LaporanAnggotaKbModel, LaporanKbModel | undefined> = new CountedList((query) =>
    this.getListLaporan(query),
  )

  constructor() {
    beginWithOwn(this.filter, this.regions)
  }

  /** The counters are asked for with the first page. */
  private async getListLaporan(query: PageQuery) {
    const { repository, filter } = this
    const { id } = this.event.value ?? (await repository.getEvent())
    const [rows, counts] = await Promise.all([
      repository.getListLaporan(id, query, filter.applied),
      // The reports can be decided about without the counters.
      query.page === 1 ? repository.getSumData(id, filter.applied).catch(() => undefined) : undefined,
    ])
    // Not every row has a number, or says to which event it belongs, and a verdict has to.
    const known = rows.map((row) => ({ ...row, id: row.laporanId || row.peserta_kb_id, event_kb_id: id }))
    return { rows: known, counts }
  }
}
