/*
 * Serves the conversation list and records each new last message, while storedMessages hands out
 * the messages themselves as starting documents. Both begin from the rows of chats, but a post
 * changes only lastMessages, so those documents stay as they were. The two POST routes share keep,
 * which checks the sender, updates the row and may notify the receiver; the GET route shapes the
 * rows for whoever asks.
 */
import { type BackEnd, filesOf, Refusal } from './core'
import { channelOf, createChats, type Message, speakerOf } from './data/chats'
import { isBlocked, personOf, timeText } from './shapes'
import { table } from './table'
import type { Account, World } from './world'

type Values = Record<string, string>
type Last = Pick<Message, 'sender_id' | 'receiverId' | 'senderName' | 'message'> & {
  channelId: string
  at: number
  /** How each of the two has signed last. */
  names: Values
}

const chats = table((world) => createChats(world).map((messages) => ({ messages })))
const channelIn = ([first]: Message[]) => first && channelOf(first.sender_id, first.receiverId)

/** The last message of each conversation, which is all that the back end knows of it. */
const lastMessages = table((world): Last[] =>
  chats(world).rows.flatMap(({ messages }) => {
    const last = messages.at(-1)
    // Later entries overwrite earlier ones, so a person who signed first as A and then as B is
    // listed as B.
    const names = Object.fromEntries(messages.map(({ sender_id, senderName }) => [sender_id, senderName]))
    return last ? [{ ...last, channelId: `${channelIn(messages)}`, at: Number(last.timeStamp), names }] : []
  }),
)

/** The documents with which a collection of the cloud begins. */
export function storedMessages(world: World, path: string) {
  // A path such as messages/x/messages gives x; one of another shape leaves channel undefined and
  // the map empty.
  const [, channel] = /^messages\/(.+)\/messages$/.exec(path) ?? []
  const found = channel ? chats(world).rows.filter(({ messages }) => channelIn(messages) === channel) : []
  return new Map(found.flatMap(({ id, messages }) => messages.map((message, index) => [`${id}-${index}`, message])))
}

/** The list of conversations. What people write to each other stands in the documents of the cloud. */
export function chat(back: BackEnd) {
  const { world } = back
  /** A parent has no name but that with which they sign. */
  const partnerOf = (uid: string, names: Values) => {
    const account = world.accountOf(uid)
    if (!account?.parent) return account && personOf(account)
    return { parentId: uid, displayName: names[uid] ?? speakerOf(world, uid) }
  }

  back.on('GET', 'general/last-message', ({ account: { uid } }) =>
    lastMessages(world)
      .rows.filter(({ sender_id, receiverId }) => [sender_id, receiverId].includes(uid))
      .sort((one, other) => other.at - one.at)
      .map(({ id, at, names, ...last }) => ({
        ...last,
        _id: `${id}`,
        seen: false,
        created_at: timeText(at),
        updated_at: timeText(at),
        user: partnerOf(last.sender_id === uid ? last.receiverId : last.sender_id, names),
      })),
  )

  const keep = (account: Account, { receiverId, senderName, sender_id, channelId, message, ...body }: Values) => {
    const receiver = world.accountOf(receiverId)
    // This stands before any write, so a refused message leaves the list as it was.
    if (sender_id !== account.uid || !receiver || isBlocked(account, receiver))
      throw new Refusal(403, 'Pesan tidak dapat dikirim')
    const { rows, add } = lastMessages(world)
    const known = rows.find((row) => row.channelId === channelId)
    // The partner's name survives from the known row and only the sender's is replaced; a new
    // conversation starts with the sender's alone.
    const names = { ...known?.names, [account.uid]: senderName }
    const last = { receiverId, senderName, sender_id, channelId, message, at: Date.now(), names } as Last
    // Changing the row in place keeps its id, which last does not carry.
    if (known) Object.assign(known, last)
    else add(last)
    // Form values are text, hence the comparison with 'true'; with another value the list is
    // updated but nobody is notified.
    if (body.isSendMessage !== 'true') return
    const model = () => personOf(account)
    world.notify(receiver, 'NOTIFICATION_MESSAGE', { key: account.uid, model, from: [account] })
  }
  back.on(
    'POST',
    'general/last-message/update-or-create',
    ({ account, body }) => keep(account, body),
    'post-last-message',
  )
  back.on(
    'POST',
    'general/last-message/update-or-create-with-image',
    ({ account, body }) => {
      const [picture] = filesOf(body.image)
      if (!picture) throw new Refusal(422, 'Gambar tidak ditemukan')
      // keep may refuse, so it runs before the picture is stored, and a refused message leaves no
      // file behind.
      keep(account, body)
      return { ...body, key: null, seen: false, image: back.keep(picture), created_at: timeText(Date.now()) }
    },
    'post-last-message',
  )
}
