/*
 * Keeps the list of managed units, narrowed by a basis, and deletes units from it after a
 * confirmation. The list's query reads `basis` anew whenever it runs, so the chosen option and the
 * requests stay in step.
 */
import type { DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { DirectoryAsset } from '@/constants/directory_asset'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { sorry } from '@/utils/sorry'
import { type Basis, bases, type SakaSakoModel } from '../models/saka_sako_model'
import { SakaSakoRepository } from '../services/saka_sako_repository'

/**
 * The entry for all kinds must stay first, because the controller starts with option 0.
 */
export const basisOptions: DropdownOptionItem[] = [
  { text: 'Semua', code: '' },
  ...bases.map(({ id, name }) => ({ text: name, code: id })),
]

/** The units that the person looks after. */
export class ManageSakaSakoController {
  private readonly repository = new SakaSakoRepository()
  basis = basisOptions[0]
  readonly list = new PagedList((query) =>
    this.repository.getListManageSakaSako((this.basis?.code ?? '') as Basis | '', query),
  )

  choose(basis: DropdownOptionItem) {
    // Set before the renewal, whose query reads it; the other way round could ask for the former
    // basis.
    this.basis = basis
    this.list.renew()
  }

  onDeleteSakaSako(unit: SakaSakoModel) {
    return runAction({
      about: rowIn(this.list, unit, 'name'),
      confirm: { title: 'Apakah yakin ingin menghapus SAKA/SAKO ini?', subTitle: unit.name, textButtonCancel: 'Batal' },
      run: () => this.repository.deleteSakaSako(unit.id),
      success: { message: 'Berhasil menghapus SAKA/SAKO', image: DirectoryAsset.infoSuccess },
      failure: sorry,
    })
  }
}
