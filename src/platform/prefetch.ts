/** Phones have the letters and pictures of the app from the start. */
export const prefetch = { font() {}, picture(_address: string) {} }
