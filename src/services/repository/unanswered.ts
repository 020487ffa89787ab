import { CloudError } from '@/platform/cloud/cloud_error'
import { UnreadableError } from '@/state/record'
import { OFFLINE, RequestError, UnsentError } from './request'

/** Nobody has answered, or not so that it could be read: that says nothing about what was asked. */
export const isUnanswered = (error: unknown) =>
  error instanceof CloudError
    ? error.code === 'network-request-failed'
    : error instanceof UnreadableError || (error instanceof RequestError && (!error.status || error.status > 500))

/** The back end has said no. Where it has failed, it may have made a change before. */
export const isRefusal = (error: unknown) => error instanceof RequestError && (error.status ?? 500) < 500

/** Neither does a back end that is in trouble, or that asks who is there. */
export const isUndecided = (error: unknown) =>
  isUnanswered(error) || (error instanceof RequestError && [401, 408, 429, 500].includes(error.status ?? 0))

/** The error as people are told of it. A fault in the code has no words for them. */
export function explained(error: unknown) {
  const isFault = [TypeError, ReferenceError, RangeError].some((kind) => error instanceof kind)
  if (!isFault) return error as Error
  // Nobody catches it here, so that it is reported as any other.
  Promise.reject(error)
  return new Error('Terjadi kesalahan, silahkan coba lagi')
}

/** A change that may have been made: nobody has answered. */
export class UnsureError extends RequestError {
  /** Asked for once more, it does nothing that has been done already. */
  isRepeatable = false
}

/** For requests that change something. */
export const orUnsure = (error: unknown) => {
  const isSure = error instanceof UnsentError || !isUnanswered(error)
  if (isSure) throw error
  const { message } = error as Error
  // It may have broken off behind the change.
  throw new UnsureError(message === OFFLINE ? 'Koneksi terputus, silakan coba lagi' : message)
}

/** For a change that can be asked for again, whether it has been made or not. */
export const orRepeat = (error: unknown) => {
  throw error instanceof UnsureError ? Object.assign(error, { isRepeatable: true }) : error
}

/** Passes a refusal on in these words. Trouble on the way says nothing about what was asked. */
export const orSay = (text: string) => (error: unknown) => {
  throw new Error(isUndecided(error) ? 'Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi' : text)
}

/** Says in these words that the back end does not know what was asked for. */
export const orUnknown = (text: string) => (error: unknown) => {
  throw error instanceof RequestError && error.status === 404 ? new RequestError(text, 404) : error
}

/** Nothing for somebody whom the back end does not know: it may refuse the question. One in trouble has not looked. */
export function orNobody(error: unknown) {
  if (!isRefusal(error) || isUndecided(error)) throw error
  return undefined
}

/** Null where the back end does not know what was asked for. Any other failure says nothing about that. */
export function orNothing(error: unknown) {
  if (error instanceof RequestError && error.status === 404) return null
  throw error
}
