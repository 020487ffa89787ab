/*
 * Lists the board of one organisation for one period and runs the actions that change it. The
 * list's load settles the period: one picked through choosePeriode stands, and otherwise the
 * current one from the shared periods is filled in. Deleting takes the row out of the loaded list.
 */
import type { AnyForm } from '@/state/form'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { type Action, runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { PeriodeModel } from '../models/periode_model'
import type { SusunanPengurus } from '../models/susunan_pengurus'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'
import { periods } from './periode_controller'

/** Who holds the offices of an organisation. */
export class UserManagementController {
  private readonly repository = new ProfileTingkatanRepository()
  readonly listSusunanPengurus = new PagedList((query) => this.load(query), 15)
  /** Whose board is listed, and changed: the current one at first. */
  periode?: PeriodeModel = undefined

  constructor(private readonly id: string) {}

  choosePeriode(periode?: PeriodeModel) {
    this.periode = periode
    // The period has to be set first, because load reads it when the list is fetched anew.
    this.listSusunanPengurus.renew()
  }

  save(form: AnyForm, send: () => Promise<unknown>, success: Action<unknown>['success']) {
    return runAction({
      form,
      run: send,
      after: Nav.back,
      success,
      failure: 'Terjadi kesalahan. Silakan coba lagi',
    })
  }

  deleteSusunanPengurus(pengurus: SusunanPengurus) {
    const { id, nama, jabatan } = pengurus
    return runAction({
      about: rowIn(this.listSusunanPengurus, pengurus, 'nama', 'jabatan'),
      confirm: { title: `Hapus ${nama} sebagai ${jabatan}?`, isRed: true },
      run: () => this.repository.deleteSusunanPengurus(this.id, id),
      after: () => this.listSusunanPengurus.remove(pengurus),
    })
  }

  private async load(query: PageQuery) {
    const current = await periods().currentIfKnown()
    // Assigned after the wait, so a period chosen meanwhile is kept. If the current one can't be
    // had, periode stays undefined and the request goes out without a period id.
    this.periode ??= current
    return this.repository.getListSusunanPengurus(this.id, query, this.periode?.id)
  }
}
