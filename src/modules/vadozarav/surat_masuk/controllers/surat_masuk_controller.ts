/*
 * Supplies the tabbed list of incoming letters and leads from it to a single letter or to the form
 * for a new one. The keys of the tabs are also the status sent with each list request, so changing
 * a key changes the filter and not just a label.
 */
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { LetterLists } from '../../controllers/letter_lists'
import { openLetter } from '../../controllers/open_letter'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { VadozaravRepository } from '../../services/vadozarav_repository'

/** The tabs by what the back end calls them. */
export const tabs = {
  '': 'Semua',
  'Surat Dibaca': 'Sudah dibaca',
  'Surat Telah Diterima': 'Belum dibaca',
  'Surat Disetujui': 'Selesai',
}

export class SuratMasukController {
  private readonly repository = new VadozaravRepository()
  /**
   * The status is spread in last, so the tab wins over a status that the query might carry.
   */
  readonly letters = new LetterLists<keyof typeof tabs, SuratMasukModel>((status, query) =>
    this.repository.getListSuratMasuk({ ...query, status }),
  )

  open({ id }: SuratMasukModel) {
    return PermissionsMenuUtils.definePermissions('get-api-vadozarav-detail-surat-masuk', () =>
      openLetter('/detail-surat-masuk-page', id),
    )
  }
  add() {
    return Nav.to('/add-surat-masuk-page')
  }
}
