import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { CustomImageFile } from '@/components/widgets/custom_image_file'
import { useScreenSize } from '@/platform/screen'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { ChatOutbox } from '../controllers/chat_outbox'

type Props = { outbox: ChatOutbox; onSent: () => void }

/** Where a message is written. A picture goes along with a text. */
export const ChatField = observer(function ChatField({ outbox, onSent }: Props) {
  const styles = useStyles()
  const { height } = useScreenSize()
  const { text, picture } = outbox
  const send = () => {
    outbox.submitMessage()
    onSent()
  }
  return (
    <BottomBar style={styles.bar}>
      {picture && (
        <CustomImageFile file={picture} width={Sizes.size140} height={Sizes.size140} onDelete={() => outbox.pick()} />
      )}
      <View style={styles.row}>
        <View style={styles.field}>
          <CustomUploadImageIcon onPicked={outbox.pick} />
          <AppInput
            isGrowing
            aria-label="Ketik di sini..."
            hint="Ketik di sini..."
            value={text}
            onChangeText={outbox.type}
            style={{ maxHeight: height * 0.2 }}
          />
        </View>
        <CustomButtonPrimary label="Kirim" width="auto" enabled={outbox.canSend} onPressed={send} />
      </View>
    </BottomBar>
  )
})

const useStyles = themed((colors) => ({
  bar: {
    gap: Sizes.size8,
    paddingVertical: Sizes.size10,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
    boxShadow: `0 0 20px ${colors.shadow}`,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Sizes.size12 },
  field: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingHorizontal: Sizes.size12,
    borderRadius: 12,
    backgroundColor: colors.surfaceTint,
  },
}))
