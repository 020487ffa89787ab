import { DioOptions, type Headers } from '@/services/repository/request'
import { Preferences } from '@/utils/preferences'

export type SentRequest = {
  address: string
  headers: Headers
  sentAt: number
  control: AbortController
  answer: Promise<Response>
}

/** Sends what every start asks for, before anything is drawn. */
export function sendFirstRequests(): SentRequest[] {
  const headers = DioOptions.getOptionsWithUserId()
  return Preferences.getFirstRequests().map((address) => {
    const control = new AbortController()
    const answer = fetch(address, { headers, signal: control.signal })
    answer.catch(() => {})
    return { address, headers, sentAt: Date.now(), control, answer }
  })
}
