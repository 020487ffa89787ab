/** The browser's window has a title; a phone's screen has none but what the page shows. */
export const usePageTitle = (_title?: string) => {}
