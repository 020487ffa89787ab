/*
 * Lists an account's notices by tab and page, counts the new ones and marks them as read. All
 * three routes take their notices from the world, and reading changes the notice itself, so the
 * next count and list show it.
 */
import { type BackEnd, Envelope, pageOf } from './core'
import { socialNotices } from './data/notices'
import { dateText, personOf, registered, timeText } from './shapes'
import type { Notice } from './world'

const social = ['REPOST', 'LIKE', 'COMMENT', 'MESSAGE', 'FOLLOW', 'MENTION'].map((kind) => `NOTIFICATION_${kind}`)
/**
 * The tabs split all kinds in two: what is not social belongs to the second. A missing or unknown
 * tab name shows everything.
 */
const tabs: Record<string, (notice: Notice) => boolean> = {
  sosial: ({ kind }) => social.includes(kind),
  Kevantrelan: ({ kind }) => !social.includes(kind),
}

/** The list behind the bell. `World.notify` fills it. */
export function notifikasi(back: BackEnd) {
  const { world } = back
  world.earlier.push((account) => socialNotices(world, account))

  // A parent reads the own list, not that of the active child.
  back.on('GET', 'general/notification', ({ account, query }) => {
    const notices = world.noticesOf(account).filter(tabs[query.type ?? ''] ?? (() => true))
    // Models are built for the requested page alone.
    const data = pageOf(notices, query).map(({ isNew, key, kind, at, from, model }) => ({
      is_new: isNew ? 1 : 0,
      key,
      type: kind,
      updated_at: `${dateText(timeText(at))} ${timeText(at).slice(11, 16)}`,
      userId: account.uid,
      model: model(),
      listUser: from.map((one) => ('uid' in one ? personOf(one) : registered(world, one))),
    }))
    // Pages are counted after the tab filter: 23 notices at 10 a page give 3, none give 0.
    return new Envelope({
      meta: {
        status: 'success',
        message: 'Berhasil',
        last_page: Math.ceil(notices.length / (Number(query.limit) || 10)),
      },
      data,
    })
  })
  back.on(
    'GET',
    'general/notification/count',
    ({ account }) => world.noticesOf(account).filter(({ isNew }) => isNew).length,
  )
  back.on('POST', 'general/notification/read', ({ account, body }) => {
    for (const notice of world.noticesOf(account)) {
      // Keys can repeat between kinds, as a transfer uses its plain row id, so both must match.
      if (notice.key === body.key && notice.kind === body.type) notice.isNew = false
    }
  })
}
