import 'expo-sqlite/localStorage/install'

/** The app's own key-value store: a browser has one, phones get the same from a library. */
export const store = localStorage
