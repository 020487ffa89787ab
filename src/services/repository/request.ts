import dayjs from 'dayjs'
import { ConfigApps } from '@/config/config_apps'
import { makeFile } from '@/platform/files'
import { hearTime } from '@/utils/clock'
import { Preferences } from '@/utils/preferences'
import { NetworkHelper } from './network_helper'

export type Values = Record<string, unknown>
export type Headers = Record<string, string>
export type Answer = {
  status: number
  data?: unknown
  meta?: { status?: string; message?: string; errors?: Record<string, string[]>[] }
}

export const FAILED = ' terjadi kesalahan'
const NO_CONNECTION = 'Terjadi kesalahan, silahkan coba lagi'
const TOO_SLOW = 'proses terlalu lama'

/** Pictures and documents need longer on a slow network than anything else. */
const SECONDS = { withFile: 180, other: 30 }
const formsWithFile = new WeakSet<FormData>()

/** A request that did not do what it was for, with the text that the user reads. Without a status nobody answered. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly status?: number,
  ) {
    super(message)
  }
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

/** Sends once and reads the envelope. Only an answer that never came, or that nobody can read, is an error here. */
export function request(method: string, path: string, body?: BodyInit, headers?: Headers, seconds?: number) {
  const isForm = body instanceof FormData
  const init = { method, body, headers: isForm ? headers : { 'Content-Type': 'application/json', ...headers } }
  const time = seconds ?? (isForm && formsWithFile.has(body) ? SECONDS.withFile : SECONDS.other)
  return call(NetworkHelper.baseUrl + path, init, time, async (response): Promise<Answer> => {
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

async function call<T>(address: string, init: RequestInit, seconds: number, read: (response: Response) => Promise<T>) {
  const control = new AbortController()
  const timer = setTimeout(() => control.abort(), seconds * 1000)
  try {
    return await read(await fetch(address, { ...init, signal: control.signal }))
  } catch (error) {
    if (control.signal.aborted) throw new RequestError(TOO_SLOW)
    throw error instanceof RequestError ? error : new RequestError(NO_CONNECTION)
  } finally {
    clearTimeout(timer)
  }
}

export function encodeBody(values: Values, type: 'FormData' | 'Json' = 'FormData') {
  if (type === 'Json') return JSON.stringify(values)
  const form = new FormData()
  for (const [key, value] of Object.entries(values)) append(form, key, value)
  return form
}

function append(form: FormData, key: string, value: unknown) {
  if (Array.isArray(value)) {
    value.forEach((item, index) => {
      append(form, isPlain(item) || Array.isArray(item) ? `${key}[${index}]` : key, item)
    })
  } else if (isPlain(value)) {
    for (const [inner, item] of Object.entries(value)) append(form, `${key}[${inner}]`, item)
  } else if (isFile(value)) {
    formsWithFile.add(form)
    form.append(key, value)
  } else {
    form.append(key, textOf(value))
  }
}

const textOf = (value: unknown) =>
  value instanceof Date ? dayjs(value).format('YYYY-MM-DD HH:mm:ss.SSS') : String(value ?? '')

/** Phones describe a file by its address, browsers hold it. */
const isFile = (value: unknown): value is Blob =>
  value instanceof Blob || (typeof value === 'object' && value !== null && 'uri' in value)
const isPlain = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !isFile(value) && !(value instanceof Date)
