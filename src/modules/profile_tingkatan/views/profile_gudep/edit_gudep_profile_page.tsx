/*
 * Edits the school data of a unit. The outer page asks `EditorsOnly` for the right to do so, and
 * only its function child brings in `EditSchool`. That one waits through `RemotePage` for the
 * stored data, then shows the fields of the controller's form, and the button in the footer calls
 * `editProfilePangkalan`.
 */
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { useController } from '@/state/registry'
import { digitsOnly } from '@/utils/input_formatters'
import { EditorsOnly } from '../../components/editors_only'
import { ProfileGudepController } from '../../controllers/profile_gudep_controller'
import { ProfileTingkatanController } from '../../controllers/profile_tingkatan_controller'

const TITLE = 'Edit Profil'

/**
 * The access name is the one that the Edit button of the profile page asks for. Change both
 * together, or the button leads to a page that refuses whoever pressed it.
 */
export default function EditGudepProfilePage({ arg: id }: { arg: string }) {
  useController(ProfileTingkatanController, id)
  return (
    <EditorsOnly title={TITLE} accessName="update-profile-gudep-byid" idSekolah={id}>
      {() => <EditSchool id={id} />}
    </EditorsOnly>
  )
}

/**
 * The form stands inside the function child of `RemotePage`, so it is not drawn before `stored` is
 * handed on.
 */
function EditSchool({ id }: { id: string }) {
  const c = useController(ProfileGudepController, id)
  // The three counts share one set of props and take their label as key, so their labels must
  // differ. `inputMode` merely picks the keyboard; it is the formatter that deals with what is
  // typed or pasted.
  const { fields } = c.form
  return (
    <RemotePage title={TITLE} data={c.stored}>
      {() => (
        <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.editProfilePangkalan} />}>
          <PageBody>
            <CustomTextField field={fields.npsn} hint="0000" />
            <CustomTextField field={fields.kepsek} hint="Siti Rahmawati" />
            <CustomDropdownString field={fields.status_kepemilikan} items={['Negeri', 'Swasta']} />
            <CustomDropdownString field={fields.kurikulum} items={['KTSP', 'Kurikulum 2013', 'Kurikulum 2015']} />
            {[fields.jumlah_guru, fields.jumlah_siswa, fields.jumlah_siswi].map((count) => (
              <CustomTextField
                key={count.label}
                field={count}
                hint="0"
                inputMode="numeric"
                inputFormatters={[digitsOnly]}
              />
            ))}
            <CustomTextField field={fields.sk_pendirian_sekolah} hint="00/" />
            <CustomDateField field={fields.tanggal_sk_pendirian} hint="Pilih Tanggal" />
            <CustomTextField field={fields.sk_ijin_operasional} hint="00/" />
            <CustomDateField field={fields.tanggal_sk_ijin_operasional} hint="Pilih Tanggal" />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}
