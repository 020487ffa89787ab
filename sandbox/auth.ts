import { type BackEnd, found, Refusal } from './core'

export function auth(back: BackEnd) {
  const { accounts } = back.world
  const profileOf = ({ uid, email, member }: (typeof accounts)[number]) => ({
    ...member,
    userId: uid,
    email,
    displayName: member?.nama ?? 'Tamu',
  })

  back.open('POST', 'firebase-auth', ({ body }) => {
    const account = accounts.find(({ uid }) => `id/${uid}` === body.firebase_token)
    if (!account) throw new Refusal(401, 'Akun tidak dikenal')
    return {
      token: back.issueTokens(account),
      user: { id: account.member?.id, firebaseUID: account.uid, roles: account.roles },
    }
  })
  back.open('GET', 'user/get-user-no-auth', ({ query }) => {
    const { uid, member } = found(accounts.find((account) => account.uid === query.userId))
    return { id: member?.id, userId: uid, is_login_tipe: 'user' }
  })
  back.on('GET', 'auth/me-v2', ({ account }) => profileOf(account))
  back.on('GET', 'general/notification/count', () => 3)
}
