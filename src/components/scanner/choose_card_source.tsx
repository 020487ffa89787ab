import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { DialogCard } from '@/components/dialogs/dialog_card'
import { DirectoryAsset } from '@/constants/directory_asset'
import { openDialog } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'

/** Asks where the card's code comes from. */
export const chooseCardSource = () =>
  openDialog<'scan' | 'upload'>(
    (close) => (
      <DialogCard
        image={DirectoryAsset.scan}
        title="Scan atau unggah kode QR pada Kartu Tanda Anggota (KTA) Anda"
        buttons={
          <View style={{ flex: 1, gap: Sizes.size12 }}>
            <CustomButtonPrimary label="Scan Kode QR" onPressed={() => close('scan')} />
            <CustomButtonOutline label="Unggah Kode QR" onPressed={() => close('upload')} />
          </View>
        }
      />
    ),
    { isLeftByTap: true },
  )
