/** In a browser a link is the page's own address, which opens with the app. */
export const keepLinks = () => {}
export const listenToLinks = (_onLink: (address: string) => void) => () => {}
