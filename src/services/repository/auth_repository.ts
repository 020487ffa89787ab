import { AccessPermissionsModel } from '@/models/access_permissions_model'
import { UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import { Preferences } from '@/utils/preferences'
import { type Model, record, required, text, textForm } from '@/utils/record'
import { type Query, Repository, written } from './repository'
import { DioOptions, RequestError, type Values } from './request'
import { isUnanswered } from './unanswered'

const SessionModel = record({
  token: record({ access_token: required(text()), refresh_token: required(text()) }),
  user: AccessPermissionsModel,
})

const AccountModel = record({
  id: textForm(),
  userId: text(''),
  is_login_tipe: text(),
  parentIdActive: text(''),
})

const typeOf = (roleNames: string[]) => {
  const isNamed = (type: string) => roleNames.some((name) => name.toLowerCase().includes(type))
  return isNamed('parent') ? 'parent' : isNamed('guest') ? 'guest' : 'user'
}

/** What a failed look-up means: the back end does not know it, unless nobody has answered. */
const orUnknown = (error: unknown) => {
  if (isUnanswered(error)) throw error
  return undefined
}

/** Signing in and registering. Until there is a session, the tokens of the last one may have run out. */
export class AuthRepository extends Repository {
  /** Exchanges the sign-in for a session with the back end, and notes what the account may do. */
  async generateToken() {
    const values = { firebase_token: await cloud.idToken() }
    const { token, user } = SessionModel.fromJson(
      written(await this.post('firebase-auth', values, 'FormData', DioOptions.getOptions())),
    )
    Preferences.addToken(token.access_token)
    Preferences.addRefreshToken(token.refresh_token)
    Preferences.addAccessPermissions(user.roles.flatMap(({ permissions }) => permissions))
    Preferences.addUserType(typeOf(user.roles.map(({ name = '' }) => name)))
    Preferences.addAccessPermissionName(user)
  }

  /** Whether the back end knows this sign-in, and if so whose name the session acts in. */
  async checkUserExits(uid: string) {
    const account = await this.findAccount(uid)
    if (!account) return false
    Preferences.addUserId(account.is_login_tipe === 'parent' ? account.parentIdActive : account.userId)
    Preferences.addIdAnggota(account.id)
    return true
  }

  findAccount = (uid: string) => this.ask('user/get-user-no-auth', AccountModel, { userId: uid }).catch(orUnknown)

  getUser = () => this.one('auth/me-v2', UserModel)

  getAnggotaVantrel = (idanggota: string) => this.ask('vantrel/data/register-anggota', UserModel, { idanggota })
  /** The account of a member, or "". */
  getUserByidAnggota = async (idAnggota: string) => {
    const account = record({ userId: text('') })
    const found = await this.ask('user/get-detail-by-id-anggota-no-auth', account, { idAnggota }).catch(orUnknown)
    return found?.userId ?? ''
  }
  /** The member whose card this is, with the account that the member has, if any. */
  async getCard(idAnggota: string) {
    if (!idAnggota) throw new RequestError('Kode QR Tidak valid', 404)
    const [member, userId] = await Promise.all([this.getAnggotaVantrel(idAnggota), this.getUserByidAnggota(idAnggota)])
    return { member, userId }
  }

  validateRegister = (idanggota: string, tanggalLahir: string) =>
    this.send('vantrel/data/validasi-register', { idanggota, tanggalLahir })
  /** The nickname is for the time until the person has chosen one. */
  registerV3 = (uid: string, anggota_id: string, email: string) =>
    this.send('auth/register-v3', { uid, anggota_id, email, nickname: `@${getRandomString()}` })
  updateDataUser = (userId: string, userName: string) =>
    this.send('auth/update-account', { userId, userName, userIdSecondary: '' })
  /** False when somebody else has the nickname. */
  async registerParent(values: {
    nickname: string
    parentName: string
    parentStatus: string
    email: string
    parentId: string
  }) {
    const { status, meta } = await this.post(
      'user/parent/update-data',
      { userId: '', ...values },
      'FormData',
      asNobody(),
    )
    return status === 200 && meta?.status === 'success'
  }

  private ask = async <T>(path: string, model: Model<T>, query: Query) =>
    model.fromJson((await this.get(path, query, asNobody())).data)
  private send = async (path: string, values: Values) => written(await this.post(path, values, 'FormData', asNobody()))
}

const asNobody = () => DioOptions.getOptionsWithHeader(Preferences.getUserId())
const LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'
const getRandomString = () =>
  Array.from({ length: 5 }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('')
