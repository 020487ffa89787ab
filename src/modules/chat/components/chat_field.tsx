/*
 * Takes the text and the picture of a new message, but keeps neither: typing and picking go
 * straight to the outbox, which also says whether sending is possible. Sending calls the outbox
 * first and onSent after it. Last, the input gets the focus back if the person works by key.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { WritingBar } from '@/components/forms/writing_bar'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { CustomImageFile } from '@/components/widgets/custom_image_file'
import { isByKey } from '@/platform/focus'
import { useScreenSize } from '@/platform/screen'
import { Sizes } from '@/utils/sizes'
import type { ChatOutbox } from '../controllers/chat_outbox'

type Props = { outbox: ChatOutbox; onSent: () => void }

/** Where a message is written. A picture goes along with a text. */
export const ChatField = observer(function ChatField({ outbox, onSent }: Props) {
  const { height } = useScreenSize()
  const { text, picture } = outbox
  // Needed to move the focus by hand, which no prop of the input does after a send.
  const input = useRef<TextInput>(null)
  const send = () => {
    outbox.submitMessage()
    onSent()
    // The button is off now.
    if (isByKey()) input.current?.focus()
  }
  // Calling pick without a file takes the picture away; the upload icon calls the same method with
  // one. The input grows with its text up to a fifth of the screen height, so 800 allows 160, and
  // scrolls beyond that.
  return (
    <WritingBar
      above={
        picture && (
          <CustomImageFile file={picture} width={Sizes.size140} height={Sizes.size140} onDelete={() => outbox.pick()} />
        )
      }
      button={<CustomButtonPrimary label="Kirim" width="auto" enabled={outbox.canSend} onPressed={send} />}
    >
      <CustomUploadImageIcon onPicked={outbox.pick} />
      <AppInput
        isGrowing
        ref={input}
        aria-label="Ketik di sini..."
        hint="Ketik di sini..."
        value={text}
        onChangeText={outbox.type}
        style={{ maxHeight: height * 0.2 }}
      />
    </WritingBar>
  )
})
