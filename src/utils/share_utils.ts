/*
 * Puts a post's title or description above a link built from its key and hands both to the
 * platform's sharing. A failure is logged, shown as a message and answered with false.
 */
import { ConfigApps } from '@/config/config_apps'
import { shareText } from '@/platform/share'
import { writeDynamicLink } from './dynamic_links'
import { MessageUtils } from './message_utils'
import { cprint } from './utility'

type Post = { key?: string; tweetType?: string; title?: string; description?: string }

const titled = ['kegiatan', 'kegiatan_revamp', 'thread_forum']

export const ShareUtils = {
  /** Answers whether the post was shared, for whoever counts it. */
  async share({ key, tweetType = '', title, description }: Post) {
    // Without a key there is nothing to link to: this ends quietly, with no message.
    if (!key) return false
    const text = titled.includes(tweetType) ? title : description
    const link = writeDynamicLink(ConfigApps.shareLinkPrefix + key)
    try {
      return await shareText('Mervosa', text ? `${text}\n${link}` : link)
    } catch (error) {
      cprint(error, { errorIn: 'share' })
      MessageUtils.failed('Tidak dapat membagikan')
      return false
    }
  },
}
