import { CustomTextField } from '@/components/forms/custom_text_field'
import { HtmlEditor } from '@/components/forms/html_editor'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import type { BeritaForm } from '../controllers/berita_form'

const MAX_SIZE_MB = 2

/** The picture, the title and the text of an article. */
export const BeritaFields = ({ form: { fields } }: { form: BeritaForm }) => (
  <>
    <PhotoSlotsField field={fields.foto} maxSizeMb={MAX_SIZE_MB} />
    <CustomTextField field={fields.title} hint="Masukkan Judul Berita" />
    <HtmlEditor field={fields.details} hint="Isi Konten. . ." />
  </>
)
