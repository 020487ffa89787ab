import { CloudError } from '@/platform/cloud/cloud'
import { UnreadableError } from '@/utils/record'
import { RequestError } from './request'

/** Nobody has answered, or not so that it could be read: that says nothing about what was asked. */
export const isUnanswered = (error: unknown) =>
  error instanceof CloudError
    ? error.code === 'network-request-failed'
    : error instanceof UnreadableError || (error instanceof RequestError && (!error.status || error.status > 500))

/** A change that may have been made: nobody has answered. */
export class UnsureError extends RequestError {}

/** For requests that change something. */
export const orUnsure = (error: unknown) => {
  throw isUnanswered(error) ? new UnsureError((error as Error).message) : error
}

/** Passes a failure on in these words, unless nobody has answered. */
export const orSay = (text: string) => (error: unknown) => {
  throw new Error(isUnanswered(error) ? 'Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi' : text)
}

/** Says in these words that the back end does not know what was asked for. */
export const orUnknown = (text: string) => (error: unknown) => {
  throw error instanceof RequestError && error.status === 404 ? new RequestError(text, 404) : error
}

/** Null where the back end does not know what was asked for. Any other failure says nothing about that. */
export function orNothing(error: unknown) {
  if (error instanceof RequestError && error.status === 404) return null
  throw error
}
