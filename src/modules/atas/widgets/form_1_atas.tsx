/*
 * Edits the first step of the form: the region down to the pangkalan, then two numbers that go
 * with it. The number fields appear only once a pangkalan is chosen, and each is locked on its own
 * when the controller reports its number as fixed.
 */
import { observer } from 'mobx-react-lite'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { AppText } from '@/components/label/app_text'
import { digitsOnly } from '@/utils/input_formatters'
import type { AtasController } from '../controllers/atas_controller'

/** Where the applicant belongs. */
export const WidgetFormAtasSatu = observer(function WidgetFormAtasSatu({ c }: { c: AtasController }) {
  const { pangkalan, kode_putra, kode_putri } = c.wilayah.fields
  // Both fields share these settings. The prefix is only drawn in front of the input and is not
  // part of what is typed: with kodeKwarran '0102' the field shows '0102 -' and takes up to three
  // digits after it. Without that code there is no prefix.
  const number = {
    hint: '000',
    inputMode: 'numeric' as const,
    maxLength: 3,
    inputFormatters: [digitsOnly],
    prefixIcon: c.kodeKwarran && <AppText color="surface">{`${c.kodeKwarran} -`}</AppText>,
  }
  return (
    <>
      <RegionFields choice={c.regions} />
      {pangkalan.value && (
        <>
          <CustomTextField {...number} field={kode_putra} enabled={!c.isFixedNumber('kode_pria')} />
          <CustomTextField {...number} field={kode_putri} enabled={!c.isFixedNumber('kode_wanita')} />
        </>
      )}
    </>
  )
})
