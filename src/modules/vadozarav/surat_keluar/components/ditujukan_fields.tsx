/*
 * Lets somebody choose the regions and branches that get a letter, and sends it from a bottom
 * sheet. The choice lives in the form of the controller, which the two fields read and the pickers
 * are handed. Only the tick for the national headquarters is kept here, and it joins the choice
 * when the button calls the controller.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { PickerField } from '@/components/forms/picker_field'
import { Tick } from '@/components/forms/tick_row'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { office } from '../../office'
import type { DitujukanController } from '../controllers/ditujukan_controller'
import { FilterTinjauUlangBottomSheet } from './filter_tinjau_ulang_bottom_sheet'

/** The units to which a letter is sent. */
export const DitujukanFields = observer(function DitujukanFields({ c }: { c: DitujukanController }) {
  const { kwarda, kwarcab, form } = c
  // Starts both lists once the fields are shown, before a picker is opened. The effect hangs on
  // the lists themselves, so a new render does not start them again unless the controller brings
  // others.
  useEffect(() => {
    kwarda.start()
    kwarcab.start()
  }, [kwarda, kwarcab])
  return (
    <>
      <PickerField
        field={form.fields.kwarda}
        icon="down"
        text={c.summaryOf('kwarda')}
        onTap={() => FilterTinjauUlangBottomSheet.modalKwarda(kwarda, form.fields.kwarda)}
      />
      <PickerField
        field={form.fields.kwarcab}
        icon="down"
        text={c.summaryOf('kwarcab')}
        onTap={() => FilterTinjauUlangBottomSheet.modalKwarcab(kwarcab, form.fields.kwarcab)}
      />
    </>
  )
})

/** Sends a finished letter from the page on which it is shown. */
export const ditujukanKepadaMenu = (c: DitujukanController, surat: SuratKeluarModel) =>
  showCustomBottomSheetTitle(
    (close) => <DitujukanKepada c={c} surat={surat} onClose={() => close()} />,
    'Ditujukan Kepada',
  )

/**
 * `onClose` is handed to the controller with the letter; the button does not close the sheet
 * itself.
 */
type Props = { c: DitujukanController; surat: SuratKeluarModel; onClose: () => void }

const DitujukanKepada = observer(function DitujukanKepada({ c, surat, onClose }: Props) {
  // False each time the sheet is opened anew. At the national headquarters the tick is not shown,
  // so it stays false there.
  const [isToDolvek, setToDolvek] = useState(false)
  return (
    <>
      {office().isKwartir && (
        <Tick title="Kirim ke Dolvek" isTicked={isToDolvek} onTap={() => setToDolvek(!isToDolvek)} />
      )}
      <DitujukanFields c={c} />
      <CustomButtonPrimary label="Kirim Surat" onPressed={() => c.onSaveDitujukan(surat, isToDolvek, onClose)} />
    </>
  )
})
