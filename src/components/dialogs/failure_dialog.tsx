import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { DirectoryAsset } from '@/constants/directory_asset'
import { CustomInfoDialog } from './custom_info_dialog'

type Options = {
  subTitle: string
  image?: string
  /** Stands above the button that opens the chat with customer service. */
  question: string
  onHelp: () => void
}

/** Tells what went wrong, with help one tap away. */
export const showFailureDialog = (
  title: string,
  { question, onHelp, image = DirectoryAsset.closeBulk, ...options }: Options,
) =>
  CustomInfoDialog.show(title, {
    image,
    isPrimary: true,
    subWidget: (
      <View style={{ alignItems: 'center' }}>
        <AppText>{question}</AppText>
        <CustomButtonAction label="Bantuan" icon="help" onPressed={onHelp} />
      </View>
    ),
    ...options,
  })
