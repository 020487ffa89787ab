import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PageFor } from '@/components/pages/page_for'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { mayOrganise } from '../../controllers/hak_kelola'
import { UnggahPetaController } from '../../controllers/unggah_kegiatan_controller'

export default function GiatTambahPeta({ arg: id }: { arg: number }) {
  return <PageFor isOpen={mayOrganise}>{() => <TambahPeta id={id} />}</PageFor>
}

const TambahPeta = observer(function TambahPeta({ id }: { id: number }) {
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
