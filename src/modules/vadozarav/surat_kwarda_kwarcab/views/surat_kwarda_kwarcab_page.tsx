/*
 * Lists outgoing letters under a single tab, using the same controller class and row as the page
 * with several tabs. The roles play no part here, so the rows are given no state.
 */
import { Page } from '@/components/frame/page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { LetterList } from '../../components/letter_list'
import { openLetter } from '../../controllers/open_letter'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { SuratKeluarItem } from '../../surat_keluar/components/surat_keluar_item'
import { SuratKeluarController } from '../../surat_keluar/controllers/surat_keluar_controller'

const TITLE = 'Surat'

/** All outgoing letters in one list. */
export default function SuratKwardaKwarcabPage() {
  return <PageFor title={TITLE}>{() => <Letters />}</PageFor>
}

function Letters() {
  const { letters } = useController(SuratKeluarController)
  // Asks for the same permission as the other list, but opens the shorter detail page.
  const open = ({ id }: SuratKeluarModel) =>
    PermissionsMenuUtils.definePermissions('get-api-vadozarav-detail-surat-keluar', () =>
      openLetter('/detail-surat-kwarda-kwarcab-page', id),
    )
  // The key of the tab is also one of the controller's own, which hands it to the repository as
  // the status.
  return (
    <Page title={TITLE}>
      <LetterList
        lists={letters}
        tabs={{ '': 'Semua' }}
        empty="Belum ada surat"
        showSearchButton
        row={(surat) => <SuratKeluarItem surat={surat} onTap={open} />}
      />
    </Page>
  )
}
