import { cloud, type PushMessage } from '@/platform/cloud/cloud'
import { listenToTaps, showNotification } from '@/platform/notifications'
import { listenToLinks } from '@/platform/opened_links'
import { readDynamicLink } from '@/utils/dynamic_links'
import { Nav, type OpenedPage } from '@/utils/navigation'
import { leaveDialogs } from '@/utils/overlay'
import { cprint, pause } from '@/utils/utility'
import { PushTopics } from './push_topics'

const readData = ({ key = null, type = null }: PushMessage['data']) => ({ key: `${key}`, type: `${type}` })
const open = (data: PushMessage['data']) => lead({ name: '/open-notification-page', arg: readData(data) })

/** A question of the page before would seem to be about the one that opens. */
async function lead(page: OpenedPage) {
  if (!(await leaveDialogs())) return
  // Some pages close with their last dialog: they are not to take this one along.
  await pause(0)
  Nav.toLinked(page)
}

type Hearer = (push: { key: string; type: string }) => unknown
const hearers = new Set<Hearer>()

/** What reaches the app from outside while somebody is signed in. */
export const NotificationService = {
  /** Tells a page of each push, until it is stopped. A page that answers true shows already what the push is about. */
  hear(hearer: Hearer) {
    hearers.add(hearer)
    return () => void hearers.delete(hearer)
  },

  /** Shows pushes and opens what was tapped, until it is stopped. `onPush` hears of each push. */
  listen(onPush: () => void) {
    const stops = [
      cloud.listenToPushes({
        onMessage(message) {
          if (!PushTopics.isForUs(message.topic)) return
          onPush()
          const push = readData(message.data)
          const isSeen = [...hearers].map((hear) => hear(push)).includes(true)
          if (!isSeen) NotificationService.show(message)
        },
        onOpened({ data, topic }) {
          if (!PushTopics.isForUs(topic)) return
          onPush()
          open(data)
        },
      }),
      listenToTaps((payload) => open(JSON.parse(payload))),
      listenToLinks((address) => {
        const page = readDynamicLink(address)
        if (page) lead(page)
      }),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  },

  /** A message without a text is only for the app itself. */
  async show({ title, body, data }: PushMessage) {
    if (!title && !body) return
    try {
      await showNotification({ title, body, payload: JSON.stringify(data) })
    } catch (error) {
      cprint(error, { errorIn: 'show notif' })
    }
  },
}
