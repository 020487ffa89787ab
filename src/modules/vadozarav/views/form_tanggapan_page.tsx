/*
 * Shows the form in which one memo is answered with a text and pictures. OwnNota gets the memo's
 * id and the right "mayRespond", and the form is built inside its child function. The controller
 * is looked up by the same id.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { FormTanggapanController } from '../controllers/form_tanggapan_controller'
import { OwnNota } from '../nota/components/own_nota'

const TITLE = 'Beri Tanggapan'

/** Answers a memo. */
export default function FormTanggapanPage({ arg }: { arg: string }) {
  return (
    <OwnNota title={TITLE} id={arg} right="mayRespond">
      {() => <Response id={arg} />}
    </OwnNota>
  )
}

function Response({ id }: { id: string }) {
  const c = useController(FormTanggapanController, id)
  // The fields belong to the nested c.tanggapan, while the button calls approveNota on the outer
  // controller.
  const { tanggapan, gambar } = c.tanggapan.form.fields
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Kirim" onPressed={c.approveNota} />}>
      <PageBody>
        <CustomTextField field={tanggapan} hint="Masukkan tanggapan disini" multiline />
        <PhotoSlotsField field={gambar} isDocument />
      </PageBody>
    </Page>
  )
}
