import { View } from 'react-native'
import { CustomButtonAction, SocmedButton } from '@/components/buttons/custom_buttons'
import { DialogCard } from '@/components/dialogs/dialog_card'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { openDialog } from '@/utils/overlay'

type Props = {
  /** Answers whether an account has been opened; if not, another can be chosen. */
  onGoogle: () => Promise<boolean>
  onClose: (isOpened?: true) => void
}

export function InputEmailDialog({ onGoogle, onClose }: Props) {
  const choose = async () => {
    if (await onGoogle()) onClose(true)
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

InputEmailDialog.show = (onGoogle: Props['onGoogle']) =>
  openDialog<true>((close) => <InputEmailDialog onGoogle={onGoogle} onClose={close} />)
