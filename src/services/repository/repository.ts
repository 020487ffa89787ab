import { cloud } from '@/platform/cloud/cloud'
import { type PickedFile, saveToDownloads } from '@/platform/files'
import { safeName } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { Model } from '@/utils/record'
import { Controllers } from '@/utils/registry'
import { cprint } from '@/utils/utility'
import { NetworkHelper } from './network_helper'
import {
  type Answer,
  DioOptions,
  encodeBody,
  FAILED,
  type Headers,
  RequestError,
  request,
  requestFile,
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

  /** Saves a document of the back end, or of any full address, among the user's downloads. */
  download = async (path: string, name: string) => saveToDownloads(await getFile(path, safeName(name)))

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
  return accept(method, await authorized((headers) => request(method, path, body, headers), option))
}

/** Other servers than the back end get no token. */
export async function getFile(path: string, name: string) {
  const answer = await (/^https?:/.test(path)
    ? requestFile(path, name)
    : authorized((headers) => requestFile(NetworkHelper.baseUrl + path, name, headers)))
  return accept('GET', answer).data as PickedFile
}

/** Asks once more when the token has expired. */
async function authorized(ask: (headers: Headers) => Promise<Answer>, option = DioOptions.getOptionsWithUserId()) {
  const token = Preferences.getToken()
  const answer = await ask(option)
  if (answer.status !== 401) return answer
  await renewToken(token)
  return ask(DioOptions.getOptionsWithUserId())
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

/** Ends the session on this device, also when nobody can be told. */
export async function logoutApps() {
  const note = (error: unknown) => cprint(error, { errorIn: 'logoutApps' })
  cloud.unsubscribe(Preferences.getUserId()).catch(note)
  await cloud.signOut().catch(note)
  Nav.replaceAll('/welcome-page')
  Controllers.endSession()
}

function encodeQuery(query: Query) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined)
  const text = given.map(([key, value]) => `${key}=${encodeURIComponent(value as string)}`).join('&')
  return text && `?${text}`
}
