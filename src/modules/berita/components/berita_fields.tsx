/*
 * Puts together the inputs for writing an article, bound to the fields of a form that the caller
 * owns. The caller's own content goes between the title and the text.
 */
import type { ReactNode } from 'react'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { HtmlEditor } from '@/components/forms/html_editor'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import type { BeritaForm } from '../controllers/berita_form'

/**
 * Passed to the photo field as its limit per file, in megabytes.
 */
const MAX_SIZE_MB = 2

type Props = {
  form: BeritaForm
  /** Stands above the text. */
  children?: ReactNode
}

/** The picture, the title and the text of an article. */
export const BeritaFields = ({ form: { fields }, children }: Props) => (
  <>
    <PhotoSlotsField field={fields.foto} maxSizeMb={MAX_SIZE_MB} />
    <CustomTextField field={fields.title} hint="Masukkan Judul Berita" />
    {children}
    <HtmlEditor field={fields.details} hint="Isi Konten. . ." />
  </>
)
