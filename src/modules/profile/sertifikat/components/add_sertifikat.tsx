/*
 * Asks how a certificate is to be added and starts that way: the scanner page, or a second sheet
 * for typing the ID. Typing ends on the same detail page as scanning, with a preview fetched
 * through the controller that the caller passes in.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { Field, optional } from '@/state/form'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import type { SertifikatController } from '../controllers/sertifikat_controller'

/** Offers the two ways to add a certificate. */
export async function onAddSFH(c: SertifikatController) {
  // The sheet resolves with the value given to `close`. Any result other than 'scan' or 'type'
  // matches neither test below, and nothing happens.
  const way = await showCustomBottomSheetTitle<'scan' | 'type'>(
    (close) => (
      <>
        <AppText variant="bodyLarge" style={{ textAlign: 'center' }}>
          Pindai atau Input ID pada sertifikat Safe From Harm
        </AppText>
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: Sizes.size40 }}>
          <SubmenuWidget label="Pindai QR" iconData="qr-code" onPressed={() => close('scan')} />
          <SubmenuWidget label="Input ID" iconData="edit" onPressed={() => close('type')} />
        </View>
      </>
    ),
    'Tambah Safe From Harm',
  )
  if (way === 'scan') Nav.to('/scan-sertifikat')
  if (way === 'type') inputID(c)
}

const inputID = (c: SertifikatController) =>
  showCustomBottomSheetTitle((close) => <InputID c={c} onClose={close} />, 'Masukan ID Sertifikat')

function InputID({ c, onClose }: { c: SertifikatController; onClose: () => void }) {
  // The initializer builds the Field once; a new one on each render would lose the typed text.
  const [field] = useState(() => new Field('ID Sertifikat', '', optional))
  const save = () =>
    c.getPreviewSertif(field.value, (preview) => {
      // Reached only when a preview has arrived. After a failure the controller shows the reason
      // instead, and the sheet stays open with the ID still in it.
      onClose()
      Nav.to('/detail-sertifikat', preview)
    })
  return (
    <>
      <CustomTextField
        field={field}
        hint="ID"
        infoText="Masukan ID yang tertera pada bawah kode QR di sertifikat"
        autoCapitalize="none"
      />
      <CustomButtonPrimary label="Simpan" onPressed={save} />
    </>
  )
}
