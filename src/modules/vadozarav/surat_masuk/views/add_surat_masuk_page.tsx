/*
 * Shows the form for an incoming letter, empty for a new one and filled in for an existing one.
 * The argument decides which check comes first: the right to change this letter, or the office's
 * right to register letters. Both ways end in the same form component, whose controller gets the
 * id, loads the fields and does the sending.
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
import { digitsOnly } from '@/utils/input_formatters'
import { mayRegister } from '../../office'
import { OwnLetter } from '../components/own_letter'
import { AddSuratMasukController } from '../controllers/add_surat_masuk_controller'

/**
 * Months count from 0 in Date, so this runs from 1 January 1971 to 1 January 2100. Both date
 * fields get the same range.
 */
const days = { start: new Date(1971, 0, 1), end: new Date(2100, 0, 1) }

export default function AddSuratMasukPage({ arg }: { arg?: string }) {
  const title = `${arg ? 'Edit' : 'Tambah'} Surat Masuk`
  // An existing letter carries its own rights, so mayChange is asked of it. A new one has none
  // yet, and the office is asked instead, with the page of denied access as the other outcome.
  if (arg)
    return (
      <OwnLetter title={title} id={arg} right="mayChange">
        {() => <LetterForm title={title} id={arg} />}
      </OwnLetter>
    )
  return <PageFor title={title}>{() => (mayRegister() ? <LetterForm title={title} /> : <DenyAccessPage />)}</PageFor>
}

const LetterForm = observer(function LetterForm({ title, id }: { title: string; id?: string }) {
  // The id decides in the controller between changing and creating, so it must be passed on for an
  // existing letter; left out, the same form would create a second one. The send method uses this
  // but is passed to the button bare, so it relies on getting a controller with bound methods.
  const c = useController(AddSuratMasukController, id)
  // The option lists are read inside the inner function, which needs the loaded fields. By then
  // load has set both lists, as it does so before returning the form.
  return (
    <RemotePage title={title} data={c.form}>
      {({ fields }) => (
        <Page title={title} footer={<CustomButtonPrimary label="Kirim" onPressed={c.send} />}>
          <PageBody>
            <CustomTextField field={fields.asal_surat} hint="Masukkan Asal Surat" />
            <CustomTextField field={fields.no_surat} hint="Masukkan Nomor Surat" />
            <CustomDateField field={fields.tanggal_surat} hint="Pilih Tanggal Surat" {...days} />
            <CustomTextField field={fields.perihal_surat} hint="Masukkan Perihal" />
            <CustomDateField field={fields.tanggal_surat_masuk} hint="Pilih Tanggal Surat Masuk" {...days} />
            <CustomTextField field={fields.ringkasan_surat} hint="Masukkan Ringkasan Surat" multiline />
            <CustomDropdownSimple field={fields.sifat} items={c.sifat} />
            <CustomDropdownSimple field={fields.klasifikasi} items={c.klasifikasi} />
            <CustomTextField
              field={fields.no_whatsapp}
              hint="Masukkan Nomor WhatsApp"
              inputMode="numeric"
              maxLength={16}
              inputFormatters={[digitsOnly]}
            />
            <FileSlotsField field={fields.lampiran} max={5} isMaxOfNew maxSizeKb={2000} withCamera />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
