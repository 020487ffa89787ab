import { UserModel } from '@/models/user_model'
import { type Model, record, text, textForm } from '@/state/record'
import { type Person, Preferences } from '@/utils/preferences'
import { type Query, Repository } from './repository'
import { DioOptions, RequestError, type Values } from './request'
import { exchange } from './tokens'
import { orNobody } from './unanswered'

const AccountModel = record({
  id: textForm(),
  userId: text(''),
  is_login_tipe: text(),
  parentIdActive: text(''),
})

/** Signing in and registering. Until that is done, the session is still that of whoever was here before. */
export class AuthRepository extends Repository {
  generateToken = exchange

  /** In whose name the account acts, unless the back end does not know it. */
  async checkUserExits(uid: string): Promise<Person | undefined> {
    const account = await this.findAccount(uid)
    if (!account) return
    const userId = account.is_login_tipe === 'parent' ? account.parentIdActive : account.userId
    return { uid, userId, idAnggota: account.id }
  }

  findAccount = (uid: string) => this.ask('user/get-user-no-auth', AccountModel, { userId: uid }).catch(orNobody)

  getUser = () => this.certain('auth/me-v2', UserModel)
  /** Whether the back end no longer takes the session. Headers of its own keep the request from ending it. */
  isRefused = () =>
    this.get('auth/me-v2', {}, { headers: DioOptions.getOptionsWithUserId() }).then(
      () => false,
      ({ status }: RequestError) => status === 401 || status === 403 || status === 404,
    )

  getAnggotaVantrel = (idanggota: string) => this.ask('vantrel/data/register-anggota', UserModel, { idanggota })
  /** The account of a member, or "". */
  getUserByidAnggota = async (idAnggota: string) => {
    const account = record({ userId: text('') })
    const found = await this.ask('user/get-detail-by-id-anggota-no-auth', account, { idAnggota }).catch(orNobody)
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

  private ask = <T>(path: string, model: Model<T>, query: Query) => this.one(path, model, query, asNobody())
  private send = (path: string, values: Values) => this.write('post', path, values, 'FormData', asNobody())
}

const asNobody = () => ({ headers: DioOptions.getOptionsWithHeader(Preferences.getUserId()) })

/** The nickname for the time until the person has chosen one. */
const LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'
const getRandomString = () =>
  Array.from({ length: 5 }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('')
