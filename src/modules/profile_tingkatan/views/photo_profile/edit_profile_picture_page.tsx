/*
 * Lets the editors of an organisation change the pictures of its structure. `EditorsOnly` gets the
 * form as a function, so `EditStructure` and its controller begin only once that function is
 * called and its result rendered.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { EditorsOnly } from '../../components/editors_only'
import { FotoStrukturController } from '../../controllers/foto_struktur_controller'
import { ProfileTingkatanController } from '../../controllers/profile_tingkatan_controller'

const TITLE = 'Edit Struktur Organisasi'

export default function EditProfilePicturePage({ arg: id }: { arg: string }) {
  // The result is not used; the call is there for its effect alone.
  useController(ProfileTingkatanController, id)
  return (
    <EditorsOnly title={TITLE} accessName="post-gudep-struktur-organisasi-byid" idSekolah={id}>
      {() => <EditStructure id={id} />}
    </EditorsOnly>
  )
}

/**
 * An observer, because the button follows `foto`: with no picture chosen it is disabled, with one
 * or more it is enabled.
 */
const EditStructure = observer(function EditStructure({ id }: { id: string }) {
  const { form, save } = useController(FotoStrukturController, id)
  const { foto } = form.fields
  return (
    <Page
      title={TITLE}
      footer={<CustomButtonPrimary label="Simpan" enabled={foto.value.length > 0} onPressed={save} />}
    >
      <PageBody>
        <PhotoSlotsField isDocument field={foto} />
      </PageBody>
    </Page>
  )
})
