import { AccessPermissionsModel } from '@/models/access_permissions_model'
import { UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import { Preferences } from '@/utils/preferences'
import { record, required, text, textForm } from '@/utils/record'
import { Repository, written } from './repository'
import { DioOptions, RequestError } from './request'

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

  /** Whether the back end knows this sign-in, and if so whose name the session acts in. Without a connection it throws. */
  async checkUserExits(userId: string) {
    try {
      const account = await this.one('user/get-user-no-auth', AccountModel, { userId })
      const isParent = account.is_login_tipe === 'parent'
      Preferences.addUserId(isParent ? account.parentIdActive : account.userId)
      Preferences.addIdAnggota(account.id)
      return true
    } catch (error) {
      if (error instanceof RequestError && error.status) return false
      throw error
    }
  }

  getUser = () => this.one('auth/me-v2', UserModel)
}
