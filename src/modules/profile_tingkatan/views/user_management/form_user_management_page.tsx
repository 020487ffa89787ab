/*
 * Adds a member to a board or edits one, with the same form for both. Whether `oldData` is there
 * decides it: the title, the permission asked for and the switch for active members all follow
 * from that. `EditorsOnly` stands before the form, whose controller saves and also feeds the
 * suggestions for the name.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomSwitchField } from '@/components/forms/custom_switch_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTextFieldSuggestion } from '@/components/forms/custom_text_field_suggestion'
import { Page, PageBody } from '@/components/frame/page'
import { useController } from '@/state/registry'
import { digitsOnly } from '@/utils/input_formatters'
import type { PageProps } from '@/utils/route'
import { EditorsOnly } from '../../components/editors_only'
import { FormUserManagementController } from '../../controllers/form_user_management_controller'
import { UserManagementController } from '../../controllers/user_management_controller'

/**
 * Tied to the route, so a change in what the route carries shows up here as a type error.
 */
type Props = PageProps<'/form-management-page'>

const titleOf = ({ oldData }: Props['arg']) => `${oldData ? 'Edit' : 'Tambah'} Pengurus`

export default function FormUserManagementPage({ arg }: Props) {
  const { id, type, oldData } = arg
  // Adding and editing are separate permissions; someone may hold one without the other.
  const key = oldData ? 'update-gudep-susunan-pengurus-byid' : 'post-gudep-susunan-pengurus-byid'
  return (
    <EditorsOnly title={titleOf(arg)} accessName={key} idSekolah={id} type={type}>
      {() => <EditPengurus arg={arg} />}
    </EditorsOnly>
  )
}

function EditPengurus({ arg }: Props) {
  const { id, periode, oldData } = arg
  // Nothing of the result is used here; the form works with the controller below.
  useController(UserManagementController, id)
  // Gets the old data as well, so the form of one member is not asked for in the same way as that
  // of another or an empty one.
  const c = useController(FormUserManagementController, id, periode, oldData)
  // `is_active` is shown only when there is old data, with the name of the period beside it. A new
  // member gets no switch.
  const { no_urut, jabatan, nama, is_active } = c.form.fields
  return (
    <Page title={titleOf(arg)} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveForm} />}>
      <PageBody>
        <CustomTextField
          field={no_urut}
          hint="Masukkan nomor urut"
          inputMode="numeric"
          inputFormatters={[digitsOnly]}
        />
        <CustomTextField field={jabatan} hint="Masukkan jabatan" />
        <CustomTextFieldSuggestion
          field={nama}
          hint="Masukkan nama"
          empty=""
          suggestionsCallback={c.getListSuggestion}
          onSelected={c.select}
        />
        {oldData && <CustomSwitchField field={is_active} infoText={periode?.nama} />}
      </PageBody>
    </Page>
  )
}
