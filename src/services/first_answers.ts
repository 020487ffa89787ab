import { sendFirstRequests } from '@/platform/first_requests'

/** Later the same question may have another answer. */
const FRESH = 30_000

/**
 * Lets requests go out before the code that needs them. Whoever asks the same in the same name gets their answer, once,
 * and treats it as any other; all else is sent as ever.
 */
export function askAhead() {
  const sent = sendFirstRequests()
  const send = globalThis.fetch.bind(globalThis)
  const take = (address: unknown, { method = 'GET', headers }: RequestInit) => {
    const { userID, Authorization } = (headers ?? {}) as Record<string, string>
    const isSame = (request: (typeof sent)[number]) =>
      request.address === address &&
      Date.now() - request.sentAt < FRESH &&
      request.headers.userID === userID &&
      request.headers.Authorization === Authorization
    const index = method === 'GET' ? sent.findIndex(isSame) : -1
    return index < 0 ? undefined : sent.splice(index, 1)[0]
  }
  if (!sent.length) return
  globalThis.fetch = (address, init = {}) => {
    const early = take(address, init)
    if (!early) return send(address, init)
    init.signal?.addEventListener('abort', () => early.control.abort())
    return early.answer
  }
}
