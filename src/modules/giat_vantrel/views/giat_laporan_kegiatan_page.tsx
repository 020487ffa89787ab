import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PageFor } from '@/components/pages/page_for'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/routes'
import { mayOrganise } from '../controllers/hak_kelola'
import { UnggahLaporanController } from '../controllers/unggah_kegiatan_controller'

type Props = PageProps<'/giat-laporan-kegiatan'>

export default function GiatlaporanKegiatanPage({ arg }: Props) {
  return <PageFor isOpen={mayOrganise}>{() => <UnggahLaporan arg={arg} />}</PageFor>
}

const UnggahLaporan = observer(function UnggahLaporan({ arg }: Props) {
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
