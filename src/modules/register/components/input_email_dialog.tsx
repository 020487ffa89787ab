/*
 * Offers to link a Google account once the card data has been verified. The work is done by
 * `onGoogle`; the dialog waits for it and closes with the account that it answers.
 */
import { View } from 'react-native'
import { CustomButtonAction, SocmedButton } from '@/components/buttons/custom_buttons'
import { DialogCard } from '@/components/dialogs/dialog_card'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { CloudAccount } from '@/platform/cloud/cloud'
import { openDialog } from '@/utils/overlay'

type Props = {
  /** Answers the account that has been opened; if none has, another can be chosen. */
  onGoogle: () => Promise<CloudAccount | undefined>
  onClose: (account?: CloudAccount) => void
}

export function InputEmailDialog({ onGoogle, onClose }: Props) {
  // No account means that the attempt failed or was given up. The dialog then stays open, and the
  // person can try again.
  const choose = async () => {
    const account = await onGoogle()
    if (account) onClose(account)
  }
  const logo = <CustomSvgAsset assetPath={DirectoryAsset.googleIcon} />
  return (
    <DialogCard
      image={DirectoryAsset.mailImage}
      title="Data Berhasil Diverifikasi"
      subTitle="Silahkan masukkan email Anda"
      buttons={
        <View style={{ flex: 1 }}>
          <SocmedButton label="Lanjut dengan Google" icon={logo} onPressed={choose} />
          <CustomButtonAction label="Batal" onPressed={() => onClose()} />
        </View>
      }
    />
  )
}

// Passes on what `onClose` was called with: an account, or undefined after "Batal".
InputEmailDialog.show = (onGoogle: Props['onGoogle']) =>
  openDialog<CloudAccount>((close) => <InputEmailDialog onGoogle={onGoogle} onClose={close} />)
