import { type BackEnd, filesOf, Refusal } from './core'
import { channelOf, createChats, type Message, speakerOf } from './data/chats'
import { isBlocked, personOf, timeText } from './shapes'
import { table } from './table'
import type { Account, World } from './world'

type Values = Record<string, string>
type Last = Pick<Message, 'sender_id' | 'receiverId' | 'senderName' | 'message'> & { channelId: string; at: number }

const chats = table((world) => createChats(world).map((messages) => ({ messages })))
const channelIn = ([first]: Message[]) => first && channelOf(first.sender_id, first.receiverId)

/** The last message of each conversation, which is all that the back end knows of it. */
const lastMessages = table((world): Last[] =>
  chats(world).rows.flatMap(({ messages }) => {
    const last = messages.at(-1)
    return last ? [{ ...last, channelId: `${channelIn(messages)}`, at: Number(last.timeStamp) }] : []
  }),
)

/** The documents with which a collection of the cloud begins. */
export function storedMessages(world: World, path: string) {
  const [, channel] = /^messages\/(.+)\/messages$/.exec(path) ?? []
  const found = channel ? chats(world).rows.filter(({ messages }) => channelIn(messages) === channel) : []
  return new Map(found.flatMap(({ id, messages }) => messages.map((message, index) => [`${id}-${index}`, message])))
}

/** The list of conversations. What people write to each other stands in the documents of the cloud. */
export function chat(back: BackEnd) {
  const { world } = back
  const partnerOf = (uid: string) => {
    const account = world.accountOf(uid)
    if (!account?.parent) return account && personOf(account)
    return { parentId: uid, displayName: speakerOf(world, uid) }
  }

  back.on('GET', 'general/last-message', ({ account: { uid } }) =>
    lastMessages(world)
      .rows.filter(({ sender_id, receiverId }) => [sender_id, receiverId].includes(uid))
      .sort((one, other) => other.at - one.at)
      .map(({ id, at, ...last }) => ({
        ...last,
        _id: `${id}`,
        seen: false,
        created_at: timeText(at),
        updated_at: timeText(at),
        user: partnerOf(last.sender_id === uid ? last.receiverId : last.sender_id),
      })),
  )

  const keep = (account: Account, { receiverId, senderName, sender_id, channelId, message, ...body }: Values) => {
    const receiver = world.accountOf(receiverId)
    if (sender_id !== account.uid || !receiver || isBlocked(account, receiver))
      throw new Refusal(403, 'Pesan tidak dapat dikirim')
    const { rows, add } = lastMessages(world)
    const last = { receiverId, senderName, sender_id, channelId, message, at: Date.now() } as Last
    const known = rows.find((row) => row.channelId === channelId)
    if (known) Object.assign(known, last)
    else add(last)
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
      keep(account, body)
      return { ...body, key: null, seen: false, image: back.keep(picture), created_at: timeText(Date.now()) }
    },
    'post-last-message',
  )
}
