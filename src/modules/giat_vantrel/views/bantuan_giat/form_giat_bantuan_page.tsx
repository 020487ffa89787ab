/*
 * Shows the form with which organisers add or change an emergency contact. DalamAcara, told to let
 * in only admins, stands around it, and FormBantuanController holds the fields and saves them.
 * Whether a contact came with the argument decides between the two titles.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DalamAcara } from '../../component/dalam_acara'
import { FormBantuanController } from '../../controllers/form_bantuan_controller'
import { teleponIn } from '../../controllers/giat_bantuan_controller'

/** Of what is pasted, the first number: without what people write between its digits. */
const nomorTelepon = (text: string) => (teleponIn(text) ?? text.replace(/[^\d+]/g, '')).slice(0, 15)

type Props = PageProps<'/form-giat-bantuan-page'>

export default function FormGiatBantuanPage({ arg }: Props) {
  return (
    <DalamAcara onlyAdmin acara={arg.acara} title={titleOf(arg)}>
      {() => <Isian arg={arg} />}
    </DalamAcara>
  )
}

/**
 * Used twice, for DalamAcara and for the page within it, so that the title stays the same when one
 * gives way to the other.
 */
const titleOf = ({ bantuan }: Props['arg']) => (bantuan ? 'Edit Nomor Darurat' : 'Tambah Nomor Darurat')

const Isian = observer(function Isian({ arg }: Props) {
  const c = useController(FormBantuanController, arg.acara.id, arg.bantuan)
  // What is typed as nomor passes through nomorTelepon: where teleponIn finds no number, "0812-34
  // ab" becomes "081234". Either way at most 15 characters remain.
  const { nama, nomor, deskripsi } = c.form.fields
  return (
    <Page
      title={titleOf(arg)}
      footer={
        <CustomButtonPrimary
          label={c.isEdit ? 'Simpan Perubahan' : 'Simpan'}
          enabled={c.isFilled}
          onPressed={c.simpan}
        />
      }
    >
      <PageBody>
        <CustomTextField field={nama} hint="Masukkan Nama Darurat" infoText="Keamanan, Kesehatan, dll" />
        <CustomTextField field={nomor} hint="Masukkan Nomor Darurat" inputMode="tel" inputFormatters={[nomorTelepon]} />
        <CustomTextField field={deskripsi} hint="Masukkan Deskripsi Darurat" />
      </PageBody>
    </Page>
  )
})
