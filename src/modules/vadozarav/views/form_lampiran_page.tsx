/*
 * Shows a form that adds a name, a number, a description and up to four files to one memo. The
 * page gives the memo's id to OwnNota with the right "mayFile", and the form is built inside the
 * function passed as its child. The form's controller is found by the same id, and the footer
 * button runs its addLampiran.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { FormLampiranController } from '../controllers/form_lampiran_controller'
import { OwnNota } from '../nota/components/own_nota'

const TITLE = 'Tambah Lampiran'

/** Files documents with a memo. */
export default function FormLampiranPage({ arg }: { arg: string }) {
  return (
    <OwnNota title={TITLE} id={arg} right="mayFile">
      {() => <Entry id={arg} />}
    </OwnNota>
  )
}

/**
 * Kept apart from the page so that the controller is not asked for until OwnNota calls its child.
 */
function Entry({ id }: { id: string }) {
  const c = useController(FormLampiranController, id)
  const { nama, no_nota, deskripsi, lampirans } = c.form.fields
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.addLampiran} />}>
      <PageBody>
        <CustomTextField field={nama} hint="Masukkan nama" />
        <CustomTextField field={no_nota} hint="Masukkan nomor nota" />
        <CustomTextField field={deskripsi} hint="Masukkan deskripsi" />
        <FileSlotsField field={lampirans} max={4} maxSizeKb={10_000} extensions={['pdf', 'png', 'jpg', 'jpeg']} />
      </PageBody>
    </Page>
  )
}
