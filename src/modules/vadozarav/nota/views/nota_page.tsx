/*
 * Lists memos of one kind in tabs and opens the one that is tapped. The route fixes the kind,
 * which selects the title, the controller with its lists, and how a memo is opened. The list
 * component gets the lists and tabs, and each row gets its state from the roles of the current
 * office and the position of the memo.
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
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { isVadozaravUser, office } from '../../office'
import { stateOf } from '../../rights'
import { NotaItem } from '../components/nota_item'
import { NotaController, type NotaKind, tabs } from '../controllers/nota_controller'

const titles = { dinas: 'Nota', pimpinan: 'Nota Pimpinan', biro: 'Nota' }

export default function NotaPage({ kind }: { kind: NotaKind }) {
  return <PageFor title={titles[kind]}>{() => <Memos kind={kind} />}</PageFor>
}

const Memos = observer(function Memos({ kind }: { kind: NotaKind }) {
  const { letters } = useController(NotaController, kind)
  const { roles, isKwartir } = office()
  // Only this kind can offer the button to add a memo. The other two conditions are those that the
  // add page checks itself, so the button does not lead to a denied page.
  const isDinas = kind === 'dinas'
  const add = () => Nav.to('/add-nota-page')
  const show = ({ id }: SuratNotaModel) => openLetter('/detail-nota-page', id)
  // A memo of the kind 'dinas' opens directly. For 'pimpinan' and 'biro' the opening is handed to
  // the permission check as a callback.
  const open = (nota: SuratNotaModel) =>
    isDinas
      ? show(nota)
      : PermissionsMenuUtils.definePermissions('get-api-vadozarav-detail-surat-masuk', () => show(nota))
  return (
    <Page
      title={titles[kind]}
      action={
        isDinas && isKwartir && isVadozaravUser() && <CustomButtonAction label="Tambah" icon="add" onPressed={add} />
      }
    >
      <LetterList
        lists={letters}
        tabs={tabs}
        empty="Belum ada nota"
        showSearchButton
        row={(nota) => <NotaItem nota={nota} state={stateOf(roles, nota.posisi)} onTap={open} />}
      />
    </Page>
  )
})
