/*
 * Holds the two optional criteria that narrow a list, an award and a status, and joins them in a
 * filter that is given the callback for applying. A loader spreads `asked` into its query; the ids
 * come from what the filter has applied, not from what the fields hold at that moment.
 */
import { Filter } from '@/state/filter'
import { Field, Form, optional } from '@/state/form'
import type { PenghargaanModel } from '../models/penghargaan_model'

export type Status = { id: string; name: string }

export const listStatus: Status[] = [
  { id: '', name: 'Semua' },
  { id: 'pengajuan_dibuat', name: 'Proses' },
  { id: 'need_pertimbangan', name: 'Perlu Pertimbangan' },
  { id: 'approved', name: 'Memenuhi Syarat' },
  { id: 'rejected', name: 'Tidak Memenuhi Syarat' },
]

/** What narrows a list of proposals. */
export class AwardFilter {
  readonly penghargaan = new Field<PenghargaanModel | undefined>('Penghargaan', undefined, optional)
  readonly status = new Field<Status | undefined>('Status', undefined, optional)
  readonly filter: Filter<{ penghargaan?: PenghargaanModel; status?: Status }>

  constructor(onApply: () => unknown) {
    this.filter = new Filter(new Form({ penghargaan: this.penghargaan, status: this.status }), onApply)
  }

  get asked() {
    const { penghargaan, status } = this.filter.applied
    // A criterion that was not applied gives undefined as its id.
    return { penghargaan_id: penghargaan?.id, status: status?.id }
  }
}
