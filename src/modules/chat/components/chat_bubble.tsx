/*
 * Draws a chat message on its side of the conversation, from one of two sources. ChatBubble takes
 * a message that has arrived and SentBubble one from the outbox; both reduce it to the same
 * Bubble. The handlers they pass decide what the reader may do: a missing one takes its entry out
 * of the menu, and without both the text is no menu at all. The time, the progress or the error
 * comes in as children and stands below.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Keyboard, View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { UrlText } from '@/components/widgets/url_text'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SentMessage } from '../controllers/chat_outbox'
import type { ChatScreenController } from '../controllers/chat_screen_controller'
import { type ChatMessage, DELETED } from '../models/chat_message'

/**
 * Bubble compares the chosen code with 'copy' and treats every other code as removal, so a third
 * entry would need a branch of its own there.
 */
const salin = { code: 'copy', text: 'Salin', icon: 'copy-outline', color: 'primary' } as const
const hapus = { code: 'remove', text: 'Hapus', icon: 'trash', color: 'error' } as const

/**
 * ChatList uses this too when it announces the newest message, so the person has the same name in
 * both places.
 */
export const ME = 'Anda'

type InChat = { c: ChatScreenController }

/**
 * A component of its own because it calls a hook: SentBubble shows the time under a condition, and
 * a hook may not be called under one.
 */
function Time({ message: { created_at } }: { message: ChatMessage }) {
  return <AppText color="inverseSurface">{`· ${useAgo(DateTimeUtils.getChatTime, created_at)}`}</AppText>
}

/** A message that has arrived. */
export const ChatBubble = observer(function ChatBubble({ c, message }: InChat & { message: ChatMessage }) {
  const isMine = c.isMine(message)
  // A deleted message is known by its text, which equals DELETED. It can't be copied. If it is the
  // person's own it can't be removed again either, so it has no menu, while a deleted one from the
  // partner keeps the entry for removal.
  const isDeleted = message.message === DELETED
  return (
    <Bubble
      message={message}
      isMine={isMine}
      writer={isMine ? ME : c.name}
      onCopy={isDeleted ? undefined : () => c.copyChat(message)}
      onRemove={isDeleted && isMine ? undefined : () => c.deleteMessage(message)}
    >
      <Time message={message} />
    </Bubble>
  )
})

/** A message on its way, or one that has not got through and waits to be sent again. */
export const SentBubble = observer(function SentBubble({ c, sent }: InChat & { sent: SentMessage }) {
  // An error is looked at first and wins over isDone; without either the message counts as being
  // sent. Removal is offered with an error alone, so a message on its way can't be taken out of
  // the outbox here.
  const { message, picture, error, isDone } = sent
  // The image is replaced by the address of the picked picture, because Bubble knows just that one
  // field. Without a picture it becomes undefined, whatever the message held.
  return (
    <Bubble
      isMine
      writer={ME}
      message={{ ...message, image: picture?.uri }}
      onCopy={() => c.copyChat(message)}
      onRemove={error ? () => c.outbox.remove(sent) : undefined}
    >
      {error ? (
        <>
          <AppText role="alert" color="error">
            Belum terkirim. {error}
          </AppText>
          <CustomButtonAction label="Kirim lagi" icon="refresh" onPressed={() => c.outbox.send(sent)} />
        </>
      ) : isDone ? (
        <Time message={message} />
      ) : (
        <AppText color="inverseSurface">Mengirim…</AppText>
      )}
    </Bubble>
  )
})

type Props = {
  message: ChatMessage
  isMine: boolean
  /** For those who cannot see on which side it stands. */
  writer: string
  onCopy?: () => unknown
  onRemove?: () => unknown
  /** Stands below, such as the time. */
  children: ReactNode
}

/** A tap on the text tells what can be done with it. */
function Bubble({ message: { message, image }, isMine, writer, onCopy, onRemove, children }: Props) {
  const styles = useStyles()
  // The menu follows from the handlers: both give copy and then remove, one gives a single entry,
  // and none leaves the list empty, which selects the plain view below.
  const items = [...(onCopy ? [salin] : []), ...(onRemove ? [hapus] : [])]
  // Goes to the text and to the picture, each time after their own style. Its zero radius for one
  // corner therefore holds against the general radius.
  const shape = isMine ? styles.mine : styles.theirs
  const text = (
    <UrlText
      variant="bodyLarge"
      text={message}
      linkStyle={isMine ? styles.myLink : undefined}
      style={[isMine && styles.myText, message === DELETED && styles.deleted]}
    />
  )
  // Both forms of the text carry the writer's name in their label, as the side alone tells nothing
  // to a screen reader. The double negation turns an empty image address into false, since React
  // Native can't render a bare string inside a View.
  return (
    <View style={[styles.message, isMine && styles.right]}>
      {items.length > 0 ? (
        <CustomDropdownOption
          items={items}
          label={`${writer}: ${message}`}
          trigger={text}
          style={{ ...styles.bubble, ...shape }}
          onChanged={({ code }) => (code === 'copy' ? onCopy : onRemove)?.()}
        />
      ) : (
        <View accessible role="group" aria-label={`${writer}: ${message}`} style={[styles.bubble, shape]}>
          {text}
        </View>
      )}
      {!!image && (
        <CustomOnTap
          aria-label={`Lihat gambar dari ${writer}`}
          onTap={() => openImage(image)}
          style={[styles.picture, shape]}
        >
          <CustomImageNetwork imageUrl={image} />
        </CustomOnTap>
      )}
      {children}
    </View>
  )
}

function openImage(image: string) {
  // Puts the keyboard away before the page changes, so that it doesn't stay up over the picture.
  Keyboard.dismiss()
  Nav.to('/profile-image-view', { image, type: 'Default' })
}

/**
 * The style named right comes after message and overrides its right padding with 0, while adding
 * 25% on the left. A message thus has at most three quarters of the width on either side.
 */
const useStyles = themed((colors) => ({
  message: { alignItems: 'flex-start', gap: Sizes.size4, paddingRight: '25%', paddingVertical: Sizes.size4 },
  right: { alignItems: 'flex-end', paddingLeft: '25%', paddingRight: 0 },
  bubble: {
    maxWidth: '100%',
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
    paddingVertical: Sizes.size10,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusMedium,
  },
  mine: { borderBottomRightRadius: 0, backgroundColor: colors.primary },
  theirs: { borderBottomLeftRadius: 0, backgroundColor: colors.surfaceTint },
  myText: { color: colors.white },
  myLink: { color: colors.white, textDecorationLine: 'underline' },
  deleted: { fontStyle: 'italic' },
  picture: {
    width: Sizes.size220,
    maxWidth: '100%',
    aspectRatio: 4 / 3,
    overflow: 'hidden',
    borderRadius: Sizes.radiusMedium,
  },
}))
