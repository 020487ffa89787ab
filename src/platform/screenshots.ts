import { usePreventScreenCapture } from 'expo-screen-capture'

/** Nobody takes a picture of the screen while the page is open. */
export const useBlockedScreenshots = () => usePreventScreenCapture('page')
