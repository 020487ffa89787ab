import dayjs from 'dayjs'
import { Platform } from 'react-native'
import { ConfigApps } from '@/config/config_apps'
import { appendFile, makeFile, type PickedFile, type TextPiece } from '@/platform/files'
import { Lifetime } from '@/state/lifetime'
import { hearTime } from '@/utils/clock'
import { Preferences } from '@/utils/preferences'
import { takeSent } from './first_answers'
import { NetworkHelper } from './network_helper'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
export type Values = Record<string, unknown>
export type Headers = Record<string, string>
/** What is wrong with single fields, by their keys. */
type Reasons = Record<string, string[]>
export type Answer = {
  status: number
  data?: unknown
  /** How many rows there are in all, beside those of one page. */
  page?: unknown
  meta?: { status?: string; message?: string; errors?: Reasons | Reasons[] }
  /** It is no word of the back end, but a page of whatever stands between. */
  isForeign?: boolean
}

const FAILED = ' terjadi kesalahan'
/** Nothing came at all, or something that is not the back end's. */
export const OFFLINE = 'Tidak ada koneksi internet, silahkan coba lagi'
const UNREADABLE = 'Terjadi kesalahan, silahkan coba lagi'
export const UNKNOWN = 'Data tidak ditemukan'
export const TOO_SLOW = 'proses terlalu lama'
const NOT_DONE = 'Perubahan tidak dapat disimpan'

/** How long nothing may arrive. Pictures and documents need longer on a slow network than anything else. */
export const SECONDS = { slow: 180, other: 30 }
/** People wait for a deletion with the record before them. */
const secondsToDelete = () => (Preferences.getLimitNetwork() ?? 10) + 4
/** Nobody tells how much of a file has gone out, and the slowest networks take a second for so many bytes of it. */
const SENT_IN_A_SECOND = 20_000
/** How many bytes of files a form carries. */
const fileSizes = new WeakMap<FormData, number>()

/** A request that did not do what it was for, with the text that the user reads. Without a status nobody answered. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    readonly invalid: Reasons = {},
  ) {
    super(message)
  }
}

/** Nothing has gone out: there was no connection before. */
export class UnsentError extends RequestError {
  constructor() {
    super(OFFLINE)
  }
}

/** Where several are changed at once, the back end may say it of the first of them. */
const reasonIn = ({ meta, data }: Answer) =>
  meta?.message || (data as { message?: string }[] | undefined)?.[0]?.message || FAILED

export function accept(method: Method, answer: Answer) {
  if (answer.isForeign) throw new RequestError(UNREADABLE)
  if (answer.status < 300) return answer
  const [invalid] = [answer.meta?.errors ?? []].flat()
  const [first] = method === 'POST' ? Object.values(invalid ?? {}) : []
  throw new RequestError(first?.[0] || reasonIn(answer), answer.status, invalid)
}

/** Only 200 means that the back end has written; its other successes carry the reason why not. */
export function written(answer: Answer) {
  if (answer.status !== 200) throw new RequestError(reasonIn(answer), answer.status)
  return confirmed(answer).data
}

/** Some endpoints say no in place of data, with a status of success. */
export function confirmed(answer: Answer) {
  if (answer.data === false) throw new RequestError(answer.meta?.message || NOT_DONE, answer.status)
  return answer
}

export const DioOptions = {
  getOptions: (): Headers => ({ Accept: '*/*' }),
  getOptionsWithUserId: () => DioOptions.getOptionsWithHeader(Preferences.getUserId(), Preferences.getToken()),
  getOptionsWithHeader: (userID: string, token = ConfigApps.defaultToken): Headers => ({
    ...DioOptions.getOptions(),
    userID,
    Authorization: `Bearer ${token}`,
  }),
  /** For the few endpoints that know people by a number of theirs, not by their session. */
  getOptionsWithBasic: (user: string): Headers => ({
    Authorization: `Basic ${btoa(`${user}:${ConfigApps.basicPassword}`)}`,
  }),
}

