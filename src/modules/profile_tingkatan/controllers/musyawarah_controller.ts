import type { AnyForm } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { getTimeNow } from '@/utils/clock'
import { Nav } from '@/utils/navigation'
import { type Mode, type MusdaData, musyawarah } from '../models/musda_data'
import { MusyawarahRepository } from '../services/musyawarah_repository'
import { HeaderController } from './header_controller'

export const isUpcoming = ({ date }: MusdaData) => !!date && date > getTimeNow()

/** The meetings at which a headquarters elects its board. It has to be opened where the header is known. */
export class MusyawarahController {
  private readonly repository = new MusyawarahRepository()
  readonly listMusyawarah = new Remote(async () => (this.regionId ? this.repository.getMusyawarah(this.path) : []))

  constructor(
    private readonly idSekolah: string,
    private readonly mode: Mode,
  ) {}

  /** The next meeting is planned once the last one is over. */
  get showButtonAdd() {
    return !!this.regionId && !!this.listMusyawarah.value && !this.listMusyawarah.value.some(isUpcoming)
  }

  save(form: AnyForm, send: () => Promise<unknown>, failure: string) {
    return runAction({ form, run: send, after: Nav.back, failure })
  }

  deleteMusyawarah(meeting: MusdaData) {
    const { id, place } = meeting
    return runAction({
      about: rowIn(this.listMusyawarah, meeting, 'place', 'date'),
      confirm: { title: `Hapus ${musyawarah[this.mode].name} di ${place}?`, isRed: true },
      run: () => this.repository.deleteMusyawarah(this.path, id),
      failure: 'Tidak dapat menghapus musyawarah',
    })
  }

  /** Where the back end keeps them: with the province or regency of the headquarters. */
  get path() {
    return `${musyawarah[this.mode].folder}/${this.regionId}/${this.mode}`
  }
  private get regionId() {
    return Controllers.find(HeaderController, this.idSekolah).header.value?.[musyawarah[this.mode].region]
  }
}
