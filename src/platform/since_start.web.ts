/** Counts from when the browser began to open the page, long before its scripts had come. */
export const sinceStart = () => performance.now()
