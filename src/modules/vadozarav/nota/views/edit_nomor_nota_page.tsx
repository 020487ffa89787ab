/*
 * Lets a person with the right to it change the number of a memo. OwnNota loads the memo and
 * checks the right, and the controller's form already holds the number by then.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { OwnNota } from '../components/own_nota'
import type { TujuanNotaController } from '../controllers/tujuan_nota_controller'

const TITLE = 'Ubah Nomor Nota'

export default function EditNomorNotaPage({ arg }: { arg: string }) {
  return (
    <OwnNota title={TITLE} id={arg} right="mayChangeNumber">
      {(_, c) => <Nomor c={c} />}
    </OwnNota>
  )
}

const Nomor = observer(function Nomor({ c }: { c: TujuanNotaController }) {
  const { no_nota } = c.form.fields
  // If 8 was sent and no answer came, the form may load 8 and look unchanged; `isUnsure` still
  // permits another try. Blanks alone never count as a number. The keyboard's submit key needs the
  // same test, as it bypasses the button.
  const isReady = (no_nota.isChanged || c.isUnsure) && no_nota.value.trim() !== ''
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" enabled={isReady} onPressed={c.editNoNota} />}>
      <PageBody>
        <CustomTextField field={no_nota} hint="Nomor Nota" onSubmitEditing={() => isReady && c.editNoNota()} />
      </PageBody>
    </Page>
  )
})
