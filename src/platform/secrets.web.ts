import { store } from './store'

/** Browsers have no keychain. */
export const { getItem, setItem } = store
