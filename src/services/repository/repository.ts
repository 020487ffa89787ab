import { cloud } from '@/platform/cloud/cloud'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { Model } from '@/utils/record'
import {
  type Answer,
  DioOptions,
  encodeBody,
  FAILED,
  type Headers,
  RequestError,
  request,
  type Values,
} from './request'

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
export type Query = Record<string, string | number | undefined>
export type TypeBodyRequest = 'FormData' | 'Json'

/** Every request to the back end. A failure is thrown with the text that the user reads. */
export class Repository {
  get = (path: string, query: Query = {}, option?: Headers) => send('GET', path + encodeQuery(query), undefined, option)
  post = (path: string, values: Values, type?: TypeBodyRequest, option?: Headers) =>
    send('POST', path, encodeBody(values, type), option)
  put = (path: string, values: Values, type?: TypeBodyRequest) => send('PUT', path, encodeBody(values, type))
  delete = (path: string, values: Values = {}) => send('DELETE', path, encodeBody(values))

  /** Writes in the name of another account, such as a parent's, for which the session has no token. */
  async posttWithHeader(path: string, values: Values, userId: string, type?: TypeBodyRequest) {
    const headers = DioOptions.getOptionsWithHeader(userId)
    const seconds = Preferences.getLimitNetwork() ?? 20
    return written(accept('GET', await request('POST', path, encodeBody(values, type), headers, seconds)))
  }

  async list<T>(path: string, model: Model<T>, query?: Query): Promise<T[]> {
    const { data } = await this.get(path, query)
    const rows = Array.isArray(data) ? data : (data as { data?: unknown[] } | undefined)?.data
    return (rows ?? []).map(model.fromJson)
  }

  async one<T>(path: string, model: Model<T>, query?: Query): Promise<T> {
    return model.fromJson((await this.get(path, query)).data)
  }

  async write(method: 'post' | 'put' | 'delete', path: string, values: Values = {}, type?: TypeBodyRequest) {
    return written(await this[method](path, values, type))
  }
}

/** Only 200 means that the back end has written; its other successes carry the reason why not. */
export function written({ status, meta, data }: Answer) {
  if (status !== 200) throw new RequestError(meta?.message ?? FAILED, status)
  return data
}

async function send(method: Method, path: string, body?: BodyInit, option?: Headers): Promise<Answer> {
  const token = Preferences.getToken()
  const answer = await request(method, path, body, option ?? DioOptions.getOptionsWithUserId())
  if (answer.status !== 401) return accept(method, answer)
  await renewToken(token)
  return accept(method, await request(method, path, body, DioOptions.getOptionsWithUserId()))
}

function accept(method: Method, answer: Answer) {
  if (answer.status < 300) return answer
  const [invalid] = method === 'POST' ? Object.values(answer.meta?.errors?.[0] ?? {}) : []
  throw new RequestError(invalid?.[0] ?? answer.meta?.message ?? FAILED, answer.status)
}

let renewal: Promise<void> | undefined

/** All requests that met the same expired token wait for one renewal. */
async function renewToken(expired: string) {
  if (Preferences.getToken() !== expired) return
  renewal ??= refreshToken().finally(() => {
    renewal = undefined
  })
  await renewal
}

async function refreshToken() {
  const body = encodeBody({ refresh_token: Preferences.getRefreshTokenToken() }, 'Json')
  const answer = await request('POST', 'refresh-token', body, DioOptions.getOptions())
  const { access_token, refresh_token } = (written(accept('GET', answer)) ?? {}) as Record<string, unknown>
  if (typeof access_token !== 'string' || typeof refresh_token !== 'string') {
    await logoutApps()
    throw new RequestError(FAILED)
  }
  Preferences.addToken(access_token)
  Preferences.addRefreshToken(refresh_token)
}

/** The forced sign-out of a session that cannot go on. */
async function logoutApps() {
  await cloud.signOut()
  await cloud.unsubscribe(Preferences.getUserId())
  Nav.replaceAll('/welcome-page')
}

function encodeQuery(query: Query) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined)
  const text = given.map(([key, value]) => `${key}=${encodeURIComponent(value as string)}`).join('&')
  return text && `?${text}`
}
