/*
 * Adds an award, or changes the day of an existing one when the route brings an award along.
 * MemberPage supplies the member's id, which together with the award goes to
 * FormPenghargaanController. A new award gets inputs for picture, award and number, an existing
 * one shows its name and number as plain rows, and the date can be filled in either way.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { MemberPage } from '@/members/components/member_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { FormPenghargaanController } from '../controllers/form_penghargaan_controller'
import type { PenghargaanModel } from '../models/penghargaan_model'

export default function FormPenghargaanPage({ arg }: PageProps<'/tambah-penghargaan-kevantrelan-page'>) {
  const title = arg ? 'Edit Penghargaan' : 'Tambah Penghargaan'
  // FormPenghargaan is a component of its own because its controller hook needs the id, which is
  // known only inside this render function, where a hook may not be called.
  return <MemberPage title={title}>{({ id }) => <FormPenghargaan title={title} id={id} edited={arg} />}</MemberPage>
}

type Props = { title: string; id: number; edited?: PenghargaanModel }

function FormPenghargaan({ title, id, edited }: Props) {
  const c = useController(FormPenghargaanController, id, edited)
  const { gambar, penghargaan, no_sk, tanggal_terima } = c.form.fields
  return (
    <Page title={title} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveForm} />}>
      <PageBody>
        {edited ? (
          <RecordRows
            rows={[
              ['Penghargaan', edited.penghargaan?.name],
              ['Nomor SK', edited.no_sk],
            ]}
          />
        ) : (
          <>
            <PhotoSlotsField field={gambar} isDocument />
            <CustomDropdownSimple field={penghargaan} items={c.references} />
            <CustomTextField field={no_sk} hint="00001111" autoCapitalize="characters" />
          </>
        )}
        <CustomDateField field={tanggal_terima} hint="17 Agustus 2023" />
      </PageBody>
    </Page>
  )
}
