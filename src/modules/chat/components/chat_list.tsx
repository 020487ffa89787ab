/*
 * Shows a conversation from its first loading onwards. Until the messages are known there is a
 * notice of failure or a placeholder; afterwards the arrived rows fill the list, with loading of
 * older ones at its start and the outbox's waiting messages below. The controller supplies all of
 * these, and the newest row is also announced. The ref goes through to the list, so that the
 * parent can call toEnd.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useCallback } from 'react'
import { View } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Block, Skeleton } from '@/components/loading/skeleton'
import { Wheel } from '@/components/loading/wheel'
import { EndList } from '@/platform/end_list'
import { useAnnouncedChange } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { ChatScreenController } from '../controllers/chat_screen_controller'
import type { ChatMessage } from '../models/chat_message'
import { ChatBubble, ME, SentBubble } from './chat_bubble'

const EMPTY = 'Tidak ada pesan yang ditemukan'

type Props = { c: ChatScreenController; ref: Ref<{ toEnd: () => void }> }

/** What has been written, and below it what is still on its way. */
export const ChatList = observer(function ChatList({ c, ref }: Props) {
  const styles = useStyles()
  // Stays the same function while c does, so a new render doesn't hand the list a new way of
  // drawing its rows.
  const row = useCallback((message: ChatMessage) => <ChatBubble c={c} message={message} />, [c])
  const { messages, rows, waiting } = c
  const { error, olderError, isKnown } = messages
  // Takes the first row as the newest, so rows has to come newest first.
  const [newest] = rows
  // The person's own "Halo" gives "Anda: Halo"; without rows the empty message is used.
  const latest = newest ? `${c.isMine(newest) ? ME : c.name}: ${newest.message}` : EMPTY
  // A hook has to run on every render, so this stands before the early returns. It gets no text
  // until the messages are known.
  useAnnouncedChange(isKnown ? latest : '')
  // Either error fills the page while nothing is known. Later they move to small notices inside
  // the list, older ones above and others below, so the messages stay readable.
  if (!isKnown && (error || olderError)) return <FailedNotice error={error || olderError} onRetry={c.start} />
  if (!isKnown) return <Waiting />
  // Waiting messages count as well: the first one of a conversation has to show while there are no
  // rows yet.
  if (!rows.length && !waiting.length) return <CenteredEmptyList message={EMPTY} />
  return (
    <EndList
      ref={ref}
      rows={rows}
      keyOf={keyOf}
      row={row}
      onStart={messages.loadMore}
      above={<Older c={c} />}
      below={
        <>
          {waiting.map((sent) => (
            <SentBubble key={sent.message.key} c={c} sent={sent} />
          ))}
          {error !== '' && <FailedNotice isCompact error={error} onRetry={c.start} />}
        </>
      }
      style={styles.list}
    />
  )
})

const keyOf = ({ key }: ChatMessage) => key

/** Keeps its height, so that nothing moves when it ends. */
const Older = observer(function Older({ c: { messages } }: Pick<Props, 'c'>) {
  // ChatList doesn't read isLoading, so a change of it redraws this strip alone.
  const styles = useStyles()
  const { olderError, isLoading, retry } = messages
  return (
    <View style={styles.older}>
      {olderError !== '' && <FailedNotice isCompact error={olderError} onRetry={retry} />}
      {isLoading && <Wheel />}
    </View>
  )
})

/**
 * The widths serve as React keys too, so none may occur twice.
 */
const lengths = ['60%', '45%', '70%', '35%', '55%'] as const

function Waiting() {
  const styles = useStyles()
  // Odd indexes go to the right: 45% and 35% stand there and the other three on the left, like two
  // people talking.
  return (
    <View style={styles.waiting}>
      <Skeleton count={1}>
        {lengths.map((width, index) => (
          <Block key={width} style={[styles.block, { width }, index % 2 ? styles.right : undefined]} />
        ))}
      </Skeleton>
    </View>
  )
}

const useStyles = themed(() => ({
  list: { padding: Sizes.paddingHorizontalPage },
  older: { minHeight: 44, justifyContent: 'center' },
  waiting: { flex: 1, justifyContent: 'flex-end', padding: Sizes.paddingHorizontalPage },
  block: { height: 44, marginTop: Sizes.size20 },
  right: { alignSelf: 'flex-end' },
}))
