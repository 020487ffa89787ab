/*
 * Draws the form for a new or changed unit, for managers only. The form component is made inside
 * the callback given to ManagersOnly, and it is there that the controller is asked for. Inputs
 * work on the controller's fields, and the footer button starts its save.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTextFieldSuggestion } from '@/components/forms/custom_text_field_suggestion'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { ManagersOnly } from '../components/managers_only'
import { AddSakaSakoController } from '../controllers/add_saka_sako_controller'
import { bases } from '../models/saka_sako_model'

/** Makes a specialised unit, or changes the one with this id. */
export default function AddSakaSakoPage({ arg: id }: { arg?: number }) {
  // Compared with undefined, as `isEdit` does in the controller, so an id of 0 would still mean an
  // edit.
  const title = id === undefined ? 'Buat SAKA / SAKO' : 'Edit SAKA / SAKO'
  return <ManagersOnly title={title}>{() => <AddSakaSako id={id} title={title} />}</ManagersOnly>
}

const AddSakaSako = observer(function AddSakaSako({ id, title }: { id?: number; title: string }) {
  const c = useController(AddSakaSakoController, id)
  const { basis, nama, kode, ketua, nomorSk, alamat, sk, foto } = c.form.fields
  // Built once for both cases below. The headquarters are shown but disabled: they follow from the
  // session and are not part of `c.form`. `bases` is a readonly list, so the dropdown gets a copy.
  const form = (
    <Page title={title} footer={<CustomButtonPrimary label="Simpan" onPressed={c.onSaveSakaSako} />}>
      <PageBody>
        <CustomTextField field={c.headquarters} enabled={false} />
        <CustomDropdownSimple field={basis} items={[...bases]} />
        <CustomTextField field={nama} hint="Nama" />
        <CustomTextField field={kode} hint="Kode" />
        <CustomTextFieldSuggestion
          field={ketua}
          hint="Nama Ketua"
          suggestionsCallback={c.suggest}
          onSelected={c.chooseKetua}
        />
        <CustomTextField field={nomorSk} hint="SK" />
        <CustomTextField field={alamat} hint="Alamat" multiline />
        <FileSlotsField field={sk} />
        <FileSlotsField field={foto} />
      </PageBody>
    </Page>
  )
  // Just an edit waits for `c.unit`, as a new unit has no id to load. The callback ignores the
  // loaded unit because `load` has already put it into the fields.
  return c.isEdit ? (
    <RemotePage title={title} data={c.unit}>
      {() => form}
    </RemotePage>
  ) : (
    form
  )
})
