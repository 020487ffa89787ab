/*
 * Opens a bottom sheet for entering an application's number and leaves the rest to
 * c.inputNomorAtas, which receives the form, what was seen and the function that closes the sheet.
 */
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Seen } from '@/state/seen'
import { type DetailAtasController, numberForm } from '../controllers/detail_atas_controller'

/** The number that a member of the programme carries. */
export function showNumberSheet(c: DetailAtasController) {
  // A fresh form is made per opening, so a number typed before cancelling does not come back.
  const form = numberForm()
  // Made as the sheet opens and not at the press, so it dates from before any typing.
  const seen = new Seen(c.formulir, c.besidesOwnNumber)
  return showCustomBottomSheet((close) => (
    <>
      <CustomTextField field={form.fields.nomor} hint="Nomor" />
      <CustomButtonOutline label="Batal" onPressed={() => close()} />
      <CustomButtonPrimary label="Setujui" onPressed={() => c.inputNomorAtas(form, seen, close)} />
    </>
  ))
}
