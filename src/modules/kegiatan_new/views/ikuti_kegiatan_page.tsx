/*
 * Asks the questions of an activity, one text field each, either for oneself or, with a userId, to
 * correct another participant's answers. The controller decides by that same userId whether it
 * joins the activity or saves for somebody else.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { FormulirController } from '../controllers/formulir_controller'
import { PesertaKegiatanController } from '../controllers/peserta_kegiatan_controller'

export default function IkutiKegiatanPage({ arg: { feedKey, userId } }: PageProps<'/ikuti-kegiatan-form'>) {
  // Whoever changes the answers of a participant comes from the list of them.
  useController(PesertaKegiatanController, feedKey)
  const c = useController(FormulirController, feedKey, userId)
  const title = userId ? 'Edit Formulir' : 'Ikuti Kegiatan'
  // The fields are drawn from the form now in c.form. If new questions turn up while joining, the
  // controller puts a larger form there and the person answers the added ones.
  return (
    <RemotePage title={title} data={c.form}>
      {({ fields }) => (
        <Page title={title} footer={<CustomButtonPrimary label={userId ? 'SIMPAN' : title} onPressed={c.ikuti} />}>
          <PageBody>
            {Object.entries(fields).map(([question, field]) => (
              <CustomTextField key={question} field={field} />
            ))}
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}
