import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { PageFor } from '@/components/pages/page_for'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { OwnNota } from '../components/own_nota'
import { FormLampiranController } from '../controllers/form_lampiran_controller'

const TITLE = 'Tambah Lampiran'

/** Files documents with a memo. */
export default function FormLampiranPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Entry id={arg} />}</PageFor>
}

function Entry({ id }: { id: string }) {
  const c = useController(FormLampiranController, id)
  const { nama, no_nota, deskripsi, lampirans } = c.form.fields
  return (
    <OwnNota title={TITLE} nota={c.nota} right="mayFile">
      <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.addLampiran} />}>
        <PageBody>
          <CustomTextField field={nama} hint="Masukkan nama" />
          <CustomTextField field={no_nota} hint="Masukkan nomor nota" />
          <CustomTextField field={deskripsi} hint="Masukkan deskripsi" />
          <FileSlotsField field={lampirans} max={4} maxSizeKb={10_000} extensions={['pdf', 'png', 'jpg', 'jpeg']} />
        </PageBody>
      </Page>
    </OwnNota>
  )
}
