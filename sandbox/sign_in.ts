import type { BackEnd } from './core'

/** A refusal is a code, as the cloud's own are. */
type Answer = (body: Record<string, string>) => object | string

/** Who may sign in: with a password, or with whatever address stands in for an account of Google or Apple. */
export function signIn(back: BackEnd) {
  const { accounts } = back.world
  const reset: { email: string; uid: string }[] = []
  const accountOf = (email = '') => accounts.find((account) => account.email.toLowerCase() === email.toLowerCase())
  const personOf = (uid: string, email?: string) => ({ uid, email, emailVerified: true, idToken: `id/${uid}` })
  const answer = (path: string, answer: Answer) =>
    back.app.post(`/api/cloud/${path}`, async (c) => {
      const given = answer(await c.req.json())
      return typeof given === 'string' ? c.json({ code: given }, 400) : c.json(given)
    })

  answer('sign-in', ({ email, password }) => {
    const account = accountOf(email)
    if (!account) return 'user-not-found'
    return account.password === password ? personOf(account.uid, account.email) : 'wrong-password'
  })
  answer('sign-in-elsewhere', ({ email = '' }) => personOf(accountOf(email)?.uid ?? email.replace(/\W/g, ''), email))
  answer('change-account', ({ uid, ...changes }) => {
    const account = accounts.find((account) => account.uid === uid)
    if (!account) return 'user-not-found'
    Object.assign(account, changes)
    return personOf(account.uid, account.email)
  })
  answer('email-in-use', ({ email }) => ({ isInUse: !!accountOf(email) }))
  answer('reset-password', ({ email }) => {
    const account = accountOf(email)
    if (!account) return 'user-not-found'
    reset.unshift(account)
    return {}
  })

  // The mailbox in which a developer finds the links that were sent.
  back.app.get('/api/cloud/mailbox', (c) =>
    c.html(
      reset.map(({ email, uid }) => `<p><a href="new-password?uid=${uid}">Reset password ${email}</a></p>`).join(''),
    ),
  )
  back.app.get('/api/cloud/new-password', (c) =>
    c.html('<form method="post"><label>Password baru <input name="password"></label> <button>Simpan</button></form>'),
  )
  back.app.post('/api/cloud/new-password', async (c) => {
    const account = reset.find(({ uid }) => uid === c.req.query('uid'))
    if (!account) return c.html('Tautan tidak berlaku', 400)
    Object.assign(account, { password: (await c.req.parseBody()).password })
    return c.html('Password telah diubah')
  })
}
