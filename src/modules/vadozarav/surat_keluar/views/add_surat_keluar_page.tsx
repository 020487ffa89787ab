/*
 * Shows the form for a new outgoing letter, or for an existing one when the route brings its
 * number. Access is decided twice: the page looks at the office before the form is mounted, and
 * the form asks its controller once its data is there. The controller owns the fields, the choices
 * for the dropdowns and the sending; the components here bind them to inputs.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { PageFor } from '@/components/pages/page_for'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { isVadozaravUser, office } from '../../office'
import { TemplateField, TemplateLink } from '../components/template_field'
import { AddSuratKeluarController } from '../controllers/add_surat_keluar_controller'

/**
 * Months count from zero, so the date can be picked from 1 January 1971 to 1 January 2100, in
 * local time.
 */
const days = { start: new Date(1971, 0, 1), end: new Date(2100, 0, 1) }

/**
 * With a number the office is not looked at here, and the decision is left to the controller's
 * mayWrite in LetterForm. Without one, both the user and the office must qualify. The check is a
 * function, so it runs when PageFor calls its child and not before.
 */
export default function AddSuratKeluarPage({ arg }: { arg?: string }) {
  const title = `${arg ? 'Edit' : 'Tambah'} Surat Keluar`
  // A letter may come back to an office that writes no new ones.
  const mayWrite = () => !!arg || (isVadozaravUser() && office().isKwartir)
  return (
    <PageFor title={title}>{() => (mayWrite() ? <LetterForm title={title} id={arg} /> : <DenyAccessPage />)}</PageFor>
  )
}

const LetterForm = observer(function LetterForm({ title, id }: { title: string; id?: string }) {
  // An undefined id stands for a new letter.
  const c = useController(AddSuratKeluarController, id)
  // The dropdowns fall back to an empty list while the references are undefined, so the form can
  // be drawn without them.
  return (
    <RemotePage title={title} data={c.form}>
      {({ fields }) =>
        c.mayWrite ? (
          <Page title={title} footer={<CustomButtonPrimary label="Kirim" onPressed={c.onCreate} />}>
            <PageBody>
              <CustomTextField field={fields.perihal} hint="Masukkan Perihal" />
              <CustomDropdownSimple field={fields.bidang} items={c.references?.bidang ?? []} />
              <CustomDateField field={fields.tanggal} hint="Pilih Tanggal Surat Keluar" {...days} />
              <CustomTextField field={fields.ringkasan} hint="Masukkan Ringkasan Surat" multiline />
              <CustomTextField field={fields.tujuan} hint="Masukkan Tujuan" multiline />
              <CustomTextField field={fields.tembusan} hint="Masukkan Tembusan" multiline />
              <CustomDropdownSimple field={fields.sifat} items={c.references?.sifat ?? []} />
              <CustomDropdownSimple field={fields.klasifikasi} items={c.references?.klasifikasi ?? []} />
              <CustomDropdownSimple field={fields.penandaTangan} items={c.signatories} />
              <CustomDropdownSimple field={fields.jenis} items={c.references?.jenis ?? []} />
              <Documents fields={fields} />
            </PageBody>
          </Page>
        ) : (
          <DenyAccessPage />
        )
      }
    </RemotePage>
  )
})

/**
 * The form has no value until it is loaded. NonNullable takes that case away, since Documents is
 * drawn only with fields at hand.
 */
type Fields = NonNullable<AddSuratKeluarController['form']['value']>['fields']

/**
 * An observer of its own, because it reads the chosen kind of letter: the link to the template
 * follows that choice.
 */
const Documents = observer(function Documents({ fields: { jenis, template, lampiran } }: { fields: Fields }) {
  // Without a chosen kind the empty object leaves template_url undefined. The link is then left
  // out, while both upload fields stay.
  const { template_url } = jenis.value ?? {}
  return (
    <>
      {template_url && <TemplateLink address={template_url} />}
      <TemplateField field={template} />
      <FileSlotsField field={lampiran} max={5} isMaxOfNew maxSizeKb={2000} />
    </>
  )
})
