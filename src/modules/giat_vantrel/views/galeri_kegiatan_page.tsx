import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/utils/registry'
import { GaleriKegiatanController } from '../controllers/galeri_kegiatan_controller'
import { UnggahFotoController } from '../controllers/unggah_kegiatan_controller'

export default observer(function GaleriKegiatanPage({ arg: id }: { arg: number }) {
  useController(GaleriKegiatanController, id)
  const c = useController(UnggahFotoController, id)
  const { foto } = c.form.fields
  return (
    <Page
      title="Unggah Foto Kegiatan"
      footer={<CustomButtonPrimary label="Simpan" enabled={foto.value.length > 0} onPressed={c.submbitGaleri} />}
    >
      <PageBody>
        <PhotoSlotsField field={foto} max={Number.POSITIVE_INFINITY} maxSizeMb={2} />
      </PageBody>
    </Page>
  )
})
