import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { ChatMessage } from '../models/chat_message'

const markOf = (id: string) => id.slice(0, 5)
/** Whether what somebody writes to the one and to the other stands in the same place. */
export const isSamePlace = (id: string, otherId: string) => markOf(id) === markOf(otherId)

/** Two people, and the place in the cloud where their messages stand. */
export class ChatChannel {
  readonly ownId: string
  readonly name: string

  constructor(readonly partnerId: string) {
    // Parents speak in their own name, not in that of the child whose account is open.
    this.ownId = (session().isParent && cloud.user?.uid) || Preferences.getUserId()
    this.name = this.getChannelName(partnerId, this.ownId)
  }

  get path() {
    return `messages/${this.name}/messages`
  }

  get senderName() {
    const { isParent, user } = session()
    return `${isParent ? 'Orang Tua ' : ''}${user?.displayName ?? ''}`
  }

  /** Whether the person looks at this conversation, and at nothing above it. */
  get isShown() {
    const top = Nav.opened().at(-1)
    return top?.name === '/chat-page' && top.arg === this.partnerId
  }

  /** Others whose ids begin alike write to the same place: theirs is not for these two. */
  holds = ({ sender_id, receiverId }: ChatMessage) => {
    const { ownId, partnerId } = this
    return sender_id === ownId ? receiverId === partnerId : sender_id === partnerId && receiverId === ownId
  }

  private getChannelName(...ids: string[]) {
    return ids.map(markOf).sort().join('-')
  }
}
