/*
 * Draws the inputs of a response straight from the form of the given Tanggapan, which also sends
 * it, so nothing is copied here.
 */
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import type { Tanggapan } from '../controllers/tanggapan'

type Props = {
  tanggapan: Tanggapan
  hint: string
  /** Regions and branches can return a letter with it. */
  canReturn?: boolean
}

/**
 * Without canReturn the tick is not drawn, and isBack goes out as the form holds it, false from
 * the start.
 */
export const TanggapanFields = ({ tanggapan: { form }, hint, canReturn }: Props) => (
  <>
    <CustomTextField field={form.fields.tanggapan} hint={hint} multiline />
    <PhotoSlotsField field={form.fields.gambar} maxSizeMb={10} isDocument />
    {canReturn && <CustomTickField field={form.fields.isBack} />}
  </>
)
