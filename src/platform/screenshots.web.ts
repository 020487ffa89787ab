/** Browsers cannot keep anybody from taking a picture of the screen. */
export const useBlockedScreenshots = () => {}
