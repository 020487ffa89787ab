/*
 * Shows the incoming letters in tabs, with search and filter, and a button for a new letter if the
 * office may register one. The controller supplies the lists and the actions, while the state
 * shown in each row is worked out here from the own roles and the letter's position.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Page } from '@/components/frame/page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { LetterList } from '../../components/letter_list'
import { SuratItem } from '../../components/surat_item'
import { mayRegister, ownRoles } from '../../office'
import { incomingStateOf } from '../../rights'
import { SuratMasukController, tabs } from '../controllers/surat_masuk_controller'

const TITLE = 'Surat Masuk'

export default function SuratMasukPage() {
  return <PageFor title={TITLE}>{() => <Letters />}</PageFor>
}

const Letters = observer(function Letters() {
  // Both actions are taken out of the controller and called on their own, though open uses nothing
  // of it beyond the letter it is given.
  const { letters, open, add } = useController(SuratMasukController)
  // Read once per render and used for all rows, instead of once for each letter.
  const roles = ownRoles()
  return (
    <Page
      title={TITLE}
      action={
        mayRegister() && (
          <SowcaseWidgetFunc targetKey="surat/buat">
            <CustomButtonAction label="Tambah" icon="add" onPressed={add} />
          </SowcaseWidgetFunc>
        )
      }
    >
      <LetterList
        lists={letters}
        tabs={tabs}
        empty="Belum ada surat masuk"
        targetKeys={['surat/masuk-cari', 'surat/masuk-filter']}
        row={(surat) => <SuratItem surat={surat} state={incomingStateOf(roles, surat.posisi)} onTap={open} />}
      />
    </Page>
  )
})
