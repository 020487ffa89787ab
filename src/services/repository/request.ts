import dayjs from 'dayjs'
import { ConfigApps } from '@/config/config_apps'
import { appendFile, makeFile, type PickedFile } from '@/platform/files'
import { Lifetime } from '@/state/lifetime'
import { hearTime } from '@/utils/clock'
import { Preferences } from '@/utils/preferences'
import { NetworkHelper } from './network_helper'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
export type Values = Record<string, unknown>
export type Headers = Record<string, string>
export type Answer = {
  status: number
  data?: unknown
  /** How many rows there are in all, beside those of one page. */
  page?: unknown
  meta?: { status?: string; message?: string; errors?: Record<string, string[]>[] }
}

const FAILED = ' terjadi kesalahan'
const NO_CONNECTION = 'Terjadi kesalahan, silahkan coba lagi'
const UNKNOWN = 'Data tidak ditemukan'
const TOO_SLOW = 'proses terlalu lama'

/** Pictures and documents need longer on a slow network than anything else. */
const SECONDS = { withFile: 180, other: 30 }
const formsWithFile = new WeakSet<FormData>()

/** A request that did not do what it was for, with the text that the user reads. Without a status nobody answered. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    /** What is wrong with single fields, by their keys. */
    readonly invalid: Record<string, string[]> = {},
  ) {
    super(message)
  }
}

/** Where several are changed at once, the back end may say it of the first of them. */
const reasonIn = ({ meta, data }: Answer) =>
  meta?.message ?? (data as { message?: string }[] | undefined)?.[0]?.message ?? FAILED

export function accept(method: Method, answer: Answer) {
  if (answer.status < 300) return answer
  const [invalid] = answer.meta?.errors ?? []
  const [first] = method === 'POST' ? Object.values(invalid ?? {}) : []
  throw new RequestError(first?.[0] ?? reasonIn(answer), answer.status, invalid)
}

/** Only 200 means that the back end has written; its other successes carry the reason why not. */
export function written(answer: Answer) {
  if (answer.status !== 200) throw new RequestError(reasonIn(answer), answer.status)
  return answer.data
}

export const DioOptions = {
  getOptions: (): Headers => ({ Accept: '*/*' }),
  getOptionsWithUserId: () => DioOptions.getOptionsWithHeader(Preferences.getUserId(), Preferences.getToken()),
  getOptionsWithHeader: (userID: string, token = ConfigApps.defaultToken): Headers => ({
    ...DioOptions.getOptions(),
    userID,
    Authorization: `Bearer ${token}`,
  }),
}

/** An id in a path may come from an address that anybody can write: it never leads to another endpoint. */
export function endpoint(path: string) {
  const [steps = ''] = path.replace(/[\t\n\r]/g, '').split(/[?#]/)
  if (steps.split(/[/\\]/).some((step) => /^(\.|%2e){1,2}$/i.test(step))) throw new RequestError(UNKNOWN, 404)
  return NetworkHelper.baseUrl + path
}

/** Sends once and reads the envelope. Only an answer that never came, or that nobody can read, is an error here. */
export function request(method: string, path: string, body?: BodyInit, headers?: Headers, seconds?: number) {
  const isForm = body instanceof FormData
  const init = { method, body, headers: isForm ? headers : { 'Content-Type': 'application/json', ...headers } }
  const hasFile = isForm ? formsWithFile.has(body) : typeof body === 'string' && body.includes(';base64,')
  const time = seconds ?? (hasFile ? SECONDS.withFile : SECONDS.other)
  return call(endpoint(path), init, time, async (response): Promise<Answer> => {
    hearTime(response.headers.get('Date'))
    const answer = await response.json().catch(() => undefined)
    if (response.ok && (typeof answer !== 'object' || answer === null)) throw new RequestError(NO_CONNECTION)
    const envelope = Array.isArray(answer) ? { data: answer } : answer
    return { ...envelope, status: response.status }
  })
}

/** Asks for a document. A refusal comes in an envelope, as from everywhere else. */
export const requestFile = (address: string, name: string, headers?: Headers) =>
  call(encodeAddress(address), { headers }, SECONDS.withFile, async (response): Promise<Answer> => {
    const { status } = response
    if (!response.ok) return { ...(await response.json().catch(() => undefined)), status }
    return { status, data: makeFile(await response.arrayBuffer(), name, response.headers.get('Content-Type') ?? '') }
  })

/** Blanks and the like are encoded, what is encoded already stays. */
const encodeAddress = (address: string) => encodeURI(address).replace(/%25/g, '%')

/** Ends with the session in which it was asked: its answer reaches nobody else. */
function call<T>(address: string, init: RequestInit, seconds: number, read: (response: Response) => Promise<T>) {
  const control = new AbortController()
  const stop = () => control.abort()
  const timer = setTimeout(stop, seconds * 1000)
  const answer = fetch(address, { ...init, signal: control.signal })
    .then(read)
    .catch((error) => {
      if (control.signal.aborted) throw new RequestError(TOO_SLOW)
      throw error instanceof RequestError ? error : new RequestError(NO_CONNECTION)
    })
    .finally(() => clearTimeout(timer))
  return Lifetime.current.keep(answer, stop)
}

export function encodeBody(values: Values, type: 'FormData' | 'Json' = 'FormData') {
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
    formsWithFile.add(form)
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
