/*
 * Collects photos for an activity and uploads them together. The picker hands its choice to the
 * form of UnggahFotoController, the page redraws from the foto field, and Simpan submits what is
 * there. With no photo an upload box invites a choice; after that the photos show, with a button
 * to add more.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { FormField } from '@/components/forms/form_field'
import { Page, PageBody } from '@/components/frame/page'
import { About } from '@/components/label/about'
import { showCustomImagePicker } from '@/components/upload/show_custom_image_picker'
import { UploadBox } from '@/components/upload/upload_box'
import { CustomImageFile } from '@/components/widgets/custom_image_file'
import { useController } from '@/state/registry'
import { GaleriKegiatanController } from '../controllers/galeri_kegiatan_controller'
import { UnggahFotoController } from '../controllers/unggah_kegiatan_controller'

export default observer(function GaleriKegiatanPage({ arg: id }: { arg: number }) {
  // Nothing is read from it here: the call only asks the registry for the gallery controller of
  // the same activity.
  useController(GaleriKegiatanController, id)
  // The methods are taken off the controller and called bare, so they must not depend on being
  // called through it.
  const { form, addImage, onCrossIconPressed, submbitGaleri } = useController(UnggahFotoController, id)
  const { foto } = form.fields
  const pick = () => showCustomImagePicker(addImage, { isMultiple: true })
  // Photos are keyed by uri, which must therefore be unique among them. Their spoken numbers come
  // from the position: once the first is removed, the second becomes number 1.
  return (
    <Page
      title="Unggah Foto Kegiatan"
      footer={<CustomButtonPrimary label="Simpan" enabled={foto.value.length > 0} onPressed={submbitGaleri} />}
    >
      <PageBody>
        <FormField field={foto}>
          {foto.value.length === 0 ? (
            <UploadBox text="Pilih Foto dari galeri Anda" maxSizeMb={2} onTap={pick} />
          ) : (
            <>
              {foto.value.map((photo, index) => (
                <About key={photo.uri} value={`${foto.label} ${index + 1}`}>
                  <CustomImageFile file={photo} onDelete={() => onCrossIconPressed(photo)} />
                </About>
              ))}
              <CustomButtonAction label="Tambah Foto" icon="image" onPressed={pick} />
            </>
          )}
        </FormField>
      </PageBody>
    </Page>
  )
})
