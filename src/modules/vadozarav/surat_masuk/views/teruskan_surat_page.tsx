/*
 * Lets the user pick the departments a letter is handed on to and sends it there, with the choice
 * kept in the controller's form and not in the page.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownMultiple } from '@/components/forms/custom_dropdown_multiple'
import { Page, PageBody } from '@/components/frame/page'
import { OwnLetter } from '../components/own_letter'
import type { TujuanController } from '../controllers/tujuan_controller'

const TITLE = 'Teruskan Surat'

/** Hands a letter on to departments. */
export default function TeruskanSuratPage({ arg }: { arg: string }) {
  return (
    <OwnLetter title={TITLE} id={arg} right="mayForward">
      {(_, c) => <Departments c={c} />}
    </OwnLetter>
  )
}

/**
 * Being an observer matters here: the button depends on the field's value and has to follow it. It
 * is disabled while no department is chosen, and can be enabled from the start where the only
 * department was filled in by loading.
 */
const Departments = observer(function Departments({ c }: { c: TujuanController }) {
  const { bidang } = c.form.fields
  return (
    <Page
      title={TITLE}
      footer={<CustomButtonPrimary label={TITLE} enabled={bidang.value.length > 0} onPressed={c.teruskanSurat} />}
    >
      <PageBody>
        <CustomDropdownMultiple field={bidang} items={c.bidang} />
      </PageBody>
    </Page>
  )
})
