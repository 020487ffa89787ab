import type { SentRequest } from './first_requests'

declare global {
  var firstRequests: SentRequest[] | undefined
}

/** The page that the browser opens has sent them while the code was still on its way. */
export const sendFirstRequests = () => globalThis.firstRequests ?? []
