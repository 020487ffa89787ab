/*
 * Shows the form for a new memo to those who may write one. The page checks this first, and only
 * then does the form component ask for its controller. The controller supplies the fields, the
 * lists for the dropdowns and the sending.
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
import { AddNotaController } from '../controllers/add_nota_controller'

const TITLE = 'Tambah Nota'
/**
 * Months count from 0, so the date can be picked between 1 January 1971 and 1 January 2100.
 */
const days = { start: new Date(1971, 0, 1), end: new Date(2100, 0, 1) }

export default function AddNotaPage() {
  // A function, so that office and user are looked at when PageFor renders its content and not
  // before. Both conditions must hold.
  const mayWrite = () => isVadozaravUser() && office().isKwartir
  return <PageFor title={TITLE}>{() => (mayWrite() ? <NotaForm /> : <DenyAccessPage />)}</PageFor>
}

/**
 * As a component of its own it is mounted only for those who may write, so nobody else loads the
 * references. They are stored before the form is handed over, which means that the dropdowns have
 * their items as soon as the fields appear. At most 5 files are taken, with a size limit of 2000
 * each.
 */
const NotaForm = observer(function NotaForm() {
  const c = useController(AddNotaController)
  return (
    <RemotePage title={TITLE} data={c.form}>
      {({ fields }) => (
        <Page title={TITLE} footer={<CustomButtonPrimary label="Kirim" onPressed={c.onCreate} />}>
          <PageBody>
            <CustomTextField field={fields.perihal} hint="Masukkan Perihal" />
            <CustomDropdownSimple field={fields.bidang} items={c.references?.bidang ?? []} />
            <CustomDateField field={fields.tanggal} hint="Pilih Tanggal Nota" {...days} />
            <CustomTextField field={fields.ringkasan} hint="Masukkan Ringkasan Nota" multiline />
            <CustomDropdownSimple field={fields.sifat} items={c.references?.sifat ?? []} />
            <CustomDropdownSimple field={fields.klasifikasi} items={c.references?.klasifikasi ?? []} />
            <CustomDropdownSimple field={fields.jenis} items={c.references?.jenis ?? []} />
            <FileSlotsField field={fields.files} max={5} maxSizeKb={2000} />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
