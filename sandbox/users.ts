/*
 * Answers requests about people: profiles, searches, lists of follows, mutes and blocks, and
 * changes to the own account. Handlers read and change the account objects in `world` directly, so
 * a mark set by one request shows in the next list. Lists are filtered by relation first and then
 * go through `peoplePage`, which searches by name, cuts out a page and shapes each person.
 */
import { type BackEnd, filesOf, found, isTrue, Refusal } from './core'
import { isBlocked, personOf, profileOf } from './shapes'
import type { Account } from './world'

type Query = Record<string, string>

/** Lists of people show 15 at first and 10 more at a time, unless they ask for equal pages. */
export function peoplePage(people: Account[], { page = '1', limit = '10', keyword = '' }: Query) {
  const [number, size] = [Number(page) || 1, Number(limit) || 10]
  // A first page asked with limit 15 gives rows 0 to 14, so page 2 with limit 10 has to start at
  // 15 and page 3 at 25. Any other size gives equal pages: page 3 of 20 starts at 40.
  const from = number === 1 ? 0 : size === 10 ? 15 + 10 * (number - 2) : (number - 1) * size
  return people
    .filter((account) => isNamed(account, keyword))
    .slice(from, from + size)
    .map(personOf)
}
const isNamed = ({ userName, displayName }: Account, text: string) =>
  `${displayName} ${userName}`.toLowerCase().includes(text.trim().toLowerCase())

/** Who is who, who follows, mutes and blocks whom, and the own account. */
export function users(back: BackEnd) {
  const { world } = back
  const { accounts } = world

  back.on('GET', 'user/get-user', ({ me, query }) => {
    const account = world.actorOf(found(world.accountOf(query.userId)))
    if (isBlocked(me, account) && !me.isAdmin) throw new Refusal(404, 'Pengguna Tidak Tersedia')
    return profileOf(world, account, me)
  })
  back.on('GET', 'user/filter-user', ({ me, query }) =>
    profileOf(world, found(accounts.find(({ userName }) => userName === query.value)), me),
  )
  back.on('GET', 'search/list-user', ({ me, query: { search = '', ...query } }) => {
    const others = accounts.filter((other) => other !== me && other.member && !isBlocked(me, other))
    return peoplePage(others, { ...query, keyword: search === 'a' ? '' : search })
  })

  // Each entry takes the account asked about and returns a test for the others. An account holds
  // no list of its followers, so `list-follower` looks into the `following` of each other account.
  const lists: Record<string, (account: Account) => (other: Account) => boolean> = {
    'list-following':
      ({ following }) =>
      ({ uid }) =>
        following.has(uid),
    'list-follower':
      ({ uid }) =>
      ({ following }) =>
        following.has(uid),
    'list-mute':
      ({ muted }) =>
      ({ uid }) =>
        muted.has(uid),
    'list-blok':
      ({ blocked }) =>
      ({ uid }) =>
        blocked.has(uid),
  }
  for (const [path, isListed] of Object.entries(lists)) {
    back.on('GET', `user/${path}`, ({ me, query }) => {
      const asked = world.actorOf(world.accountOf(query.userId) ?? me)
      return { data: peoplePage(accounts.filter(isListed(asked)), query) }
    })
  }

  const marks = [
    ['follow', 'following', 'userKeyFollowers'],
    ['mute', 'muted', 'userKeyMute'],
    ['block', 'blocked', 'userKeyBlock'],
  ] as const
  for (const [verb, list, other] of marks) {
    back.on('POST', `user/${verb}`, ({ me, body }) => {
      const account = found(world.accountOf(body[other]))
      const { uid } = account
      if (uid === me.uid) throw new Refusal(422, 'Tidak dapat dilakukan pada akun sendiri')
      // Must be worked out before the next line changes the set. Otherwise a new follow would look
      // like a repeated one and nobody would be told.
      const isNew = isTrue(body[verb]) && !me[list].has(uid)
      me[list][isTrue(body[verb]) ? 'add' : 'delete'](uid)
      if (verb !== 'follow' || !isNew) return
      world.notify(account, 'NOTIFICATION_FOLLOW', { key: me.uid, model: () => personOf(me), from: [me] })
    })
  }

  back.on('POST', 'user/privacyprofile/update', ({ me, body }) => {
    for (const [key, value] of Object.entries(body)) {
      // The privacy keys end in `_locked` too, such as `is_profile_locked`, so they are tested
      // first and keep their text value. Keys that pass neither test are ignored.
      if (key in me.privacy) me.privacy[key] = value
      else if (key.endsWith('_locked')) me.locks[key] = isTrue(value)
    }
  })
  back.on('POST', 'user/edit-profile', ({ me, body }) => {
    const [photo] = filesOf(body.profilePic)
    me.displayName = body.displayName
    if (photo) me.foto = back.keep(photo)
  })
  back.on('PUT', 'user/edit-akun', ({ me, body: { userName, noHp, email } }) => {
    if (world.hasName(userName, me)) throw new Refusal(422, 'Username sudah digunakan')
    Object.assign(me, { userName, email })
    // The phone number belongs to the member, so an account without one has nowhere to keep it.
    if (me.member) me.member.noHp = noHp
  })
  back.on('GET', 'user/delete-account', ({ account }) => {
    if (account.roles.some(({ name }) => name === 'Guest')) throw new Refusal(403, 'Akun tamu tidak dapat dihapus')
    world.close(account)
  })
}