/** An id in a path may come from an address that anybody can write: it never leads to another endpoint. */
export function endpoint(path: string) {
  const [steps = ''] = path.replace(/[\t\n\r]/g, '').split(/[?#]/)
  if (steps.split(/[/\\]/).some((step) => /^(\.|%2e){1,2}$/i.test(step))) throw new RequestError(UNKNOWN, 404)
  return NetworkHelper.baseUrl + path
}

export const hasFile = (body?: BodyInit) =>
  body instanceof FormData
    ? fileSizes.has(body)
    : body instanceof Blob || (typeof body === 'string' && body.includes(';base64,'))

function secondsToSend(body?: BodyInit) {
  const size =
    body instanceof FormData ? fileSizes.get(body) : body instanceof Blob ? body.size : `${body ?? ''}`.length
  return (size || 0) / SENT_IN_A_SECOND
}

/** Browsers let a question wait for the answer to the same one, to keep it for both. Phones write this into the address. */
const cache = Platform.OS === 'web' ? ('no-store' as const) : undefined

/** Sends once and reads the envelope. Only an answer that never came, or that nobody can read, is an error here. */
export function request(method: string, path: string, body?: BodyInit, headers?: Headers, seconds?: number) {
  const isForm = body instanceof FormData
  const init = { method, body, cache, headers: isForm ? headers : { 'Content-Type': 'application/json', ...headers } }
  const usual = method === 'DELETE' ? secondsToDelete() : SECONDS.other
  const limit = (seconds ?? (hasFile(body) ? SECONDS.slow : usual)) + secondsToSend(body)
  return call(endpoint(path), init, limit, async (response, read, askedAt) => {
    hearTime(response.headers.get('Date'), askedAt)
    return readAnswer(response, await read())
  })
}

/**
 * Asks for a document. A refusal comes in an envelope, as from everywhere else. What the browser has kept from showing a
 * picture may not be for the app to read: that takes an answer of its own.
 */
export const requestFile = (address: string, name: string, headers?: Headers) =>
  call(encodeAddress(address), { headers, cache: 'reload' }, SECONDS.slow, async (response, read): Promise<Answer> => {
    const content = await read()
    // A store of files answers in a way of its own, but means the same by its status.
    if (!response.ok && !headers && !parse(content)) throw new RequestError(UNREADABLE, response.status)
    if (!response.ok) return readAnswer(response, content)
    const type = response.headers.get('Content-Type') ?? ''
    if (/^text\/html/i.test(type)) throw new RequestError(UNREADABLE)
    return { status: response.status, data: makeFile(content.buffer, name, type) }
  })

/** Filters of a network and servers on the way answer with pages of their own: only the back end speaks JSON. */
function readAnswer({ status }: Response, content: Uint8Array): Answer {
  if (status === 204) return { status }
  const answer = parse(content)
  if (typeof answer === 'object' && answer !== null)
    return { ...(Array.isArray(answer) ? { data: answer } : answer), status }
  // The token may have expired all the same.
  if (status === 401) return { status, isForeign: true }
  throw new RequestError(UNREADABLE)
}

function parse(content: Uint8Array): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(content))
  } catch {
    return undefined
  }
}

/** Blanks and the like are encoded, what is encoded already stays. */
const encodeAddress = (address: string) => encodeURI(address).replace(/%25/g, '%')

type Read<T> = (response: Response, read: () => Promise<Uint8Array<ArrayBuffer>>, askedAt: number) => Promise<T>

/**
 * Gives up after so many seconds in which nothing has arrived. Ends with the session in which it was asked: its answer
 * reaches nobody else.
 */
function call<T>(address: string, init: RequestInit, seconds: number, use: Read<T>) {
  const early = takeSent(address, init)
  const askedAt = early?.sentAt ?? Date.now()
  // Browsers know it, phones do not.
  const wasOffline = globalThis.navigator?.onLine === false
  const control = early?.control ?? new AbortController()
  const stop = () => control.abort()
  let timer = setTimeout(stop, seconds * 1000)
  const hear = () => {
    clearTimeout(timer)
    timer = setTimeout(stop, seconds * 1000)
  }
  const answer = (early?.answer ?? fetch(address, { ...init, signal: control.signal }))
    .then((response) => {
      hear()
      return use(response, () => readPieces(response, hear), askedAt)
    })
    .catch((error) => {
      if (control.signal.aborted) throw new RequestError(TOO_SLOW)
      if (error instanceof RequestError) throw error
      throw wasOffline ? new UnsentError() : new RequestError(OFFLINE)
    })
    .finally(() => clearTimeout(timer))
  return Lifetime.current.keep(answer, stop)
}

async function readPieces({ body }: Response, onPiece: () => void) {
  const pieces: Uint8Array[] = []
  const reader = body?.getReader()
  for (let next = await reader?.read(); next?.value; next = await reader?.read()) {
    onPiece()
    pieces.push(next.value)
  }
  const content = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0))
  let end = 0
  for (const piece of pieces) {
    content.set(piece, end)
    end += piece.length
  }
  return content
}

/** What holds many files may be written already. */
export function encodeBody(values: Values | TextPiece, type: 'FormData' | 'Json' = 'FormData') {
  if (typeof values === 'string' || values instanceof Blob) return values
  if (type === 'Json') return JSON.stringify(values)
  const form = new FormData()
  for (const [key, value] of Object.entries(values)) append(form, key, value)
  return form
}

/** A list as endpoints take it that number the keys of a form, such as "ids[0]". */
export const numbered = (key: string, items: unknown[]): Values =>
  Object.fromEntries(items.map((item, index) => [`${key}[${index}]`, item]))

function append(form: FormData, key: string, value: unknown) {
  if (Array.isArray(value)) {
    value.forEach((item, index) => {
      append(form, isPlain(item) || Array.isArray(item) ? `${key}[${index}]` : key, item)
    })
  } else if (isPlain(value)) {
    for (const [inner, item] of Object.entries(value)) append(form, `${key}[${inner}]`, item)
  } else if (isFile(value)) {
    fileSizes.set(form, (fileSizes.get(form) ?? 0) + value.size)
    appendFile(form, key, value)
  } else {
    form.append(key, textOf(value))
  }
}

const textOf = (value: unknown) =>
  value instanceof Date ? dayjs(value).format('YYYY-MM-DD HH:mm:ss.SSS') : String(value ?? '')

/** Phones describe a file by its address, browsers hold it. */
const isFile = (value: unknown): value is PickedFile =>
  value instanceof Blob || (typeof value === 'object' && value !== null && 'uri' in value)
const isPlain = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !isFile(value) && !(value instanceof Date)
