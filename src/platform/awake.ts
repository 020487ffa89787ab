import { useKeepAwake } from 'expo-keep-awake'

/** A phone that nobody touches would lock itself, also while its camera reads or others read its screen. */
export const useAwakeScreen = () => useKeepAwake(undefined, { suppressDeactivateWarnings: true })
