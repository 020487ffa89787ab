/*
 * Answers sign-in, profile and registration requests from the accounts and members of the world.
 * Handlers given to `back.open` work from the query or body alone, while the one given to
 * `back.on` also gets the session's account and who acts with it. For a parent these two can
 * differ, so answers carry the uid of the parent's account separately. Registration makes either a
 * member's account or a parent's, depending on whether the member already has one.
 */
import { type BackEnd, Envelope, found, Refusal } from './core'
import { roles } from './data/people'
import { parentOf, profileOf, registered } from './shapes'
import { idTokenOf } from './sign_in'

/** Sign-in, the session's own profile, and how new accounts come about. */
export function auth(back: BackEnd) {
  const { world } = back
  back.open('POST', 'firebase-auth', ({ body }) => {
    const account = world.accounts.find((account) => idTokenOf(account) === body.firebase_token)
    if (!account) throw new Refusal(401, 'Akun tidak dikenal')
    return {
      token: back.issueTokens(account),
      user: { id: world.actorOf(account).member?.id, firebaseUID: account.uid, roles: account.roles },
    }
  })
  // `userId` is the uid of whoever acts, and `parentIdActive` that of the account itself, filled
  // in for parents alone.
  back.open('GET', 'user/get-user-no-auth', ({ query }) => {
    const account = found(world.accountOf(query.userId))
    const { uid, member } = world.actorOf(account)
    return {
      id: member?.id,
      userId: uid,
      is_login_tipe: account.parent ? 'parent' : 'user',
      parentIdActive: account.parent && account.uid,
    }
  })
  back.on('GET', 'auth/me-v2', ({ account, me }) => ({
    ...profileOf(world, me, me),
    is_login_tipe: account.parent ? 'parent' : 'user',
    parentId: account.parent && account.uid,
    parentModel: account.parent && parentOf(account),
  }))

  // The register of members answers whoever scans a card, also before there is an account.
  back.open('GET', 'vantrel/data/register-anggota', ({ query }) => {
    const member = found(world.memberOf(query.idanggota))
    return { ...registered(world, member), userIdSecondary: '' }
  })
  back.open('GET', 'user/get-detail-by-id-anggota-no-auth', ({ query }) => ({
    userId: world.accountOfMember(query.idAnggota)?.uid ?? '',
    userIdSecondary: '',
  }))
  back.open('POST', 'vantrel/data/validasi-register', ({ body }) => {
    if (world.memberOf(body.idanggota)?.tanggalLahir !== body.tanggalLahir) throw new Refusal(422, 'Data tidak sesuai')
  })

  back.open('POST', 'auth/register-v3', ({ body: { uid, anggota_id, email, nickname } }) => {
    const member = found(world.memberOf(anggota_id))
    // An empty email is not compared, so accounts without one do not block each other.
    if (world.accounts.some((account) => account.uid === uid || (email && account.email === email))) {
      throw new Refusal(422, 'Email sudah digunakan')
    }
    // Has to be looked up before `openAccount`, since an existing account is what tells a parent's
    // registration from a member's own.
    const child = world.accountOfMember(member.id)
    const begun = { uid, email, password: '', userName: nickname, createdAt: Date.now() }
    if (!child) return void world.openAccount({ ...begun, member })
    // Whoever registers with the card of a member that has an account is a parent.
    const parent = { nama: '', status: '', noHp: '', children: [child.uid], active: child.uid }
    world.openAccount({ ...begun, roles: [roles.parent], parent })
  })
  back.open('POST', 'auth/update-account', ({ body }) => {
    const account = found(world.accountOf(body.userId))
    if (world.hasName(body.userName, account)) throw new Refusal(422, 'Username sudah digunakan')
    account.userName = body.userName
  })
  back.open('POST', 'user/parent/update-data', ({ body }) => {
    // A taken nickname is answered with an error envelope and not thrown as a `Refusal`, unlike in
    // `auth/update-account`. Both checks run before the assignments, so a failed request changes
    // neither the account nor its parent data.
    const account = found(world.accountOf(body.parentId))
    if (!account.parent) throw new Refusal(422, 'Data sudah ada')
    if (world.hasName(body.nickname, account)) {
      return new Envelope({ meta: { status: 'error', message: 'Nickname sudah digunakan' } })
    }
    Object.assign(account, { userName: body.nickname, displayName: body.parentName })
    Object.assign(account.parent, { nama: body.parentName, status: body.parentStatus })
  })
}
