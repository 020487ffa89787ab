/*
 * Lists the outgoing letters in tabs and leads on to a single letter, to a new one and to the
 * incoming letters. The controller loads the lists, while the roles of the office decide which
 * tabs are shown and which state each row gets. Opening a letter and going on to the incoming ones
 * both pass through a permission check first.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { LetterList } from '../../components/letter_list'
import { openLetter } from '../../controllers/open_letter'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { isVadozaravUser, office } from '../../office'
import { stateOf } from '../../rights'
import { SuratKeluarItem } from '../components/surat_keluar_item'
import { SuratKeluarController, tabsFor } from '../controllers/surat_keluar_controller'

const TITLE = 'Surat Keluar'

export default function SuratKeluarPage() {
  return <PageFor title={TITLE}>{() => <Letters />}</PageFor>
}

const Letters = observer(function Letters() {
  const { letters } = useController(SuratKeluarController)
  const { roles, isKwartir } = office()
  const add = () => Nav.to('/add-surat-keluar-page')
  // The navigation sits in the callback, so nothing opens unless definePermissions calls it.
  const open = ({ id }: SuratKeluarModel) =>
    PermissionsMenuUtils.definePermissions('get-api-vadozarav-detail-surat-keluar', () =>
      openLetter('/detail-surat-keluar-page', id),
    )
  // The button to add asks for the same two conditions as the page it opens does for a new letter.
  // Keep them alike, or the button leads to a page that denies access.
  return (
    <Page
      title={TITLE}
      action={isVadozaravUser() && isKwartir && <CustomButtonAction label="Tambah" icon="add" onPressed={add} />}
    >
      <LetterList
        lists={letters}
        tabs={tabsFor(roles)}
        empty="Belum ada surat keluar"
        showSearchButton
        targetKeys={['surat/keluar-cari', 'surat/keluar-filter']}
        onNext={() =>
          PermissionsMenuUtils.definePermissions('get-api-vadozarav-get-surat-masuk', () => Nav.to('/surat-masuk-page'))
        }
        row={(surat) => <SuratKeluarItem surat={surat} state={stateOf(roles, surat.posisi)} onTap={open} />}
      />
    </Page>
  )
})
