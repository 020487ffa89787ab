import { type PickedFile, saveToDownloads } from '@/platform/files'
import { Lifetime } from '@/state/lifetime'
import { sentAs } from '@/state/paged_list'
import { type Model, readAll, readOne } from '@/state/record'
import { safeName } from '@/utils/file_names'
import { Preferences } from '@/utils/preferences'
import {
  type Answer,
  accept,
  DioOptions,
  encodeBody,
  endpoint,
  type Headers,
  type Method,
  request,
  requestFile,
  type Values,
  written,
} from './request'
import { renewToken } from './tokens'
import { orUnsure } from './unanswered'

/** A key with a list is sent once for each of its values. */
export type Query = Record<string, string | number | undefined | string[]>
export type TypeBodyRequest = 'FormData' | 'Json'

/** Every request to the back end. A failure is thrown with the text that the user reads. */
export class Repository {
  get = (path: string, query: Query = {}, option?: Headers) => send('GET', path + encodeQuery(query), undefined, option)
  post = (path: string, values: Values, type?: TypeBodyRequest, option?: Headers) =>
    send('POST', path, encodeBody(values, type), option)
  put = (path: string, values: Values, type?: TypeBodyRequest) => send('PUT', path, encodeBody(values, type))
  delete = (path: string, values: Values = {}) => send('DELETE', path, encodeBody(values))

  /** Writes in the name of a parent, whose session may act for a child. */
  async posttWithHeader(path: string, values: Values, userID: string, type?: TypeBodyRequest) {
    const seconds = Preferences.getLimitNetwork() ?? 20
    const body = encodeBody(values, type)
    const sent = authorized((headers) => request('POST', path, body, { ...headers, userID }, seconds))
    return written(await sent.then((answer) => accept('GET', answer)).catch(orUnsure))
  }

  /** Saves a document of the back end, or of any full address, among the user's downloads. */
  download = async (path: string, name: string) => saveToDownloads(await getFile(path, safeName(name)))

  async list<T>(path: string, model: Model<T>, query?: Query): Promise<T[]> {
    return rowsIn(await this.get(path, query), model)
  }

  /** A list that stays the same, such as the religions: a session asks for it once. */
  async reference<T>(path: string, model: Model<T>, query: Query = {}): Promise<T[]> {
    const { held } = Lifetime.current
    const key = path + encodeQuery(query)
    const rows = (held.get(key) as Promise<T[]> | undefined) ?? this.list(path, model, query)
    held.set(key, rows)
    rows.catch(() => held.delete(key))
    return rows
  }

  /** A page of a list, and the numbers that the back end gives beside it. */
  async counted<T, C>(path: string, model: Model<T>, counts: Model<C>, query?: Query) {
    const answer = await this.get(path, query)
    return { rows: rowsIn(answer, model), counts: readOne(answer.page ?? {}, counts.fromJson) }
  }

  async one<T>(path: string, model: Model<T>, query?: Query): Promise<T> {
    return readOne((await this.get(path, query)).data, model.fromJson)
  }

  /** A few endpoints change something when they are read. */
  async write(method: 'get' | 'post' | 'put' | 'delete', path: string, values: Values = {}, type?: TypeBodyRequest) {
    const sent = method === 'get' ? this.get(path) : this[method](path, values, type)
    return written(await sent.catch(orUnsure))
  }
}

function rowsIn<T>({ data }: Answer, model: Model<T>): T[] {
  const rows = (Array.isArray(data) ? data : (data as { data?: unknown[] } | undefined)?.data) ?? []
  return sentAs(rows.length, readAll(rows, model.fromJson))
}

async function send(method: Method, path: string, body?: BodyInit, option?: Headers): Promise<Answer> {
  return accept(method, await authorized((headers) => request(method, path, body, headers), option))
}

/** Other servers than the back end get no token. */
export async function getFile(path: string, name: string) {
  const answer = await (/^https?:/.test(path)
    ? requestFile(path, name)
    : authorized((headers) => requestFile(endpoint(path), name, headers)))
  return accept('GET', answer).data as PickedFile
}

/** Asks once more when the token of the session has expired. Whoever brings headers does not ask for the session. */
async function authorized(ask: (headers: Headers) => Promise<Answer>, option?: Headers) {
  if (option) return ask(option)
  const token = Preferences.getToken()
  const answer = await ask(DioOptions.getOptionsWithUserId())
  if (answer.status !== 401) return answer
  await renewToken(token)
  return ask(DioOptions.getOptionsWithUserId())
}

function encodeQuery(query: Query) {
  const given = Object.entries(query).flatMap(([key, value]) => [value ?? []].flat().map((one) => [key, one]))
  const text = given.map(([key, value]) => `${key}=${encodeURIComponent(value as string)}`).join('&')
  return text && `?${text}`
}
