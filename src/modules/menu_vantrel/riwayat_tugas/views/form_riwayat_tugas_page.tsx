/*
 * Draws the form for a new task or for an existing one, depending on whether the route brought a
 * record. The outer component finds the member and the inner one sets up the controller, which
 * needs that member's id before it can be made.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { MemberPage } from '@/members/components/member_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { FormRiwayatTugasController } from '../controllers/form_riwayat_tugas_controller'
import type { RiwayatTugasModel } from '../models/riwayat_tugas_model'

export default function FormRiwayatTugasPage({ arg }: PageProps<'/tambah-riwayat-tugas-page'>) {
  const title = arg ? 'Edit Tugas' : 'Tambah Tugas'
  // No user id is given to MemberPage here, unlike on the list page, because the argument of this
  // route is a task.
  return <MemberPage title={title}>{({ id }) => <FormRiwayatTugas title={title} id={id} edited={arg} />}</MemberPage>
}

type Props = { title: string; id: number; edited?: RiwayatTugasModel }

function FormRiwayatTugas({ title, id, edited }: Props) {
  // The arguments follow the order of the controller's constructor.
  const c = useController(FormRiwayatTugasController, id, edited)
  const { gambar, tugas, tanggal_terima } = c.form.fields
  // Picture and region are left out for an edit, in step with the controller, which makes them
  // optional then and does not send them.
  return (
    <Page title={title} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveForm} />}>
      <PageBody>
        {!edited && <PhotoSlotsField field={gambar} isDocument />}
        <CustomTextField field={tugas} hint="Membangun sikap baik" />
        <CustomDateField field={tanggal_terima} hint="17 Agustus 2023" />
        {!edited && <RegionFields choice={c.region} />}
      </PageBody>
    </Page>
  )
}
