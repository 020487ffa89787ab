import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/app_text'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/utils/registry'
import { UnggahPetaController } from '../../controllers/unggah_kegiatan_controller'

export default observer(function GiatTambahPeta({ arg: id }: { arg: number }) {
  const c = useController(UnggahPetaController, id)
  const { peta } = c.form.fields
  return (
    <Page
      title="Tambah Peta"
      footer={<CustomButtonPrimary label="Simpan" enabled={peta.value.length > 0} onPressed={c.simpan} />}
    >
      <PageBody>
        <AppText variant="bodyLarge">Unggah Dokumen berupa JPG, PNG atau PDF</AppText>
        <FileSlotsField field={peta} extensions={['jpg', 'jpeg', 'png', 'pdf']} />
      </PageBody>
    </Page>
  )
})
