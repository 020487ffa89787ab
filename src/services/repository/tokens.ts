import { ConfigApps } from '@/config/config_apps'
import { AccessPermissionsModel } from '@/models/access_permissions_model'
import { type CloudAccount, CloudError, cloud } from '@/platform/cloud/cloud'
import { inTime } from '@/platform/cloud/in_time'
import { Lifetime } from '@/state/lifetime'
import { record, required, text } from '@/state/record'
import { Preferences, type Tokens } from '@/utils/preferences'
import { askForSignIn } from '@/utils/sign_out'
import { accept, DioOptions, encodeBody, type RequestError, request, written } from './request'

const SessionModel = record({
  token: record({ access_token: required(text()), refresh_token: required(text()) }),
  user: AccessPermissionsModel,
})

const typeOf = (roleNames: string[]) => {
  const isNamed = (type: string) => roleNames.some((name) => name.toLowerCase().includes(type))
  return isNamed('parent') ? 'parent' : isNamed('guest') ? 'guest' : 'user'
}

/** Exchanges a sign-in for a session with the back end, and learns what the account may do. */
export async function exchange(account: CloudAccount): Promise<Tokens> {
  const body = encodeBody({ firebase_token: await inTime(account.idToken()) })
  const answer = await request('POST', 'firebase-auth', body, DioOptions.getOptions())
  const { token, user } = SessionModel.fromJson(written(accept('POST', answer)))
  return {
    token: token.access_token,
    refreshToken: token.refresh_token,
    userType: typeOf(user.roles.map(({ name = '' }) => name)),
    access: user,
  }
}

/** All requests that met the same expired token wait for one renewal. It never ends for a session that is over. */
function renew(work: () => Promise<void>) {
  const session = Lifetime.current
  session.renewal ??= session.keep(work()).finally(() => {
    session.renewal = undefined
  })
  return session.renewal
}

export const renewToken = async (expired: string) => {
  // Before a sign-in there is none to renew, and a page that is open to everybody would begin anew for ever.
  const hasSession = cloud.user || expired !== ConfigApps.defaultToken
  if (hasSession && Preferences.getToken() === expired) await renew(refresh)
}

async function refresh() {
  const body = encodeBody({ refresh_token: Preferences.getRefreshTokenToken() }, 'Json')
  const answer = await request('POST', 'refresh-token', body, DioOptions.getOptions())
  if (answer.status >= 500) accept('POST', answer)
  const { access_token, refresh_token } = (answer.data ?? {}) as Record<string, unknown>
  if (answer.status !== 200 || typeof access_token !== 'string' || typeof refresh_token !== 'string')
    return signInUnseen()
  Preferences.addToken(access_token)
  Preferences.addRefreshToken(refresh_token)
}

/** New tokens for whoever is still signed in to the cloud. */
export const renewSession = () => renew(signInUnseen)

async function signInUnseen() {
  try {
    if (!cloud.user) throw new CloudError('user-not-found')
    Preferences.renewSession(await exchange(cloud.user))
  } catch (error) {
    if (!endsSignIn(error)) throw error
    await askForSignIn(error)
  }
}

/** Whether the sign-in is good for nothing any more. Trouble on the way, or too many requests, say nothing about it. */
export function endsSignIn(error: unknown) {
  if (error instanceof CloudError) return /^(user-|invalid-user-token|unregistered)/.test(error.code)
  const { status = 0 } = error as RequestError
  return status >= 400 && status < 500 && status !== 408 && status !== 429
}
