const begin = performance.now()
/** In milliseconds, whatever happens to the clock meanwhile. */
export const sinceStart = () => performance.now() - begin
