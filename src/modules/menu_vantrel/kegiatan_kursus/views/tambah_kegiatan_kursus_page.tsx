/*
 * Shows the form for an activity record, empty for a new one or with the record from the route.
 * `MemberPage` supplies the member, and the form controller, made from the member's id and that
 * record, owns the fields and the saving. This page only decides which fields appear.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { MemberPage } from '@/members/components/member_page'
import { isPicked } from '@/models/file_model'
import type { UserModel } from '@/models/user_model'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { FormKegiatanKursusController } from '../controllers/form_kegiatan_kursus_controller'
import type { KegiatankursusModel } from '../models/kegiatankursus_model'

/**
 * Id and name are the same word, so the choice is the very text that is sent as `sebagai`.
 */
const roles = ['Panitia', 'Peserta'].map((name) => ({ id: name, name }))

export default function TambahKegiatanKursusPage({ arg }: PageProps<'/edit-kegiatan-kursus-page'>) {
  // Used for the frame of `MemberPage` and again for the form inside it. With a record and a user
  // of the kind 'Muda' it gives 'Edit Kegiatan'; without a user it gives nothing.
  const titleOf = (user?: UserModel) => {
    const kind = user?.jenisAnggota === 'Muda' ? 'Kegiatan' : 'Pendidikan Kevantrelan'
    return user ? `${arg ? 'Edit' : 'Tambah'} ${kind}` : ''
  }
  return (
    <MemberPage title={titleOf}>
      {({ user, id }) => <FormKegiatanKursus title={titleOf(user)} id={id} edited={arg} />}
    </MemberPage>
  )
}

type Props = { title: string; id: number; edited?: KegiatankursusModel }

const FormKegiatanKursus = observer(function FormKegiatanKursus({ title, id, edited }: Props) {
  const c = useController(FormKegiatanKursusController, id, edited)
  const { gambar, kegiatan, tanggal_terima, sebagai, tempat } = c.form.fields
  // The upload slot shows while each held file is a picked one, which also holds for an empty
  // list; a stored picture hides it. The role is tested on `edited` and not on the field:
  // otherwise the choice would vanish as soon as a role was picked. In an edit the activity is
  // plain text and the place is left out, as neither is sent.
  return (
    <Page title={title} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveForm} />}>
      <PageBody>
        {gambar.value.every(isPicked) && <PhotoSlotsField field={gambar} isDocument />}
        {edited ? (
          <RecordRows rows={[[kegiatan.label, edited.kegiatan?.name]]} />
        ) : (
          <CustomDropdownSimple field={kegiatan} items={c.references} />
        )}
        <CustomDateField field={tanggal_terima} hint="17 Agustus 2023" />
        {!edited?.sebagai && <CustomRadioField field={sebagai} choices={roles} />}
        {!edited && <CustomTextField field={tempat} hint="SMP Vantrel 01" />}
      </PageBody>
    </Page>
  )
})
