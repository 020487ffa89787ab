/*
 * Lets an organiser edit the questions of an activity as one text, a line for each. RemotePage
 * waits for c.isi, whose load also fills the form with the stored questions; the field lives
 * outside that remote, so it must not be shown before.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { useController } from '@/state/registry'
import { FormKegiatanController } from '../controllers/formulir_controller'

const TITLE = 'Formulir Pendaftaran'

export default function AddFormulirPage({ arg: feedKey }: { arg: string }) {
  const c = useController(FormKegiatanController, feedKey)
  return (
    <RemotePage title={TITLE} data={c.isi}>
      {() => (
        <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.simpan} />}>
          <PageBody>
            <CustomTextField multiline field={c.form.fields.pertanyaan} infoText="Satu pertanyaan per baris" />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}
