/*
 * Collects map files for one event and hands them over to be saved. The file field and the button
 * share the peta field of UnggahPetaController: picking files changes its value, and the observer
 * redraws the button from it.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { UnggahPetaController } from '../../controllers/unggah_kegiatan_controller'

export default observer(function GiatTambahPeta({ arg: id }: { arg: number }) {
  const c = useController(UnggahPetaController, id)
  // The value is a list, so the save button stays disabled at length 0 and is enabled from the
  // first file on.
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
