import { CloudError } from '@/platform/cloud/cloud'
import { RequestError } from './request'

/** Nobody has answered, or only a gateway on the way: that says nothing about what was asked. */
export const isUnanswered = (error: unknown) =>
  error instanceof CloudError
    ? error.code === 'network-request-failed'
    : error instanceof RequestError && (!error.status || error.status > 500)

/** Passes a failure on in these words, unless nobody has answered. */
export const orSay = (text: string) => (error: unknown) => {
  throw new Error(isUnanswered(error) ? 'Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi' : text)
}
