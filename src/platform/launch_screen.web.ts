/** It is part of the page that the browser opens, so it is there before the app. */
export const LaunchScreen = { keep() {}, end: () => document.getElementById('launch')?.remove() }
