/*
 * Adds or edits one facility of an organisation, depending on whether the route brought oldData.
 * The outer page picks the permission key and lets EditorsOnly decide, and the form with its
 * controller is built only once EditorsOnly calls the function it was given.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { useController } from '@/state/registry'
import { digitsOnly } from '@/utils/input_formatters'
import type { PageProps } from '@/utils/route'
import { EditorsOnly } from '../../components/editors_only'
import { ProfileTingkatanController } from '../../controllers/profile_tingkatan_controller'
import { SaranaController } from '../../controllers/sarana_controller'

type Props = PageProps<'/edit-gudep-facility'>

const titleOf = ({ oldData }: Props['arg']) => `${oldData ? 'Edit' : 'Tambah'} Prasarana`

export default function EditGudepFacilityPage({ arg }: Props) {
  const { idSekolah, oldData } = arg
  // Called for its effect alone, since nothing here uses the result. The outer page renders first,
  // so this comes before the form asks for SaranaController.
  useController(ProfileTingkatanController, idSekolah)
  const key = oldData ? 'update-sarpras-gudep-byid' : 'post-sarpras-gudep-byid'
  return (
    <EditorsOnly title={titleOf(arg)} accessName={key} idSekolah={idSekolah}>
      {() => <EditFacility arg={arg} />}
    </EditorsOnly>
  )
}

/**
 * An observer, so that the button follows c.isFilled as the user types.
 */
const EditFacility = observer(function EditFacility({ arg }: Props) {
  // oldData is undefined when a facility is being added.
  const c = useController(SaranaController, arg.idSekolah, arg.oldData)
  const { sarpras, jumlah } = c.form.fields
  return (
    <Page
      title={titleOf(arg)}
      footer={<CustomButtonPrimary label="Simpan" enabled={c.isFilled} onPressed={c.saveSarana} />}
    >
      <PageBody>
        <CustomTextField field={sarpras} hint="Jenis Sarana Prasarana" />
        <CustomTextField field={jumlah} hint="Jumlah" inputMode="numeric" inputFormatters={[digitsOnly]} />
      </PageBody>
    </Page>
  )
})
