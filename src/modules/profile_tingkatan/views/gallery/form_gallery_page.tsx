/*
 * Adds a photo or a video to an organisation's gallery. The page checks the permission first and
 * builds the form only when EditorsOnly calls for it. The kind is chosen first, and the remaining
 * fields appear after that because they depend on it.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { EditorsOnly } from '../../components/editors_only'
import { FormGalleryController } from '../../controllers/form_gallery_controller'
import { GalleryController } from '../../controllers/gallery_controller'
import type { BodyArg } from '../../models/body_arg'

const TITLE = 'Tambah Galeri'

export default function FormGalleryPage({ arg: { id, type } }: { arg: BodyArg }) {
  // The result is not used here. The page asks for the gallery's controller before the form below
  // asks for its own.
  useController(GalleryController, id)
  return (
    <EditorsOnly title={TITLE} accessName="post-galeri-gudep-byid" idSekolah={id} type={type}>
      {() => <FormGallery id={id} />}
    </EditorsOnly>
  )
}

/**
 * An observer, because which fields are drawn depends on c.jenisGaleri, which changes while the
 * form is open.
 */
const FormGallery = observer(function FormGallery({ id }: { id: string }) {
  const c = useController(FormGalleryController, id)
  // Foto and url are never shown together: 'Foto' brings the photo slots, and the other choice
  // brings the text field for the video's address. Title, description and activity are common to
  // both.
  const { jenisGaleri, judul, description, kegiatan, url, foto } = c.form.fields
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.save} />}>
      <PageBody>
        <CustomDropdownString field={jenisGaleri} items={['Foto', 'Video']} />
        {c.jenisGaleri && (
          <>
            <CustomTextField field={judul} hint="masukkan judul galeri" />
            <CustomTextField field={description} hint="Deskripsi" />
            <CustomDropdownSimple field={kegiatan} items={c.listKegiatanRef} />
            {c.jenisGaleri === 'Foto' ? (
              <PhotoSlotsField field={foto} />
            ) : (
              <CustomTextField field={url} hint="Url Video" inputMode="url" />
            )}
          </>
        )}
      </PageBody>
    </Page>
  )
})
