import { when } from 'mobx'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'

/** The terms of all boards, the current one first. */
export class PeriodeController {
  private readonly repository = new ProfileTingkatanRepository()
  readonly listPeriode = new Remote(async () => {
    const periods = await this.repository.getListPeriode()
    return periods.sort((one, other) => other.is_active - one.is_active)
  })

  /** What lists ask for while nobody has chosen another one. It is known before most of them are opened. */
  async current() {
    const { listPeriode } = this
    if (listPeriode.error) listPeriode.reload()
    else listPeriode.start()
    await when(() => !!(listPeriode.value || listPeriode.error))
    if (!listPeriode.value) throw new Error(listPeriode.error)
    return listPeriode.value[0]
  }

  /** Lists do without: the back end then goes by a period of its own. */
  currentIfKnown() {
    return this.current().catch(() => undefined)
  }
}

/** The same for all organisations, and for as long as the session lasts. */
export const periods = () => Controllers.put(PeriodeController)
