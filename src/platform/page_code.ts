/** Phones have the code of all pages from the start. */
export const loadPage = <M>(load: () => Promise<M>) => load()
