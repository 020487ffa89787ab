/*
 * Answers sign-in requests under /api/cloud and serves the mailbox and the pages behind its links.
 * Asking for a new address or a forgotten password only puts a mail in the list. The account
 * changes when the address link is opened, or when the password form behind its link is sent.
 * Accounts are those of the world, so a change here shows wherever they are read, while the mails
 * belong to one call of `signIn`.
 */
import { html } from 'hono/html'
import type { BackEnd } from './core'
import type { Account } from './world'

/** A refusal is a code, as the cloud's own are. */
type Answer = (body: Record<string, string>) => object | string
type Mail = { text: string; link: string }

const DISABLED = 'nonaktif@mervosa.test'

/**
 * A confirmed new address takes the place of the account's first one. Lower case here matches the
 * lower case in `accountOf`, so capitals make no difference.
 */
const addressOf = ({ email, signIn }: Account) => (signIn?.email ?? email).toLowerCase()
/** Tells the back end whose sign-in it is. */
export const idTokenOf = ({ uid, signIn }: Account) => signIn?.idToken ?? `id/${uid}`

/** Who may sign in: with a password, or with whatever address stands in for an account of Google or Apple. */
export function signIn(back: BackEnd) {
  const { accounts } = back.world
  const mails: Mail[] = []
  const accountOf = (email = '') => accounts.find((account) => addressOf(account) === email.toLowerCase())
  const accountAt = (uid = '') => accounts.find((account) => account.uid === uid)
  const signedIn = (account: Account) => ({
    uid: account.uid,
    email: addressOf(account),
    idToken: idTokenOf(account),
  })
  // A handler reports failure by returning a text, which goes out as `code` with status 400. An
  // object is sent as it is, as a success.
  const answer = (path: string, answer: Answer) =>
    back.app.post(`/api/cloud/${path}`, async (c) => {
      const given = answer(await c.req.json())
      return typeof given === 'string' ? c.json({ code: given }, 400) : c.json(given)
    })

  answer('sign-in', ({ email, password }) => {
    // Comes before the search, so this address gets its code without needing an account.
    if (email === DISABLED) return 'user-disabled'
    const account = accountOf(email)
    if (!account) return 'user-not-found'
    // The first check refuses an empty password, even where the account has none stored and the
    // comparison alone would succeed.
    return password && account.password === password ? signedIn(account) : 'wrong-password'
  })
  answer('sign-in-elsewhere', ({ email = '' }) => {
    const account = accountOf(email)
    if (account) return signedIn(account)
    // An address without an account gets a uid made from its letters, digits and underscores, so
    // the same address leads to the same uid each time. No account is added here.
    const uid = email.replace(/\W/g, '')
    return { uid, email, idToken: `id/${uid}` }
  })
  answer('change-password', ({ uid, password }) => {
    const account = accountAt(uid)
    if (!account) return 'user-not-found'
    // `&& {}` swaps the result for an empty object; otherwise the whole account would be sent
    // back.
    return Object.assign(account, { password }) && {}
  })
  answer('change-email', ({ uid, email = '' }) => {
    if (accountOf(email)) return 'email-already-in-use'
    // The link is relative and so opens beside the mailbox, under the same path. New mails go to
    // the front, and `URLSearchParams` escapes the address.
    mails.unshift({ text: `Konfirmasi ${email}`, link: `new-email?${new URLSearchParams({ uid: uid ?? '', email })}` })
    return {}
  })
  answer('email-in-use', ({ email }) => ({ isInUse: !!accountOf(email) }))
  answer('reset-password', ({ email = '' }) => {
    const account = accountOf(email)
    if (!account) return 'user-not-found'
    mails.unshift({ text: `Reset password ${email}`, link: `new-password?uid=${account.uid}` })
    return {}
  })

  // The mailbox in which a developer finds the links that were sent.
  back.app.get('/api/cloud/mailbox', (c) =>
    c.html(html`${mails.map(({ text, link }) => html`<p><a href="${link}">${text}</a></p>`)}`),
  )
  back.app.get('/api/cloud/new-email', (c) => {
    const { uid, email = '' } = c.req.query()
    const account = accountAt(uid)
    if (!account) return c.html('Tautan tidak berlaku', 400)
    // `email` of the account stays as it is; `addressOf` and `idTokenOf` prefer `signIn`. The time
    // in the token makes it differ from the earlier one.
    account.signIn = { email, idToken: `id/${uid}/${Date.now()}` }
    return c.html('Alamat email telah dikonfirmasi')
  })
  back.app.get('/api/cloud/new-password', (c) =>
    c.html('<form method="post"><label>Password baru <input name="password"></label> <button>Simpan</button></form>'),
  )
  back.app.post('/api/cloud/new-password', async (c) => {
    // The form names no target, so it is sent to the address of its own page and brings the `uid`
    // in the query along.
    const account = accountAt(c.req.query('uid'))
    if (!account) return c.html('Tautan tidak berlaku', 400)
    Object.assign(account, { password: (await c.req.parseBody()).password })
    return c.html('Password telah diubah')
  })
}
