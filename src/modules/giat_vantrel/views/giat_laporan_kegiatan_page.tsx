/*
 * Uploads the report of an activity. The file slots fill the laporan field of
 * UnggahLaporanController, and Simpan sends it, enabled only while the field holds at least one
 * file. For an edit only the title differs here: 'Ubah Laporan Kegiatan' in place of 'Laporan
 * Kegiatan'.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { UnggahLaporanController } from '../controllers/unggah_kegiatan_controller'

export default observer(function GiatlaporanKegiatanPage({ arg }: PageProps<'/giat-laporan-kegiatan'>) {
  const c = useController(UnggahLaporanController, arg.id)
  const { laporan } = c.form.fields
  return (
    <Page
      title={`${arg.isEdit ? 'Ubah ' : ''}Laporan Kegiatan`}
      footer={
        <CustomButtonPrimary label="Simpan" enabled={laporan.value.length > 0} onPressed={c.uploadLaporanKegiatan} />
      }
    >
      <PageBody>
        <AppText variant="bodyLarge">Unggah laporan giat yang telah dilaksanakan</AppText>
        <FileSlotsField field={laporan} />
      </PageBody>
    </Page>
  )
})
