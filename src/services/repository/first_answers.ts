import type { SentRequest } from '@/platform/first_requests'

/** Later the same question may have another answer. */
const FRESH = 30_000
let sent: SentRequest[] = []

/** What every start asks for goes out before the code that needs it. */
export function expectAnswers(requests: SentRequest[]) {
  sent = requests
}

/** Whoever asks the same in the same name gets that answer, once. */
export function takeSent(address: string, { method = 'GET', headers }: RequestInit) {
  const { userID, Authorization } = { ...headers } as Record<string, string>
  const found = sent.find(
    (request) =>
      method === 'GET' &&
      request.address === address &&
      Date.now() - request.sentAt < FRESH &&
      request.headers.userID === userID &&
      request.headers.Authorization === Authorization,
  )
  sent = sent.filter((request) => request !== found)
  return found
}
