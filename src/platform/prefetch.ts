/** Phones have the letters, pictures and code of the app from the start. */
export const prefetch = { font() {}, picture(_address: string) {}, whenIdle(_load: () => void) {} }
