import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/routes'
import { FormBantuanController } from '../../controllers/form_bantuan_controller'

/** A pasted number keeps its last digits: what people write between them goes first. */
const nomorTelepon = (text: string) => text.replace(/[^\d+]/g, '').slice(0, 15)

export default observer(function FormGiatBantuanPage({ arg }: PageProps<'/form-giat-bantuan-page'>) {
  const c = useController(FormBantuanController, arg.acara, arg.bantuan)
  const { nama, nomor, deskripsi } = c.form.fields
  return (
    <Page
      title={c.isEdit ? 'Edit Nomor Darurat' : 'Tambah Nomor Darurat'}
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
