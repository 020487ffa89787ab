import type { DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { DirectoryAsset } from '@/constants/directory_asset'
import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { sorry } from '@/utils/sorry'
import { type Basis, bases, type SakaSakoModel } from '../models/saka_sako_model'
import { SakaSakoRepository } from '../services/saka_sako_repository'
import { SakaSakoController } from './saka_sako_controller'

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
    this.basis = basis
    this.list.renew()
  }

  onDeleteSakaSako(unit: SakaSakoModel) {
    return runAction({
      about: rowIn(this.list, unit, 'name'),
      confirm: { title: 'Apakah yakin ingin menghapus SAKA/SAKO ini?', textButtonCancel: 'Batal' },
      run: () => this.repository.deleteSakaSako(unit.id).finally(reloadSakaSako),
      success: { message: 'Berhasil menghapus SAKA/SAKO', image: DirectoryAsset.infoSuccess },
      failure: sorry,
    })
  }
}

/** Also after a write that nobody answered: it may have happened. */
export function reloadSakaSako() {
  if (Controllers.isRegistered(ManageSakaSakoController)) Controllers.find(ManageSakaSakoController).list.reload()
  if (Controllers.isRegistered(SakaSakoController)) Controllers.find(SakaSakoController).units.reload()
}
