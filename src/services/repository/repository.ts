import { type PickedFile, saveToDownloads, type TextPiece } from '@/platform/files'
import { Lifetime } from '@/state/lifetime'
import { sentAs } from '@/state/list_pages'
import { type Model, readAll, readOne, UnreadableError } from '@/state/record'
import { safeName } from '@/utils/file_names'
import { Preferences } from '@/utils/preferences'
import { pause } from '@/utils/utility'
import {
  type Answer,
  accept,
  confirmed,
  DioOptions,
  encodeBody,
  endpoint,
  type Headers,
  hasFile,
  type Method,
  RequestError,
  request,
  requestFile,
  SECONDS,
  UNKNOWN,
  type Values,
  written,
} from './request'
import { renewToken } from './tokens'
import { orNothing, orRepeat, orUnsure } from './unanswered'

/** A key with a list is sent once for each of its values. */
export type Query = Record<string, string | number | undefined | string[]>
export type TypeBodyRequest = 'FormData' | 'Json'
export type Option = {
  /** In place of those of the session. */
  headers?: Headers
  /** The back end may take minutes, though no file is sent. */
  isSlow?: boolean
  /** Who asks: the session of a parent may be open in the name of a child. */
  userID?: string
}
/** With `post`, what is asked for goes as the body of a POST. */
export type ReadOption = Option & { post?: TypeBodyRequest }

/** Every request to the back end. A failure is thrown with the text that the user reads. */
export class Repository {
  get = (path: string, query: Query = {}, option?: Option) => send('GET', path + encodeQuery(query), undefined, option)
  post = (path: string, values: Values, type?: TypeBodyRequest, option?: Option) =>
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

  async list<T>(path: string, model: Model<T>, query?: Query, option?: ReadOption): Promise<T[]> {
    return rowsIn(await this.read(path, query, option), model)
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
  async counted<T, C>(path: string, model: Model<T>, counts: Model<C>, query?: Query, option?: ReadOption) {
    const answer = await this.read(path, query, option)
    return { rows: rowsIn(answer, model), counts: readOne(answer.page ?? {}, counts.fromJson) }
  }

  /** A success with nothing in it, or with an empty list, says the same as a 404. */
  async one<T>(path: string, model: Model<T>, query?: Query, option?: ReadOption): Promise<T> {
    const { data } = await this.read(path, query, option)
    if (isNothing(data)) throw new RequestError(UNKNOWN, 404)
    return readOne(data, model.fromJson)
  }

  /** For a record that is there for certain, such as the own one: an answer without it says nothing. */
  async certain<T>(path: string, model: Model<T>, query?: Query): Promise<T> {
    const { data } = await this.get(path, query)
    if (isNothing(data)) throw new UnreadableError('tidak ada data')
    return readOne(data, model.fromJson)
  }

  /** Only 200 counts as done. A few endpoints change something when they are read. */
  async write(...request: Writing) {
    return written(await this.submit(...request))
  }

  /** As `write`, but any success counts, and the whole answer is given: not everything stands in its `data`. */
  async submit(...[method, path, values = {}, type, option]: Writing) {
    const body = method === 'get' ? undefined : encodeBody(values, type)
    const ask = () => send(method.toUpperCase() as Method, path, body, option).catch(orUnsure)
    const sent = hasFile(body) ? inTurn(`files ${path}`, ask) : once(`${method} ${path} ${JSON.stringify(values)}`, ask)
    return confirmed(await (method === 'delete' ? gone(sent) : sent))
  }

  private read(path: string, query: Query = {}, { post, ...option }: ReadOption = {}) {
    if (!post) return this.get(path, query, option)
    const given = Object.entries(query).filter(([, value]) => value !== undefined)
    return this.post(path, Object.fromEntries(given), post, option)
  }
}

type Writing = [
  method: 'get' | 'post' | 'put' | 'delete',
  path: string,
  values?: Values | TextPiece,
  type?: TypeBodyRequest,
  option?: Option,
]

/** Zero is an answer, such as a count. */
const isNothing = (data: unknown) => (!data && data !== 0) || (Array.isArray(data) && !data.length)

function rowsIn<T>({ data }: Answer, model: Model<T>): T[] {
  const rows = (Array.isArray(data) ? data : (data as { data?: unknown[] } | undefined)?.data) ?? []
  return sentAs(rows.length, readAll(rows, model.fromJson))
}

/** What somebody else has deleted, or the try before this one, is gone as well. */
const gone = async (deleted: Promise<Answer>) =>
  (await deleted.catch(orNothing).catch(orRepeat)) ?? ({ status: 200 } satisfies Answer)

/** Whoever asks for the same change while it is on its way waits for that one, and hears of it after the first. */
function once(change: string, ask: () => Promise<Answer>) {
  const { held } = Lifetime.current
  const before = held.get(change) as Promise<Answer> | undefined
  if (before) return before.finally(() => pause(0))
  const sent = ask().finally(() => held.delete(change))
  held.set(change, sent)
  return sent
}

/** On a slow line a large file arrives after the small one that was to take its place. */
function inTurn(place: string, ask: () => Promise<Answer>) {
  const { held } = Lifetime.current
  const before = held.get(place) as Promise<Answer> | undefined
  const sent = before ? before.then(ask, ask) : ask()
  held.set(place, sent)
  return sent
}

async function send(method: Method, path: string, body?: BodyInit, { headers, isSlow, userID }: Option = {}) {
  const seconds = isSlow ? SECONDS.slow : undefined
  const ask = (own: Headers) => request(method, path, body, userID ? { ...own, userID } : own, seconds)
  const answer = await authorized(ask, headers)
  // A number that stands in place of the session is refused as a session is where nobody has it.
  const isUnknown = answer.status === 401 && headers?.Authorization?.startsWith('Basic')
  return accept(method, isUnknown ? { ...answer, status: 404 } : answer)
}

/** Other servers than the back end get no token. */
export async function getFile(path: string, name: string) {
  const answer = await (/^https?:/.test(path)
    ? requestFile(path, name)
    : authorized((headers) => requestFile(endpoint(path), name, headers)))
  return accept('GET', answer).data as PickedFile
}

/** Asks once more when the token of the session has expired. Whoever brings headers does not ask for the session. */
async function authorized(ask: (headers: Headers) => Promise<Answer>, headers?: Headers) {
  if (headers) return ask(headers)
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
