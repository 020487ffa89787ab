type Place = { errorIn?: string; warningIn?: string }

/** The developer's log. Tokens, headers and request bodies never go in. */
export function cprint(message?: unknown, { errorIn, warningIn = '' }: Place = {}) {
  if (errorIn !== undefined) console.warn('[Error]', errorIn, message)
  else if (message !== undefined && __DEV__) console.log(warningIn, `${message}`)
}

export const pause = (time: number) => new Promise<void>((done) => setTimeout(done, time))
