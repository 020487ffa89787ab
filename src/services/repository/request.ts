import dayjs from 'dayjs'
import { ConfigApps } from '@/config/config_apps'
import { Preferences } from '@/utils/preferences'
import { NetworkHelper } from './network_helper'

export type Values = Record<string, unknown>
export type Headers = Record<string, string>
export type Answer = {
  status: number
  data?: unknown
  meta?: { message?: string; errors?: Record<string, string[]>[] }
}

export const FAILED = ' terjadi kesalahan'
const NO_CONNECTION = 'Terjadi kesalahan, silahkan coba lagi'
const TOO_SLOW = 'proses terlalu lama'

/** Pictures and documents need longer on a slow network than anything else. */
const SECONDS = { withForm: 180, other: 30 }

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
export async function request(method: string, path: string, body?: BodyInit, headers?: Headers, seconds?: number) {
  const isForm = body instanceof FormData
  const control = new AbortController()
  const timer = setTimeout(() => control.abort(), (seconds ?? (isForm ? SECONDS.withForm : SECONDS.other)) * 1000)
  try {
    const response = await fetch(NetworkHelper.baseUrl + path, {
      method,
      body,
      headers: isForm ? headers : { 'Content-Type': 'application/json', ...headers },
      signal: control.signal,
    })
    const answer = await response.json().catch(() => undefined)
    if (response.ok && (typeof answer !== 'object' || answer === null)) throw new RequestError(NO_CONNECTION)
    const envelope = Array.isArray(answer) ? { data: answer } : answer
    return { ...envelope, status: response.status } as Answer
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
  } else {
    form.append(key, isFile(value) ? value : textOf(value))
  }
}

const textOf = (value: unknown) =>
  value instanceof Date ? dayjs(value).format('YYYY-MM-DD HH:mm:ss.SSS') : String(value ?? '')

/** Phones describe a file by its address, browsers hold it. */
const isFile = (value: unknown): value is Blob =>
  value instanceof Blob || (typeof value === 'object' && value !== null && 'uri' in value)
const isPlain = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !isFile(value) && !(value instanceof Date)
