/*
 * Registers the endpoints through which a parent account lists, adds and switches between
 * children. The children are kept as uids in the account's own parent record, which the handlers
 * change in place, while their accounts are looked up in the world on demand. One guard refuses an
 * account without such a record.
 */
import { type BackEnd, found, Refusal } from './core'
import { personOf } from './shapes'
import type { Account } from './world'

/** A parent's account and the children it looks after. */
export function parents(back: BackEnd) {
  const { world } = back
  // Returns the live record, not a copy, so what a handler writes to it is kept.
  const parentOf = ({ parent }: Account) => {
    if (!parent) throw new Refusal(403, 'Anda tidak memiliki akses')
    return parent
  }

  // A uid without an account gives an empty list, which flatMap drops, so no gap shows.
  back.on('GET', 'user/parent/list-child', ({ account }) =>
    parentOf(account)
      .children.flatMap((uid) => world.accountOf(uid) ?? [])
      .map(personOf),
  )
  back.on('GET', 'user/parent/switch-akun/', ({ account, query }) => {
    const parent = parentOf(account)
    // Searched among the parent's own children, so the uid from the query can't point to someone
    // else's.
    parent.active = found(parent.children.find((uid) => uid === query.userId))
  })
  back.on('POST', 'user/parent/add-child', ({ account, body }) => {
    const { children } = parentOf(account)
    const { uid, member } = found(world.accountOf(body.userId))
    // Keeps a uid from standing twice, which the list of children would show as two rows.
    if (children.includes(uid)) throw new Refusal(422, 'Data sudah ada')
    if (member?.tanggalLahir !== body.tanggalLahir) throw new Refusal(422, 'Tanggal lahir anak tidak valid')
    children.push(uid)
  })
  back.on('POST', 'user/parent/update-profile', ({ account, body: { nickname, phoneNumber, email } }) => {
    if (world.hasName(nickname, account)) throw new Refusal(422, 'Nickname sudah digunakan')
    Object.assign(account, { userName: nickname, email })
    parentOf(account).noHp = phoneNumber
  })
  back.on('GET', 'user/parent/list-message-anggota-dewasa', ({ me, query: { keyword = '' } }) =>
    world.accounts
      .filter(({ member }) => member?.isPengurus && member.body === me.member?.body)
      .filter(({ displayName }) => displayName.toLowerCase().includes(keyword.toLowerCase()))
      .map(personOf),
  )
}
