import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'

/** What the phone shows until the first page can be seen. */
export const LaunchScreen = { keep: () => preventAutoHideAsync(), end: () => hideAsync() }
